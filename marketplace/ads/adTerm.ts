import { withChildren } from '../catalogue/categories';
import type { Call, Texts } from '../common/call';
import type { Ad } from '../common/state';
import { DAY, now } from '../common/time';

export const TERM = 30 * DAY;
const SOON = 3 * DAY;
/** The last days of a term, in which it can be followed by another. */
const REPUBLISHING = 7 * DAY;

/** Where nothing is worth a second term. */
const once = withChildren(60);
export const noSecondTerm: Texts = [
  'Ads of this category can’t be republished',
  'Объявления этой категории нельзя продлить',
  'Այս բաժնի հայտարարությունները հնարավոր չէ երկարաձգել',
];
export const isRepublishable = (categoryId: number) => !once.includes(categoryId);

/** When an ad last came to the top of its list: posted, published anew, or renewed, which may happen by itself. */
export const movedUpOf = ({ created, movedUp = created, renewals = [] }: Ad) =>
  Math.max(movedUp, ...renewals.filter((time) => time <= now()));

/** When a private ad can next be moved up for nothing. */
export const freeRenewalOf = (ad: Ad) => movedUpOf(ad) + 14 * DAY;

/** When a draft is deleted; whoever saves it again has as long again. */
export const draftEnds = ({ created }: Ad) => created + 2 * TERM;

/** How long an ad stays, and what its owner can do about that. */
export function termOf({ ends: end, created, renewals = [], categoryId }: Ad) {
  const ends = end ?? created + TERM;
  const left = ends - now();
  return {
    ends,
    isExpired: left <= 0,
    isExpiring: left > 0 && left < SOON,
    /** Renewed today, or to be renewed by itself. */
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
