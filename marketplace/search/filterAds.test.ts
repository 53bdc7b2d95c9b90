/*
 * Runs searches on the generated ads and compares their results with each other or with patterns,
 * not with fixed counts.
 */
import { createState } from '../seed/createState';
import { filterAds, searchAds } from './filterAds';

const state = createState();
const count = (query: Record<string, string>) => filterAds(state, query).length;

test('a filter applies only to the categories that have it', () => {
  const cars = count({ c: '12' });
  const blue = count({ c: '12', color: '4' });
  expect(blue).toBeGreaterThan(0);
  expect(blue).toBeLessThan(cars);
  // The search takes in the categories below 10 as well, so it finds the same blue ads.
  expect(count({ c: '10', color: '4' })).toBe(blue);
  // The colour is left over from the search for cars, and ignored.
  const phones = count({ c: '31' });
  expect(phones).toBeGreaterThan(0);
  expect(count({ c: '31', color: '4' })).toBe(phones);
});

test.each([
  ['cats', /cat$/],
  ['черный', /^\w+ [\w ]+, \d{4}$/],
  ['2-комнатная квартира', /^2-room apartment/],
  ['квартиру в Ереване', /apartment/i],
  ['բնակարաններ Երևանում', /apartment/i],
  ['բնակարան եւ Երեւանում', /apartment/i],
  ['ԲՆԱԿԱՐԱՆ ԵՐԵՎԱՆ', /apartment/i],
])('"%s" finds only ads that fit', (q, title) => {
  // The first title is the English one, so one pattern fits queries in all three languages.
  const found = searchAds(state, { q }).map((ad) => ad.title[0]);
  // Without this check, a search that finds nothing would pass the next one.
  expect(found).not.toEqual([]);
  expect(found.filter((name) => !title.test(name))).toEqual([]);
});

test('if a filter leaves no results, none are added that lack a typed word', () => {
  const search = { q: '6-room apartment' };
  // One below the cheapest price excludes every full match, while the words alone still have
  // matches, so `searchAds` must not drop a word.
  const cheapest = Math.min(...searchAds(state, search).map(({ price }) => price));
  expect(searchAds(state, { ...search, price2: String(cheapest - 1) })).toEqual([]);
});
