import { TERM } from './ads/adTerm';
import { endTerms } from './ads/endTerms';
import type { State } from './common/state';
import { now } from './common/time';
import { endPlans } from './people/endPlans';
import { notify } from './people/notify';

/** Approves the ads, edits and companies whose check is over by now. */
function endChecks({ accounts, ads, ownAds }: State) {
  for (const { checkedBy = Infinity, list: _, ...ad } of [...ownAds.values()]) {
    if (checkedBy > now()) continue;
    ownAds.delete(ad.id);
    const prices = ad.price ? [{ price: ad.price, time: checkedBy }] : [];
    ads.set(ad.id, { ...ad, created: checkedBy, ends: checkedBy + TERM, prices });
  }
  for (const ad of [...ads.values(), ...ownAds.values()]) {
    if (ad.edit && 'checkedBy' in ad.edit && ad.edit.checkedBy <= now()) ad.edit = { result: 'success' };
  }
  for (const account of accounts.values()) {
    const { companyState, papersCheckedBy = Infinity } = account;
    if (companyState !== 'Submitted' || papersCheckedBy > now()) continue;
    account.companyState = 'Approved';
    notify(account, 'company_verification_approved', { time: papersCheckedBy });
  }
}

/** Catches up on all that was due since the last request, even months ago, in order and with the right dates. */
export function passTime(state: State) {
  const { passed } = state;
  const isDue = (time: number) => time > passed && time <= now();
  endChecks(state);
  endTerms(state, isDue);
  endPlans(state, isDue);
  state.passed = now();
}
