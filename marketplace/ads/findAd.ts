import type { Call } from '../common/call';
import type { Ad } from '../common/state';
import { lists } from './ownAds';

/** An ad that is or was on sale, wherever it stands: with `status` 10 once it was taken off, with 9 once deleted. */
export function findAd({ state }: Call, id: number): Ad | undefined {
  const ad = state.ads.get(id);
  if (ad) return ad;
  const own = state.ownAds.get(id);
  if (own?.list !== lists.inactive) return undefined;
  const { list: _, ...offSale } = own;
  return { ...offSale, status: 10 };
}

/** Whoever saved it or wrote about it keeps it; what was never on sale leaves nothing. */
export function deleteAd(call: Call, id: number) {
  const ad = findAd(call, id);
  call.state.ownAds.delete(id);
  if (ad) call.state.ads.set(id, { ...ad, status: 9 });
}
