import { paidFor } from '../catalogue/promotion';
import type { Account, Ad, State } from '../common/state';
import { DAY, now } from '../common/time';
import { notify } from '../people/notify';
import { draftEnds, freeRenewalOf, isRepublishable, TERM, termOf } from './adTerm';
import { lists } from './ownAds';

/** When a series of automatic renewals is over: a day after the last one. Infinity without a series. */
const renewalsEnd = ({ renewals = [] }: Ad) => (renewals.length > 1 ? Math.max(...renewals) + DAY : Infinity);

/** Reminds sellers who asked for it that they can renew an ad for free, unless it has moved up since. */
function remind(seller: Account | undefined, ad: Ad) {
  const { remindsOn: time = Infinity } = ad;
  if (time > now()) return;
  ad.remindsOn = undefined;
  if (time === freeRenewalOf(ad) && time < termOf(ad).ends) notify(seller, 'renew_now', { time, adId: ad.id });
}

/** Starts a new term with the same promotion, as if the terms had followed each other without a gap. */
function startNewTerm(ad: Ad) {
  const { ends } = termOf(ad);
  const began = ends + TERM * Math.floor((now() - ends) / TERM);
  const promotions = Object.entries(ad.promotions ?? {}).map(([name, { days, labelId }]) => [
    name,
    paidFor(days, labelId, began * 1000),
  ]);
  Object.assign(ad, { movedUp: began, ends: began + TERM, promotions: Object.fromEntries(promotions) });
}

/** Ends the terms of drafts and ads, and notifies the owners. Ads of generated accounts start a new term. */
export function endTerms({ accounts, ads, ownAds }: State, isDue: (time: number) => boolean) {
  for (const ad of ownAds.values()) {
    if (ad.list !== lists.draft) continue;
    const threeDaysBefore = draftEnds(ad) - 3 * DAY;
    if (isDue(threeDaysBefore))
      notify(accounts.get(ad.sellerId), 'draft_post_expiring', { time: threeDaysBefore, adId: ad.id });
    // Not deleted: somebody who has its form open can still post it, with its photos.
    if (draftEnds(ad) <= now()) ad.list = 'copy';
  }

  for (const ad of ads.values()) {
    // Deleted ads stay as they are.
    if (ad.status) continue;
    const seller = accounts.get(ad.sellerId);
    const { ends, isExpired } = termOf(ad);
    const renewable = renewalsEnd(ad);
    if (renewable < ends && isDue(renewable)) notify(seller, 'autorenew_ended', { time: renewable, adId: ad.id });
    remind(seller, ad);
    if (!isExpired) continue;
    if (seller?.isMadeUp) {
      startNewTerm(ad);
      continue;
    }
    ads.delete(ad.id);
    ownAds.set(ad.id, { ...ad, list: lists.inactive });
    const action = isRepublishable(ad.categoryId) ? 'republish_expired_ad' : 'inactiveads';
    notify(seller, action, { time: ends, adId: ad.id });
  }
}
