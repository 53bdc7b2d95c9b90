/*
 * Checks how a title and a category become a search, including blank titles and a missing or zero
 * category.
 */
import { getSimilarSearch } from './getSimilarSearch';

test.each([
  [
    { title: 'Toyota Camry, 2015 hybrid', category_id: 42 },
    { q: 'Toyota Camry 2015', c: '42' },
  ],
  [{ title: ' ,Sofa ' }, { q: 'Sofa', c: '-1' }],
  [{ title: ' , ', category_id: 0 }, { c: '-1' }],
  [{}, { c: '-1' }],
])('%j', (ad, search) => {
  expect(getSimilarSearch(ad)).toEqual(search);
});
