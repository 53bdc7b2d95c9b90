/*
 * Checks that a step stops at 0 but may leave the range, which is reported separately.
 */
import { getBrokenBound, isAtBound, stepNumber } from './numberRange';

// From "250" plus 1 gives 251, and `getBrokenBound` then names `maxValue`.
test.each([
  ['1', -1, {}, 0, undefined],
  ['0', -1, {}, 0, undefined],
  ['', 1, { minValue: 2 }, 3, undefined],
  ['2', 1, { minValue: 5 }, 3, 'minValue'],
  ['250', 1, { maxValue: 250 }, 251, 'maxValue'],
  ['250', 1, { minValue: 0, maxValue: 0 }, 251, undefined],
] as const)('%j by %d within %j gives %d', (text, step, range, next, broken) => {
  expect(stepNumber(text, step, range)).toBe(next);
  expect(getBrokenBound(next, range)).toBe(broken);
});

test('a reached bound disables only its own button', () => {
  const range = { minValue: 2, maxValue: 4 };
  expect(['', '2', '3', '4'].map((text) => [isAtBound(text, -1, range), isAtBound(text, 1, range)])).toEqual([
    [true, false],
    [true, false],
    [false, false],
    [false, true],
  ]);
  // A bound of 0 counts as none, so neither button has reached one.
  expect([isAtBound('0', -1, { minValue: 0 }), isAtBound('9', 1, { maxValue: 0 })]).toEqual([false, false]);
});
