/*
 * Checks which bundle `findBundle` picks, telling the candidates apart by their `available` count.
 */
import type { Bundle } from '../common/state';
import { findBundle } from './bundles';

/**
 * With `from` at 0, `findBundle` would skip the bundle for this use.
 */
const none = { available: 0, from: 0 };
/**
 * `expires` counts minutes from now, so -1 has already expired.
 */
const bundle = (expires: number, available: number): Bundle => ({
  ...{ id: expires, categoryId: 10, postings: none, republishes: none },
  expires: Date.now() + expires * 60_000,
  renewals: { available, from: 20 },
});

test.each([
  ['the first to expire', [bundle(9, 20), bundle(3, 4)], 1, 4],
  ['a later one, if the first to expire has too little left', [bundle(9, 20), bundle(3, 4)], 5, 20],
  ['one with something left, if none has enough', [bundle(9, 4), bundle(3, 0)], 5, 4],
  ['a used-up one, if there is no other', [bundle(9, 0)], 1, 0],
  ['no expired one', [bundle(-1, 5)], 1, undefined],
])('the bundle that pays is %s', (_, bundles, times, available) => {
  // Bundles are for category 10, so a match for 12 needs `withChildren`.
  expect(findBundle({ bundles }, 12, 'renewals', times)?.uses.available).toBe(available);
});
