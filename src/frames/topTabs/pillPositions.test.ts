/*
 * Checks guessed pill positions against sums worked out by hand.
 */
import { guessPillStart } from './pillPositions';

test('pills are guessed by their letters, within bounds', () => {
  // "A" comes to 41 and is raised to 60, ten characters make 122, and forty make 392, cut to 300.
  expect(guessPillStart(['A', 'Active  12', 'x'.repeat(40), 'Last'], 3)).toBe(60 + 8 + 122 + 8 + 300 + 8);
  expect(guessPillStart(['A', 'B'], 0)).toBe(0);
});
