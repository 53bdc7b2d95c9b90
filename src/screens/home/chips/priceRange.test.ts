/*
 * Checks which bounds count as reversed; 900 to 1000 shows that they are compared as numbers, not
 * as text.
 */
import { isRangeReversed } from './priceRange';

test.each([
  ['700', '500', true],
  ['500', '500', false],
  ['0500', '500', true],
  ['', '500', false],
  ['700', '', false],
  ['900', '1000', false],
])('%s to %s', (from, to, isReversed) => expect(isRangeReversed(from, to)).toBe(isReversed));
