/*
 * Checks which entries of a search `countFilters` counts.
 */
import { countFilters } from './countFilters';

test('counts the filters that are set; 0 counts, an invalid bound does not', () => {
  const search = { q: 'a', c: 12, srt: 1, viewType: 'map', __lastViewType: 'list' } as const;
  expect(countFilters({ ...search, price1: 0, photo: false, color: '', bid: [] })).toBe(1);
  expect(countFilters({ price1: '5 mln', price2: '900 $', mileage2: '50000 км' })).toBe(1);
  // `crc` is itself one of the two, so `price2` counts as well when `crc` is 1.
  expect(countFilters({ price2: '900 $', crc: 1 })).toBe(2);
  expect(countFilters(null)).toBe(0);
});
