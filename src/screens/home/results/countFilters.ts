import { isInvalidBound } from '@/common/readAmount';
import type { FilterValues } from '@/store/searchSlice';

/** Parts of a search that don't count as filters. */
const others = new Set(['q', 'qtitle', 'c', 'srt', 'viewType', '_stfi', '__lastViewType']);

const isSet = (value: unknown) =>
  value !== '' && value !== undefined && value !== null && value !== false && !(Array.isArray(value) && !value.length);

/** The number on the filter button. */
export const countFilters = (filterValues: FilterValues | null) =>
  Object.entries(filterValues ?? {}).filter(
    ([name, value]) => !others.has(name) && isSet(value) && !isInvalidBound(name, value, filterValues?.crc),
  ).length;
