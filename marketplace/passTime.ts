import { TERM, termOf } from './ads/adTerm';
import { lists } from './ads/ownAds';
import { notePrice } from './ads/priceHistory';
import type { State } from './common/state';
import { now } from './common/time';
import { tellOf } from './seed/notifications';

/** What has happened by itself since somebody last asked: ads and papers were checked, terms and plans have ended. */
export function passTime({ accounts, ads, ownAds }: State) {
  for (const { checkedBy = Infinity, list: _, ...ad } of [...ownAds.values()]) {
    if (checkedBy > now()) continue;
    ownAds.delete(ad.id);
    ads.set(ad.id, { ...ad, created: now(), ends: now() + TERM, prices: notePrice([], ad.price) });
  }
  for (const ad of [...ads.values(), ...ownAds.values()]) {
    if (ad.edit && 'checkedBy' in ad.edit && ad.edit.checkedBy <= now()) ad.edit = { result: 'success' };
  }
  for (const ad of [...ads.values()]) {
    // A deleted ad has no term any more.
    if (ad.status || !termOf(ad).isExpired) continue;
    ads.delete(ad.id);
    ownAds.set(ad.id, { ...ad, list: lists.inactive });
  }
  for (const account of accounts.values()) {
    if (account.companyState === 'Submitted' && (account.papersCheckedBy ?? Infinity) <= now()) {
      account.companyState = 'Approved';
      account.notifications.unshift(...tellOf('company_verification_approved'));
    }
    if ((account.planExpires ?? Infinity) > Date.now()) continue;
    account.accountType = 0;
    account.planExpires = undefined;
  }
}
