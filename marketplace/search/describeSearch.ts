import { createHash } from 'node:crypto';
import { isBound, isInvalidBound, readAmount } from '../../src/common/readAmount';
import { categoryById } from '../catalogue/categories';
import { cities, type Place, regionOf, regions } from '../catalogue/places';
import type { Call, Query } from '../common/call';
import { describeChoices } from './describeChoices';

/** Parameters that aren't part of the search itself. */
const passing = new Set(['pg', 'b', 'lc', 'userToken', 'viewType', '__lastViewType', 'qtitle', '_stfi']);

const getWanted = (query: Query) =>
  Object.entries(query)
    .filter(([name]) => !passing.has(name) && !/^_[a-z]$|^_webp$/.test(name))
    .map(([name, value]): [string, string] => [name, String(value)])
    .filter(([name, value]) => value && !isInvalidBound(name, value, query.crc));

/** An id that ignores the order of results and values, how amounts are written, and switches that are off. */
export function getSearchId(query: Query) {
  const fields = getWanted(query)
    .filter(([name, value]) => name !== 'srt' && value !== '0')
    .map(([name, value]) => `${name}=${isBound(name) ? readAmount(value, query.crc) : value.split(',').sort().join()}`)
    .sort();
  return parseInt(createHash('md5').update(fields.join('&')).digest('hex').slice(0, 10), 16);
}

/** Several ids are sent as one string; the app expects them back as a list. */
const readIds = (name: string, value: string) =>
  name !== 'q' && !isBound(name) && /^\d+(,\d+)+$/.test(value) ? value.split(',').map(Number) : value;

/** A search as it can be saved and opened again. */
export function describeSearch(call: Call, query: Query) {
  const { say } = call;
  const fields = Object.fromEntries(getWanted(query));
  const id = getSearchId(query);
  const category = categoryById.get(Number(fields.c));
  const categoryTitle = say(category?.title ?? ['All categories', 'Все категории', 'Բոլոր բաժինները']);
  const placeIds = (fields.n ?? '').split(',').map(Number);
  const isChosen = ({ id: placeId }: Place) => placeIds.includes(placeId);
  const places = [
    ...regions.filter(isChosen).map((region) => [say(region.title), region.id]),
    ...cities.filter(isChosen).map((city) => [`${say(regionOf(city.id).title)} › ${say(city.title)}`, city.id]),
  ];
  // If all cities of a region are chosen, the region is named instead.
  const placeNames = regions.flatMap((region) => {
    const { cities: own = [] } = region;
    return isChosen(region) || own.every(isChosen) ? region : own.filter(isChosen);
  });
  return {
    id,
    real_id: id + 1,
    title: fields.q || categoryTitle,
    subtitle: [
      fields.q && categoryTitle,
      ...describeChoices(call, fields, category),
      ...placeNames.map((place) => say(place.title)),
    ]
      .filter(Boolean)
      .join(', '),
    params: {
      ...Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, readIds(name, value)])),
      c: category ? [categoryTitle, category.id] : '-1',
      ...(places.length && { n: places }),
    },
  };
}
