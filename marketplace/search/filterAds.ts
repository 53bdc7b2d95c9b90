import { forSearch } from '../../src/common/forSearch';
import { isBound, readAmount } from '../../src/common/readAmount';
import { fieldsOf } from '../ads/adFields';
import { movedUpOf } from '../ads/adTerm';
import { categories, categoryById, withChildren } from '../catalogue/categories';
import { cities, regionOf } from '../catalogue/places';
import type { Query, Texts } from '../common/call';
import { currencies } from '../common/currencies';
import type { Account, Ad, State } from '../common/state';
import { hasVerifiedSign } from '../people/userCard';

type Test = (ad: Ad) => boolean;
/** Creates the test for one parameter. Some depend on other parameters, or on the sellers. */
type CreateTest = (value: string, query: Query, accounts: State['accounts']) => Test | undefined;

const idsOf = (value: string) => value.split(',').filter(Boolean).map(Number);

const inDram = (amount: string, currency: unknown) => Number(amount) * (currencies[Number(currency)]?.rate ?? 1);

export const wordsOf = (text: string) => forSearch(text).match(/[\p{L}\p{N}]+/gu) ?? [];

/** Endings of plural and case, in three languages: "cats", "квартиру", "Երևանում". */
const ending = /(?<=[a-z]{3})s$|(?<=[а-я]{3})[аеийоуыьюя]+$|(?<=[ա-և]{3})(ն?եր)?(ը|ն|ի|ին|ից|ում|ով)?$/;

/** Numbers have to match as a whole ("2" doesn't find "28"), words only from their beginning. */
const asSearched = (word: string) => (/^\p{N}+$/u.test(word) ? ` ${word} ` : ` ${word.replace(ending, '')}`);

const small = new Set(wordsOf('in for the and в во с и на для և'));

/** The typed words without prepositions and the like: "квартира в Ереване". */
export function wordsSought(text: string) {
  const words = wordsOf(text);
  const telling = words.filter((word) => !small.has(word));
  return telling.length ? telling : words;
}

const wordsOfAds = new WeakMap<Ad, string>();

/** All texts in which a search looks for words, in three languages, with spaces around each word. */
function searchableText(ad: Ad) {
  const known = wordsOfAds.get(ad);
  if (known !== undefined) return known;
  const city = cities.find(({ id }) => id === ad.cityId);
  const category = categoryById.get(ad.categoryId);
  const texts: (Texts | string | readonly string[])[] = [
    ad.title,
    category?.title ?? '',
    categoryById.get(category?.parent ?? 0)?.title ?? '',
    ...(city ? [city.title, regionOf(city.id).title] : []),
    ...ad.brief,
    // Without plain numbers: "3" could be rooms or a floor.
    ...ad.attributes
      .flatMap(({ value = '', each }) => [value, ...each])
      .filter((value) => typeof value !== 'string' || !/^[\d,]+\+?$/.test(value)),
  ];
  const words = ` ${wordsOf(texts.flat().join(' ')).join(' ')} `;
  wordsOfAds.set(ad, words);
  return words;
}

/** The price per square metre, in dram. */
const squarePrice = ({ price, filters }: Ad) => (price && filters.area?.[0] ? price / filters.area[0] : undefined);

const isSellerVerified = (seller?: Account) => !!seller && hasVerifiedSign(seller);

const tests: Record<string, CreateTest> = {
  c: (value) => {
    if (value === '-1') return undefined;
    const ids = new Set(idsOf(value).flatMap(withChildren));
    return ({ categoryId }) => ids.has(categoryId);
  },
  q: (value) => {
    const words = wordsSought(value).map(asSearched);
    return (ad) => words.every((word) => searchableText(ad).includes(word));
  },
  n: (value) => {
    if (value === '0') return undefined;
    const ids = idsOf(value);
    return ({ cityId }) => !!cityId && (ids.includes(cityId) || ids.includes(regionOf(cityId).id));
  },
  b: (value) => {
    const [south, west, north, east] = value.split(/[,:]/).map(Number);
    return ({ latitude = 0, longitude = 0 }) =>
      latitude >= south && latitude <= north && longitude >= west && longitude <= east;
  },
  price1: (value, { crc }) => {
    const from = inDram(value, crc);
    return ({ price }) => price >= from;
  },
  price2: (value, { crc }) => {
    const to = inDram(value, crc);
    return ({ price }) => !!price && price <= to;
  },
  sqprice1: (value, { crc }) => {
    const from = inDram(value, crc);
    return (ad) => (squarePrice(ad) ?? 0) >= from;
  },
  sqprice2: (value, { crc }) => {
    const to = inDram(value, crc);
    return (ad) => (squarePrice(ad) ?? Infinity) <= to;
  },
  photo: (value) => (value === '1' ? ({ photos }) => photos.length > 0 : undefined),
  /** When the switch is off, all ads match, not only those of unverified sellers. */
  verified: (value, _, accounts) =>
    value === '1' ? ({ sellerId }) => isSellerVerified(accounts.get(sellerId)) : undefined,
  /** 1: private sellers, 2: professionals and businesses. */
  seller: (value, _, accounts) => {
    const ids = idsOf(value);
    return ({ sellerId }) => ids.includes(accounts.get(sellerId)?.accountType ? 2 : 1);
  },
};

/** The names of the filters that the searched categories have. */
function filtersIn({ c }: Query) {
  const ids = new Set(idsOf(String(c ?? '')).flatMap(withChildren));
  const asked = categories.filter(({ id }) => ids.has(id));
  const fields = (asked.length ? asked : categories).flatMap(fieldsOf);
  return new Set(fields.flatMap(({ filters = {} }) => Object.keys(filters)));
}

/** The test for a category's own filter: ids, or a bound such as `year1`. Undefined if the category lacks it. */
function testAttribute(name: string, value: string, known: Set<string>): Test | undefined {
  const plain = name === '_brand' ? 'bid' : name.replace(/^_/, '');
  const ids = idsOf(value);
  if (known.has(plain)) return ({ filters }) => !!filters[plain]?.some((code) => ids.includes(code));

  const [, base = '', bound] = /^(.+)([12])$/.exec(plain) ?? [];
  if (!known.has(base)) return undefined;
  return ({ filters }) =>
    !!filters[base]?.some((code) => (bound === '1' ? code >= Number(value) : code <= Number(value)));
}

/** The ads that match a search. Unknown parameters are ignored. */
export function filterAds({ ads, accounts }: State, query: Query, among: Iterable<Ad> = ads.values()): Ad[] {
  const known = filtersIn(query);
  const wanted = Object.entries(query).flatMap(([name, given]) => {
    const value = isBound(name) ? String(readAmount(given, query.crc) ?? '') : String(given);
    if (!value) return [];
    return (name in tests ? tests[name](value, query, accounts) : testAttribute(name, value, known)) ?? [];
  });
  return [...among].filter((ad) => !ad.status && wanted.every((fits) => fits(ad)));
}

/** The results of a search. If no ad in the category has all typed words, the ads that lack only one of them. */
export function searchAds(state: State, query: Query): Ad[] {
  const { c = '-1', q = '' } = query;
  const words = wordsSought(String(q));
  if (words.length < 2 || filterAds(state, { c, q }).length) return filterAds(state, query);
  const without = (i: number) => filterAds(state, { ...query, q: words.toSpliced(i, 1).join(' ') });
  return [...new Set(words.flatMap((_, i) => without(i)))];
}

const codeOf = ({ filters }: Ad, name: string, without: number) => filters[name]?.[0] ?? without;

const orders: Record<string, (a: Ad, b: Ad) => number> = {
  1: (a, b) => (a.price || Infinity) - (b.price || Infinity),
  2: (a, b) => b.price - a.price,
  4: (a, b) => codeOf(b, 'year', 0) - codeOf(a, 'year', 0),
  5: (a, b) => codeOf(a, 'mileage', Infinity) - codeOf(b, 'mileage', Infinity),
};

/** 1: cheapest first, 2: most expensive, 4: newest cars, 5: lowest mileage; all others: newest ads. */
export const sortAds = (ads: Ad[], order?: unknown) =>
  [...ads].sort(orders[String(order)] ?? ((a, b) => movedUpOf(b) - movedUpOf(a)));
