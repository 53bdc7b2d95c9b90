import type { Call } from '../common/call';
import type { Ad } from '../common/state';
import { lists } from './ownAds';

/** An ad that is or was on sale. Its `status` is 10 if it is inactive, 9 if it is deleted. */
export function findAd({ state }: Call, id: number): Ad | undefined {
  const ad = state.ads.get(id);
  if (ad) return ad;
  const own = state.ownAds.get(id);
  if (own?.list !== lists.inactive) return undefined;
  const { list: _, ...offSale } = own;
  return { ...offSale, status: 10 };
}

/** Deletes an ad. If it was ever on sale, people who saved it or wrote about it see it as deleted. */
export function deleteAd(call: Call, id: number) {
  const ad = findAd(call, id);
  call.state.ownAds.delete(id);
  if (ad) call.state.ads.set(id, { ...ad, status: 9 });
}
