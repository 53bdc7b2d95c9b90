/*
 * Checks how a price history grows, which old price an ad is compared with and how the history is
 * shown. The history depends on the clock, so the tests use fake timers, and `pricesOf` moves the
 * time forward before it notes each price. `adWith` builds on it to make ads with a finished
 * history.
 */
import type { Ad } from '../common/state';
import { notePrice, oldPriceOf, priceHistory } from './priceHistory';

const DAY = 86_400;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The price history after these changes, given as `{ [minute]: price }`. */
const pricesOf = (changes: Record<number, number>, savedAt?: number) =>
  Object.entries(changes).reduce<Ad['prices']>((prices, [minute, price]) => {
    // The clock takes milliseconds, while `savedAt` below is in seconds: hence 60,000 and 60 for a
    // minute. Whole-number keys are listed in ascending order, so the changes are noted in order
    // of time.
    jest.setSystemTime(Number(minute) * 60_000);
    return notePrice(prices, price, { savedAt: savedAt && savedAt * 60 });
  }, []);

// From minute 1 to 50 is less than an hour, so 100 is dropped; from 1 to 61 is exactly an hour, so
// it stays. In the last case, 90 came after the save at minute 20 and is dropped, but 100 was
// there before it and stays.
test.each([
  ['a correction soon after the posting', { 1: 100, 50: 900 }, undefined, [900]],
  ['a change after an hour', { 1: 100, 61: 900 }, undefined, [100, 900]],
  ['several corrections', { 1: 100, 50: 90, 100: 900 }, undefined, [900]],
  ['a mistake that was taken back', { 1: 900, 100: 90, 110: 900 }, undefined, [900]],
  ['a price at which somebody saved the ad', { 1: 100, 50: 900 }, 20, [100, 900]],
  ['a mistake after that', { 1: 100, 30: 90, 50: 900 }, 20, [100, 900]],
])('the price history after %s', (_, changes, savedAt, expected) => {
  expect(pricesOf(changes, savedAt).map(({ price }) => price)).toEqual(expected);
});

// 199,820 is 0.09% below 200,000, within the 1% allowed for rounding; 194,000 is 3% below and
// counts as a change. In the last case, 900 is dropped as a mistake first, and then 199,820 is
// compared with 200,000.
test.each([
  ['the same price, rounded there', [200_000], 199_820, [199_820]],
  ['another price', [200_000], 194_000, [200_000, 194_000]],
  ['the same price after a mistake', [200_000, 900], 199_820, [199_820]],
])('with another currency, %s', (_, before, price, expected) => {
  jest.setSystemTime(100 * DAY * 1000);
  // The first price is old, and a second one is only 60 seconds old, so that it can count as a
  // mistake.
  const prices = before.map((amount, i) => ({ price: amount, time: i ? 100 * DAY - 60 : 1 }));
  const changed = notePrice(prices, price, { isConverted: true });
  expect(changed.map((entry) => entry.price)).toEqual(expected);
  // A converted price keeps the time of the one it replaces.
  expect(changed[0].time).toBe(1);
});

/** An ad that had each of these prices for a day. The times in its history are just 1, 2, 3… */
const adWith = (...amounts: number[]) =>
  ({
    price: amounts.at(-1),
    prices: pricesOf(Object.fromEntries(amounts.map((amount, i) => [i * 1440, amount]))).map(({ price }, i) => ({
      price,
      time: i + 1,
    })),
  }) as Ad;

const call = { say: ([english]: string[]) => english } as unknown as Parameters<typeof priceHistory>[0];

// A price of 0 is never noted, so 500, 0, 500 leaves a single entry with nothing before it. The
// times are 1, 2, 3, so `savedAt` 1 means the first price and 3 the last.
test.each([
  ['the first price', [500], undefined, undefined],
  ['the one before the last change', [500, 400, 300], undefined, 400],
  ['a price that was taken away', [500, 400, 0], undefined, undefined],
  ['one that was given back as it was', [500, 0, 500], undefined, undefined],
  ['what it was when somebody saved the ad', [500, 400, 300], 1, 500],
  ['nothing new since then', [500, 400, 300], 3, undefined],
  ['a price that is back where it was then', [500, 400, 500], 1, undefined],
])('compares with %s', (_, amounts, savedAt, expected) => {
  expect(oldPriceOf(adWith(...amounts), savedAt)).toBe(expected);
});

test('all prices are in the currency that the ad has now', () => {
  // Both entries take the ad's present currency: 388,000 becomes "1,000" and 194,000 becomes
  // "500", the newest first.
  expect(priceHistory(call, { ...adWith(388_000, 194_000), currency: 1 })).toMatchObject({
    data: [
      { created: 2, currency: 1, price: '500' },
      { created: 1, currency: 1, price: '1,000' },
    ],
  });
  expect(priceHistory(call, adWith(500, 0, 500))).toBeUndefined();
});
