import type { Ad } from '../common/state';
import { notePrice, oldPriceOf, priceHistory } from './priceHistory';

/** An ad that has cost this, one after the other; the first price is of the first second. */
const adWith = (...amounts: number[]) =>
  ({
    price: amounts.at(-1),
    prices: amounts
      .reduce<Ad['prices']>((prices, amount) => notePrice(prices, amount), [])
      .map(({ price }, i) => ({ price, time: i + 1 })),
  }) as Ad;

const call = { say: ([english]: string[]) => english } as unknown as Parameters<typeof priceHistory>[0];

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
  expect(priceHistory(call, { ...adWith(388_000, 194_000), currency: 1 })).toMatchObject({
    data: [
      { created: 2, currency: 1, price: '500' },
      { created: 1, currency: 1, price: '1,000' },
    ],
  });
  expect(priceHistory(call, adWith(500, 0, 500))).toBeUndefined();
});
