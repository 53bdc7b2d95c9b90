/*
 * Checks fitAmount with grouped amounts, no-break spaces, typed units, empty text and an entry of
 * eleven digits.
 */
import { fitAmount } from './fitAmount';

test.each([
  ['1 200 000 000', '1200000000'],
  ['1\u00a0200\u202f000', '1200000'],
  ['1,200,000,000 ֏', '1,200,000,000 ֏'],
  ['15000 դրամ', '15000 դրամ'],
  ['12 000 000 000', '500'],
  ['', ''],
])('a field of ten digits that held 500 takes "%s" as "%s"', (typed, taken) =>
  expect(fitAmount(typed, '500', 10)).toBe(taken),
);
