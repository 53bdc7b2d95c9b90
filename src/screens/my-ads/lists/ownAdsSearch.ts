import type { MyItemsSearch } from '@/api/endpoints/myItems';

const isApplied = (value: unknown) => !!value && Number(value) !== -1;

/** The number on the filter button; the search text counts as a filter. */
export const countApplied = (search: MyItemsSearch) => Object.values(search).filter(isApplied).length;

export const isSame = (one: MyItemsSearch, other: MyItemsSearch) => JSON.stringify(one) === JSON.stringify(other);

/** With only a few ads there is no search bar, unless filters are set: people must be able to change them. */
export const isSearchWorthwhile = (count: number, { q: _, ...filters }: MyItemsSearch) =>
  count > 5 || countApplied(filters) > 0;
