import { movedUpOf } from './adTerm';
import type { Query, Texts } from './call';
import { currencies } from './currencies';
import type { Ad } from './seed/ads';
import { categoryById, withChildren } from './seed/categories';
import { cities, regionOf } from './seed/places';

type Test = (ad: Ad) => boolean;

const idsOf = (value: string) => value.split(',').filter(Boolean).map(Number);

const inDram = (amount: string, currency: unknown) => Number(amount) * (currencies[Number(currency)]?.rate ?? 1);

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];

const wordsOfAds = new WeakMap<Ad, string>();

/** All that an ad can be found by, in all three languages, each word after a blank. */
function searchableText(ad: Ad) {
  const known = wordsOfAds.get(ad);
  if (known !== undefined) return known;
  const city = cities.find(({ id }) => id === ad.cityId)?.title ?? [];
  const category = categoryById.get(ad.categoryId);
  const texts: (Texts | string | readonly string[])[] = [
    ad.title,
    category?.title ?? '',
    categoryById.get(category?.parent ?? 0)?.title ?? '',
    city,
    ...ad.attributes.map(({ value }) => value),
  ];
  const words = ` ${wordsOf(texts.flat().join(' ')).join(' ')}`;
  wordsOfAds.set(ad, words);
  return words;
}

const tests: Record<string, (value: string, query: Query) => Test | undefined> = {
  c: (value) => {
    if (value === '-1') return undefined;
    const ids = new Set(idsOf(value).flatMap(withChildren));
    return ({ categoryId }) => ids.has(categoryId);
  },
  q: (value) => {
    const words = wordsOf(value);
    return (ad) => words.every((word) => searchableText(ad).includes(` ${word}`));
  },
  n: (value) => {
    if (value === '0') return undefined;
    const ids = idsOf(value);
    return ({ cityId }) => ids.includes(cityId) || ids.includes(regionOf(cityId).id);
  },
  b: (value) => {
    const [south, west, north, east] = value.split(/[,:]/).map(Number);
    return ({ latitude, longitude }) =>
      latitude >= south && latitude <= north && longitude >= west && longitude <= east;
  },
  price1: (value, { crc }) => {
    const from = inDram(value, crc);
    return ({ price }) => price >= from;
  },
  price2: (value, { crc }) => {
    const to = inDram(value, crc);
    return ({ price }) => price <= to;
  },
  /** For a square metre. */
  sqprice1: (value, { crc }) => {
    const from = inDram(value, crc);
    return ({ filters }) => filters.sqprice >= from;
  },
  sqprice2: (value, { crc }) => {
    const to = inDram(value, crc);
    return ({ filters }) => filters.sqprice <= to;
  },
  /** New or used, by the ids of the categories' sub-types. */
  sid: (value) => {
    const ids = idsOf(value);
    return ({ filters }) => filters.condition !== undefined && ids.includes(filters.condition === 1 ? 11 : 12);
  },
  photo: (value) => (value === '1' ? ({ photos }) => photos.length > 0 : undefined),
  /** A switch that is off asks for nothing, rather than for the others. */
  verified: (value) => (value === '1' ? ({ filters }) => filters.verified === 1 : undefined),
};

/** Any other name that ads have a value for: one of several values, or the bounds `year1` and `year2`. */
function testAttribute(name: string, value: string, names: Set<string>): Test | undefined {
  const plain = name === '_brand' ? 'bid' : name.replace(/^_/, '');
  const ids = idsOf(value);
  if (names.has(plain)) return ({ filters }) => ids.includes(filters[plain]);

  const [, base = '', bound] = /^(.+)([12])$/.exec(plain) ?? [];
  if (!names.has(base)) return undefined;
  return ({ filters }) => (bound === '1' ? filters[base] >= Number(value) : filters[base] <= Number(value));
}

/** The ads that fit the parameters of a search; parameters that say nothing about ads are passed over. */
export function filterAds(ads: Iterable<Ad>, query: Query): Ad[] {
  const active = [...ads].filter(({ status }) => !status);
  const names = new Set(active.flatMap(({ filters }) => Object.keys(filters)));
  const wanted = Object.entries(query).flatMap(([name, given]) => {
    const value = String(given);
    if (!value) return [];
    return (name in tests ? tests[name](value, query) : testAttribute(name, value, names)) ?? [];
  });
  return active.filter((ad) => wanted.every((fits) => fits(ad)));
}

/** What the results show: where no ad has all the words that were typed, those that lack one. */
export function searchAds(ads: Ad[], query: Query): Ad[] {
  const found = filterAds(ads, query);
  const words = String(query.q ?? '')
    .split(/\s+/)
    .filter(Boolean);
  if (found.length || words.length < 2) return found;
  const without = (i: number) => filterAds(ads, { ...query, q: words.toSpliced(i, 1).join(' ') });
  return [...new Set(words.flatMap((_, i) => without(i)))];
}

const orders: Record<string, (a: Ad, b: Ad) => number> = {
  1: (a, b) => a.price - b.price,
  2: (a, b) => b.price - a.price,
  4: (a, b) => (b.filters.year ?? 0) - (a.filters.year ?? 0),
  5: (a, b) => (a.filters.mileage ?? Infinity) - (b.filters.mileage ?? Infinity),
};

/** 1 is cheap first, 2 dear first, 4 and 5 the youngest and the least driven cars, anything else the newest ads. */
export const sortAds = (ads: Ad[], order: unknown) =>
  [...ads].sort(orders[String(order)] ?? ((a, b) => movedUpOf(b) - movedUpOf(a)));
