import { countFilters } from './countFilters';

test('counts what narrows the search; 0 is a choice', () => {
  const search = { q: 'a', c: 12, srt: 1, viewType: 'map', __lastViewType: 'list' } as const;
  expect(countFilters({ ...search, price1: 0, photo: false, color: '', bid: [] })).toBe(1);
  expect(countFilters(null)).toBe(0);
});
