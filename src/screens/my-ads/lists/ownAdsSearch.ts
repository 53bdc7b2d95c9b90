import type { MyItemsSearch } from '@/api/endpoints/myItems';

const isApplied = (value: unknown) => !!value && Number(value) !== -1;

/** The number at the filter button: the search counts as well. */
export const countApplied = (search: MyItemsSearch) => Object.values(search).filter(isApplied).length;

export const isSame = (one: MyItemsSearch, other: MyItemsSearch) => JSON.stringify(one) === JSON.stringify(other);

/** Few ads need no search; filters have to stay within reach. */
export const isSearchWorthwhile = (count: number, { q: _, ...filters }: MyItemsSearch) =>
  count > 5 || countApplied(filters) > 0;
