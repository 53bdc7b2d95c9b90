/*
 * Pins how ad counts, category ids, sort labels and the narrowed flag come out of complete,
 * partial and odd seller data.
 */
import { getAdCount, getBusinessCategoryIds, getSortLabel, isNarrowed } from './sellerRules';

test.each([
  [12, 12],
  [0, 0],
  ['12 ads', 12],
  ['Ads: 7 (3 new)', 7],
  ['many', undefined],
  [undefined, undefined],
])('the number of ads in %p is %p', (text, count) => expect(getAdCount(text)).toBe(count));

test('only categories with ads are offered, by their ids', () => {
  const categories = [
    { id: '12', title: 'Cars (3)' },
    { id: 13, title: 'Parts (0)' },
    { id: 14, title: 'Tires' },
    { id: 'x', title: 'Odd (2)' },
    { title: 'Lost (2)' },
  ];
  // The text '12' becomes a number, 13 drops out for its "(0)", and 14 stays because a title
  // without a count passes. 'x' gives NaN and the missing id gives 0, and neither is above 0.
  expect(getBusinessCategoryIds(categories)).toEqual([12, 14]);
  expect(getBusinessCategoryIds([categories[1]])).toBeUndefined();
  expect(getBusinessCategoryIds()).toBeUndefined();
});

test.each([
  [{ q: '', c: -1, srt: 3, viewType: 'list' }, false],
  [{ q: 'oak' }, true],
  [{ c: 12 }, true],
  [{ photo: null, c: undefined }, false],
  [{ price1: 0 }, true],
])('%p narrows the ads: %p', (params, expected) => expect(isNarrowed(params)).toBe(expected));

test('the sort control names the chosen order, or the first one', () => {
  const order = { data: { Newest: 3, Cheapest: '1' } };
  // Values are compared strictly: the number 1 doesn't match '1', so it gets the first label, as 0
  // does.
  expect([3, '1', 1, 0].map((sort) => getSortLabel(order, sort))).toEqual(['Newest', 'Cheapest', 'Newest', 'Newest']);
  expect(getSortLabel(undefined, 0)).toBe('');
});
