/*
 * Checks which typed amounts become a number and which give undefined, first without a chosen
 * currency, then with one.
 */
import { readAmount } from './readAmount';

// One separator before exactly three digits groups thousands, unless the number starts with 0:
// "150.000" is 150000, "0.125" a fraction.
test.each([
  ['120 000', 120_000],
  ['120\u00a0000', 120_000],
  ['150,000', 150_000],
  ['150.000', 150_000],
  ['1.250.000', 1_250_000],
  ['1,250.5', 1250.5],
  ['1.250,5', 1250.5],
  ['2.5', 2.5],
  ['2,5', 2.5],
  ['0.125', 0.125],
  ['2025', 2025],
  ['\u20665’000’000\u2069', 5_000_000],
  ['5000000 ֏', 5_000_000],
  ['֏5,000,000', 5_000_000],
  ['5 000 000 դրամ', 5_000_000],
  ['5000000 Драмов', 5_000_000],
  ['15000դր.', 15_000],
  ['50000 км', 50_000],
  ['82,5 մ²', 82.5],
  ['60 кв. м', 60],
  ['80 ք.մ.', 80],
  ['', undefined],
  ['-5', undefined],
  ['12a', undefined],
  ['5 mln', undefined],
  ['15к', undefined],
  ['1.2.3', undefined],
  ['150 000 00', undefined],
  ['negotiable', undefined],
])('%j', (typed, amount) => expect(readAmount(typed)).toBe(amount));

// Without a choice the first currency counts, so the $ isn't removed and "900 $" can't be read.
test('an amount in another currency than the chosen one can’t be read', () =>
  expect([readAmount('$ 900', 1), readAmount('900 usd', '1'), readAmount('900 $'), readAmount('900 ֏', 1)]).toEqual([
    900,
    900,
    undefined,
    undefined,
  ]));
