/*
 * Sets what promotion of an ad costs and turns a purchase into the `Promotion` records that an ad
 * keeps. Prices are tables by number of days, and a number that isn't in the table isn't sold.
 * Single promotions, labels and combos each have their own tables; `findCombo` looks up a combo
 * and uses `paidFor` to date everything in it.
 */
import type { Texts } from '../common/call';
import type { Promotion, PromotionName, ServiceName } from '../common/state';
import { DAY_IN_MS } from '../common/time';

/** The promotions that sellers can buy for an ad. */
export const promotionNames = ['top', 'homepage', 'label'] as const satisfies readonly PromotionName[];

/** In dram, by the number of days. */
export type Prices = Partial<Record<number, number>>;

export const promotionPrices: Record<PromotionName, Prices> = {
  top: { 3: 600, 7: 1000, 14: 1800 },
  homepage: { 3: 1200, 7: 2200 },
  label: { 7: 400, 14: 700 },
};

export type Label = { id: number; text: Texts; color: string; bg: string; prices: Prices };

export const urgentId = 1;
export const labels: readonly Label[] = [
  {
    id: urgentId,
    text: ['Urgent', 'Срочно', 'Շտապ'],
    color: '#FFFFFF',
    bg: '#F83843',
    prices: { 7: 700, 14: 1200, 30: 2200 },
  },
  {
    id: 2,
    text: ['Bargaining', 'Торг уместен', 'Սակարկելի'],
    color: '#FFFFFF',
    bg: '#02AA3E',
    prices: { 7: 400, 14: 700 },
  },
  {
    id: 3,
    text: ['Exchange', 'Обмен', 'Փոխանակում'],
    color: '#131315',
    bg: '#FFBD00',
    prices: { 7: 400, 14: 700 },
  },
  {
    id: 4,
    text: ['From the owner', 'От владельца', 'Սեփականատիրոջից'],
    color: '#FFFFFF',
    bg: '#744BF0',
    prices: { 7: 500, 14: 900 },
  },
];

/**
 * `since` is in milliseconds, like `expires`. Passing a later time than now makes the promotion
 * end that much later.
 */
export const paidFor = (days: number, labelId?: number, since = Date.now()): Promotion => ({
  expires: since + days * DAY_IN_MS,
  days,
  labelId,
});

/** A package of promotion that is sold with a new ad. */
type Combo = { plan: string; title: Texts; services: readonly PromotionName[]; prices: Prices; discount: string };

/**
 * The prices are final: `findCombo` returns them as they are and doesn't take `discount` off.
 */
export const combos: readonly Combo[] = [
  {
    plan: 'top_boost',
    title: ['Top', 'Топ', 'Թոփ'],
    services: ['top'],
    prices: { 3: 500, 7: 800, 14: 1400 },
    discount: '10',
  },
  {
    plan: 'full_boost',
    title: ['Full', 'Полный', 'Լրիվ'],
    services: ['top', 'homepage'],
    prices: { 3: 900, 7: 1500, 14: 2600 },
    discount: '15',
  },
  {
    plan: 'ultimate_boost',
    title: ['Ultimate', 'Максимум', 'Առավելագույն'],
    services: promotionNames,
    prices: { 3: 1400, 7: 2400, 14: 4200 },
    discount: '20',
  },
];

/** The promotion and price of a combo, if it is sold for this number of days. The smallest has no highlight. */
export function findCombo(plan: unknown, days: number, isHighlighted: boolean) {
  // An unknown plan falls back to an empty price table, so it ends in undefined below, just like a
  // number of days that isn't sold.
  const { services = [], prices = {} } = combos.find((combo) => combo.plan === plan) ?? {};
  // With a highlight, 'full_boost' for 7 days costs 1500 and gives 'top', 'homepage' and
  // 'highlight'; 'top_boost' gives just 'top'.
  const names: ServiceName[] = isHighlighted && services.length > 1 ? [...services, 'highlight'] : [...services];
  const price = prices[days];
  if (!price) return undefined;
  // A combo doesn't ask which label to show, so its label is the urgent one. The other promotions
  // have no label id.
  const promotions = names.map((name) => [name, paidFor(days, name === 'label' ? urgentId : undefined)]);
  return { price, promotions: Object.fromEntries(promotions) };
}
