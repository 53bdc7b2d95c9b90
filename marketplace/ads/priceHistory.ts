import type { Call } from '../common/call';
import { inCurrency } from '../common/currencies';
import type { Ad, Price } from '../common/state';
import { now } from '../common/time';

const HOUR = 3600;

type Change = {
  /** When people last saved the ad. */
  savedAt?: number;
  /** The seller has chosen another currency. */
  isConverted?: boolean;
};

/**
 * Adds a price to an ad's history, if there is one and it has changed. A price that is replaced within an hour was a
 * mistake and is dropped, unless somebody has saved the ad since. The same price in another currency, rounded there, is
 * no change either.
 */
export function notePrice(prices: Price[], price: number, change: Change = {}): Price[] {
  const { savedAt = 0, isConverted } = change;
  const last = prices.at(-1);
  const before = prices.slice(0, -1);
  if (!price || price === last?.price) return prices;
  if (last && isConverted && Math.abs(price / last.price - 1) < 0.01) return [...before, { ...last, price }];
  const isMistake = !!last && now() - last.time < HOUR && savedAt < last.time;
  return isMistake ? notePrice(before, price, change) : [...prices, { price, time: now() }];
}

/** The ad's previous price, or the one at `savedAt`; undefined if it is the same or the ad has none now. */
export function oldPriceOf({ price, prices }: Ad, savedAt?: number) {
  const before = savedAt === undefined ? prices.at(-2) : (prices.findLast(({ time }) => time <= savedAt) ?? prices[0]);
  return price && before?.price !== price ? before?.price : undefined;
}

/** The prices of an ad in its own currency, the newest first, once there are several. */
export const priceHistory = ({ say }: Call, ad: Ad) =>
  oldPriceOf(ad) && {
    title: say(['Price history', 'История цены', 'Գնի պատմություն']),
    data: ad.prices
      .map(({ price, time }) => ({
        created: time,
        currency: ad.currency ?? 0,
        price: inCurrency(price, ad.currency),
      }))
      .reverse(),
  };
