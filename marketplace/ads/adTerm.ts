import { withChildren } from '../catalogue/categories';
import type { Call, Texts } from '../common/call';
import type { Ad } from '../common/state';
import { DAY, now } from '../common/time';

export const TERM = 30 * DAY;
const SOON = 3 * DAY;
/** How long before the end of its term an ad can be republished. */
const REPUBLISHING = 7 * DAY;

/** The categories whose ads can't be republished: jobs. */
const jobCategories = withChildren(60);
export const noSecondTerm: Texts = [
  'Ads of this category can’t be republished',
  'Объявления этой категории нельзя продлить',
  'Այս բաժնի հայտարարությունները հնարավոր չէ երկարաձգել',
];
export const isRepublishable = (categoryId: number) => !jobCategories.includes(categoryId);

/** When an ad was last moved to the top of its list: by posting, republishing or renewing. */
export const movedUpOf = ({ created, movedUp = created, renewals = [] }: Ad) =>
  Math.max(movedUp, ...renewals.filter((time) => time <= now()));

/** When a private seller can next renew the ad for free. */
export const freeRenewalOf = (ad: Ad) => movedUpOf(ad) + 14 * DAY;

/** When a draft is deleted. Saving it again starts a new term. */
export const draftEnds = ({ created }: Ad) => created + 2 * TERM;

/** How long an ad stays on sale, and whether it can be renewed or republished. */
export function termOf({ ends: end, created, renewals = [], categoryId }: Ad) {
  const ends = end ?? created + TERM;
  const left = ends - now();
  return {
    ends,
    isExpired: left <= 0,
    isExpiring: left > 0 && left < SOON,
    /** Whether the ad was renewed in the last 24 hours, or will be renewed automatically. */
    isRenewed: renewals.some((time) => time > now() - DAY),
    canRepublish: left < REPUBLISHING && isRepublishable(categoryId),
  };
}

/** "12 days left" in the request's language. */
export function timeLeft({ say }: Call, ad: Ad) {
  const days = Math.max(0, Math.ceil((termOf(ad).ends - now()) / DAY));
  const texts: Texts = [
    days === 1 ? '1 day left' : `${days} days left`,
    `осталось дней: ${days}`,
    `մնացել է ${days} օր`,
  ];
  return say(texts);
}
