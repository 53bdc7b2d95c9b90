import type { FilterValues } from '@/store/searchSlice';

type FilterParams = { c: unknown; pg: number; b?: string; [name: string]: unknown };

type Pair = [label: string, id: unknown, ...rest: unknown[]];

/** Two strings are a [label, id] pair only in the category and the location; elsewhere they are two values. */
const holdsOnePair = (name: string) => name === 'c' || name === 'n';

const isPair = (name: string, value: unknown[]): value is Pair =>
  typeof value[0] === 'string' && (typeof value[1] === 'number' || (holdsOnePair(name) && !Array.isArray(value[1])));

function flatten(name: string, value: unknown) {
  if (!Array.isArray(value)) return value;
  if (isPair(name, value)) return value[1];
  return value
    .map((element) => (Array.isArray(element) ? element[1] : element))
    .filter((id) => id !== undefined && id !== null)
    .join(',');
}

/** The request parameters of a search: only ids, several of them joined by commas. */
export function getFilterParams(filterValues: FilterValues | null, page = 1, bounds?: string): FilterParams {
  const filters = Object.entries(filterValues ?? {}).map(([name, value]) => [name, flatten(name, value)]);
  return {
    c: -1,
    pg: page,
    ...Object.fromEntries(filters.filter(([, value]) => value !== undefined && value !== null)),
    ...(bounds && { b: bounds }),
  };
}

type Region = { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number };

/** The visible part of a map as the server reads it: south,west:north,east. */
export const getBounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) =>
  [-1, 1]
    .map((side) => [latitude + (side * latitudeDelta) / 2, longitude + (side * longitudeDelta) / 2].join(','))
    .join(':');
