import { categoryById } from '../catalogue/categories';
import { cities, regionOf } from '../catalogue/places';
import type { Label } from '../catalogue/promotion';
import type { Call } from '../common/call';
import type { Ad } from '../common/state';
import { convert, day, photo } from '../common/written';
import { DAILY, jobs, rentPeriodOf } from './adFields';
import { movedUpOf } from './adTerm';
import { oldPriceOf } from './priceHistory';
import { findLabel, highlightOf } from './promotion';

/** Empty for a car that is still on its way. */
export function placeOf({ say }: Call, { cityId }: Ad) {
  const city = cities.find(({ id }) => id === cityId);
  return city ? `${say(regionOf(city.id).title)}, ${say(city.title)}` : '';
}

export const describeLabel = ({ say }: Call, { text, color, bg }: Label) => ({ text: say(text), color, bg });

function labelsOf(call: Call, ad: Ad) {
  const label = findLabel(ad);
  return label ? [describeLabel(call, label)] : [];
}

/** The seller's active ads. */
export const adsOf = ({ state }: Call, sellerId: number) =>
  [...state.ads.values()].filter((ad) => ad.sellerId === sellerId && !ad.status);

/** "12 ads" in the request's language. */
export const countAds = ({ say }: Call, { length }: Ad[]) =>
  say([`${length} ${length === 1 ? 'ad' : 'ads'}`, `${length} объявл.`, `${length} հայտ.`]);

/** The price as people read it: "from 300,000 ֏" for a job, "9,000 ֏ / day" for a daily rent. Empty without a price. */
export function writePrice({ say }: Call, { price, currency, categoryId, form }: Ad) {
  if (!price) return '';
  const amount = convert(price, currency);
  if (jobs.includes(categoryId)) return say([`from ${amount}`, `от ${amount}`, `${amount}-ից`]);
  if (rentPeriodOf(form.values) === DAILY) return say([`${amount} / day`, `${amount} / день`, `${amount} / օր`]);
  return amount;
}

/** An ad for cards and rows. Its price is compared with the one at `savedAt`, otherwise with the previous one. */
export function adCard(call: Call, ad: Ad, savedAt?: number) {
  const photos = ad.photos.map((drawing) => photo(call, drawing));
  const priceOf = (dram: number) => convert(dram, ad.currency);
  const oldPrice = oldPriceOf(ad, savedAt);
  return {
    id: ad.id,
    title: call.say(ad.title),
    price: writePrice(call, ad) || undefined,
    ...(oldPrice && {
      old_price: priceOf(oldPrice),
      price_diff: priceOf(Math.abs(oldPrice - ad.price)),
      price_sign: oldPrice < ad.price ? 0 : 1,
    }),
    labels: labelsOf(call, ad),
    preview_attr: ad.brief.slice(0, 2).map(call.say).join(', '),
    attr: ad.brief.map(call.say).join(', '),
    thumb: photos[0] ?? '',
    // Only logos and portraits have a type.
    thumb_type: '',
    photos,
    highlight: highlightOf(ad),
    status: ad.status ?? 0,
    category: call.say(categoryById.get(ad.categoryId)?.title ?? ''),
    category_id: ad.categoryId,
    date: [placeOf(call, ad), day(call, movedUpOf(ad))].filter(Boolean).join(' · '),
  };
}
