import { countFilters } from './countFilters';

test('counts what narrows the search; 0 is a choice, a bound that nobody can read is none', () => {
  const search = { q: 'a', c: 12, srt: 1, viewType: 'map', __lastViewType: 'list' } as const;
  expect(countFilters({ ...search, price1: 0, photo: false, color: '', bid: [] })).toBe(1);
  expect(countFilters({ price1: '5 mln', price2: '900 $', mileage2: '50000 км' })).toBe(1);
  expect(countFilters({ price2: '900 $', crc: 1 })).toBe(2);
  expect(countFilters(null)).toBe(0);
});
