import type { State } from '../common/state';
import { DAY, DAY_IN_MS } from '../common/time';
import { notify } from './notify';

/** Ends plans, and notifies people about ending plans and bundles. Generated businesses stay on the homepage. */
export function endPlans({ accounts }: State, isDue: (time: number) => boolean) {
  for (const account of accounts.values()) {
    const { bundles, homepageUntil = 0, isMadeUp, planExpires = Infinity } = account;
    for (const { expires } of bundles) {
      const time = expires / 1000;
      if (isDue(time)) notify(account, 'bundles', { time });
    }
    const fiveDaysBefore = planExpires / 1000 - 5 * DAY;
    if (isDue(fiveDaysBefore)) notify(account, 'prolong_premium_prompt', { time: fiveDaysBefore });
    if (isMadeUp && homepageUntil && homepageUntil <= Date.now()) account.homepageUntil = Date.now() + 30 * DAY_IN_MS;
    if (planExpires > Date.now()) continue;
    // Keeps the remaining homepage time for the next plan.
    if (homepageUntil > planExpires) account.homepageRest = homepageUntil - planExpires;
    Object.assign(account, { accountType: 0, planExpires: undefined, homepageUntil: undefined });
  }
}
