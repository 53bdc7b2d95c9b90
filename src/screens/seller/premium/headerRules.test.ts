/*
 * Checks the header's collapsing distance and its resting points.
 */
import { getPhase2End, getSnapTarget } from './headerRules';

test('the header collapses by its own height, but over at least 300 pixels', () =>
  expect([0, 700, 479, 481].map(getPhase2End)).toEqual([500, 520, 300, 301]));

// With 500 the middle is 250: from 600, stopping at 260 collapses again, but 250 opens.
test.each([
  [0, 60, 500],
  [400, 340, 0],
  [600, 260, 500],
  [600, 250, 0],
  [250, 250, 500],
  [248, 249, 0],
  [300, 0, undefined],
  [0, 500, undefined],
])('a scroll from %i to %i goes on to %p', (from, to, target) => expect(getSnapTarget(to, from, 500)).toBe(target));
