/*
 * Checks `readAmount` with typed texts and the exact number expected for each, or undefined where
 * the text can't be read as one amount.
 */
import { readAmount } from './readAmount';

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
  ['', undefined],
  ['-5', undefined],
  ['12a', undefined],
  ['1.2.3', undefined],
  ['150 000 00', undefined],
  ['negotiable', undefined],
])('%j', (typed, amount) => expect(readAmount(typed)).toBe(amount));
