import type { Texts } from '../call';
import { DAY_IN_MS } from '../time';

/** What an ad's owner can pay for to make it more seen. */
export const promotionNames = ['top', 'homepage', 'label'] as const;
export type PromotionName = (typeof promotionNames)[number];

/** What an ad can have for a time: what is sold, and the highlight that comes with it for nothing. */
export type ServiceName = PromotionName | 'highlight';

/** A service that an ad has had; `expires` is in milliseconds. */
export type Promotion = { expires: number; days: number; labelId?: number };

/** Dram by the number of days. */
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

export const paidFor = (days: number, labelId?: number, since = Date.now()): Promotion => ({
  expires: since + days * DAY_IN_MS,
  days,
  labelId,
});

/** What the plans bring that are sold together with a new ad. */
const plans: Partial<Record<string, readonly PromotionName[]>> = {
  top_boost: ['top'],
  full_boost: ['top', 'homepage'],
  ultimate_boost: promotionNames,
};

/** The smallest plan has no highlight, whatever was ticked beside a larger one. */
export function promotionsOf(plan: unknown, days: number, isHighlighted: boolean) {
  const sold = plans[String(plan)] ?? [];
  const names: ServiceName[] = isHighlighted && sold.length > 1 ? [...sold, 'highlight'] : [...sold];
  return Object.fromEntries(names.map((name) => [name, paidFor(days, name === 'label' ? urgentId : undefined)]));
}
