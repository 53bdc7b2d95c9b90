import type { Bundle } from '../common/state';
import { findBundle } from './bundles';

const none = { available: 0, from: 0 };
const bundle = (expires: number, available: number): Bundle => ({
  ...{ id: expires, categoryId: 10, postings: none, republishes: none },
  expires: Date.now() + expires * 60_000,
  renewals: { available, from: 20 },
});

test.each([
  ['what expires first is used first', [bundle(9, 20), bundle(3, 4)], 1, 4],
  ['unless it has too little left', [bundle(9, 20), bundle(3, 4)], 5, 20],
  ['where none has enough, one that has something', [bundle(9, 4), bundle(3, 0)], 5, 4],
  ['or a used one, which says so', [bundle(9, 0)], 1, 0],
  ['but none whose time is over', [bundle(-1, 5)], 1, undefined],
])('%s', (_, bundles, times, available) => {
  expect(findBundle({ bundles }, 12, 'renewals', times)?.uses.available).toBe(available);
});
