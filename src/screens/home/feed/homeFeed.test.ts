/*
 * Checks with two tables how featured sections become feed rows and how a story's link becomes
 * search filters.
 */
import type { HomeSection } from '@/api/endpoints/AppInitData';
import { buildHomeFeed } from './buildHomeFeed';
import { getStorySearch } from './getStorySearch';

/**
 * The ads hold nothing but an `id`, hence the cast; `big` is 0 unless given, which means small
 * cards.
 */
const section = (type: string, count: number, big = 0) =>
  ({ type, big, key: type, data: Array.from({ length: count }, (_, id) => ({ id })) }) as HomeSection;

test.each([
  ['small cards in pairs', [section('ads', 5)], ['header', 2, 2, 1]],
  ['large cards one by one', [section('ads', 2, 1)], ['header', 'item', 'item']],
  ['a section without ads', [section('ads', 0)], ['header']],
  ['business pages apart', [section('bp', 3), section('ads', 1)], ['header', 1]],
])('%s', (_, featured, expected) => {
  const { rows, businesses } = buildHomeFeed(featured);
  // A row of cards is reduced to its number of ads, so five small ads read as 'header', 2, 2, 1.
  expect(rows.map((row) => (row.type === 'row' ? row.items.length : row.type))).toEqual(expected);
  expect(businesses).toEqual(featured.filter(({ type }) => type === 'bp'));
});

// Pieces without a value are left out, a repeated name keeps its last value, and a `c` in the link
// replaces the category from the path.
test.each([
  ['/cars/12?price1=1000&_brand=3,7', { c: ['Cars', 12], _stfi: 15, price1: 1000, _brand: [3, 7] }],
  ['/cars/12?price1=&year&_fuel=gas,2', { c: ['Cars', 12], _stfi: 15, _fuel: ['gas', 2] }],
  ['/cars/12?q=a%20b&q=bmw&c=7,8&price1=10.9', { c: '7,8', _stfi: 15, q: 'bmw', price1: 10.9 }],
  ['/cars/12', { c: ['Cars', 12], _stfi: 15 }],
])('the story link %s searches for %j', (url, search) =>
  expect(getStorySearch({ id: '15', type: '1', title: 'Cars', url })).toEqual(search),
);
