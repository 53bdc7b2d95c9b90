import type { Ad } from './ads';
import { homes } from './categories';
import { people } from './people';

/** One of `count` values from 1, always the same for an ad. */
const pick = (id: number, count: number) => (Math.floor(id * 2.7) % count) + 1;

/** What ads can be filtered by without saying it on their page, by the names of the filters. */
export function traitsOf({ id, categoryId, sellerId, price, filters }: Ad): Record<string, number> {
  const seller = people.find((person) => person.id === sellerId);
  const all = { seller: seller?.accountType === 0 ? 1 : 2, verified: seller?.isVerified ? 1 : 0 };
  if (categoryId === 12) return { ...all, carreg: pick(id, 3), fuel: pick(id + 1, 4), body: pick(id + 2, 5) };
  if (categoryId === 131) {
    const brand = pick(id, 5);
    const model = brand * 10 + pick(id + 1, 3);
    return { ...all, cc_bid: brand, cc_mid: model, cc_gid: model * 10 + pick(id + 2, 3) };
  }
  if (categoryId === 132) return { ...all, size: pick(id, 36) };
  if (homes.includes(categoryId)) return { ...all, sqprice: Math.round(price / filters.area) };
  if (categoryId === 61 || categoryId === 62) return { ...all, schedule: pick(id, 3), experience: id % 11 };
  return all;
}
