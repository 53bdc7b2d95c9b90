/*
 * Checks the limits of cutText on both sides of its tolerance and at a surrogate pair.
 */
import { cutText } from './cutText';

// With a limit of 90, 101 characters are one over the tolerance: 90 remain, and the dots make 93.
test('a text is cut only when that hides more than a few letters', () => {
  expect(cutText('a'.repeat(310), 300)).toBeUndefined();
  expect(cutText('a'.repeat(311), 300)).toBe(`${'a'.repeat(300)}...`);
  expect(cutText('a'.repeat(101), 90)).toHaveLength(93);
});

// The emoji takes two code units, the 300th and the 301st, so a plain cut would keep its first
// half.
test('an emoji at the cut is left out, not halved', () => {
  expect(cutText(`${'a'.repeat(299)}🚗${'b'.repeat(20)}`, 300)).toBe(`${'a'.repeat(299)}...`);
});
