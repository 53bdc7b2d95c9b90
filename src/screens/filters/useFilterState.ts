/*
 * Holds a working copy of the filter values and the form in local state, so edits stay here until
 * the caller passes them on. Edits and resets both go through withFilter or its sibling rules, and
 * both mark the state as changed.
 */
import { useState } from 'react';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { FilterValues } from '@/store/searchSlice';
import {
  createPreservedFilters,
  type FilterValue,
  shouldResetBeActive,
  withFilter,
  withoutDependentRows,
} from './filterRules';

type Options = {
  initialFilterValues: FilterValues;
  initialFilters?: FilterForm;
  clearFilters?: () => void;
  preserveCategoryOnReset?: boolean;
};

/** The values that a filter screen edits, until they are applied, and the form that it shows. */
export function useFilterState({
  initialFilterValues,
  initialFilters = {},
  clearFilters,
  preserveCategoryOnReset = true,
}: Options) {
  // The initial values count on the first render only; later ones have to come in through the
  // setters.
  const [filterValues, setFilterValues] = useState(initialFilterValues);
  const [filters, setFilters] = useState(initialFilters);
  const [hasChanged, setHasChanged] = useState(false);

  return {
    filterValues,
    setFilterValues,
    filters,
    setFilters,
    hasChanged,
    setHasChanged,
    shouldResetBeActive: shouldResetBeActive(filterValues),
    setFilterKey: (key: string, value: FilterValue, limit?: number) => {
      // The updater form lets several calls in one event build on each other instead of
      // overwriting.
      setFilterValues((values) => withFilter(values, key, value, limit));
      setHasChanged(true);
    },
    resetFilters: () => {
      // The category c is taken out first and put back only if it is to be preserved and is set,
      // so createPreservedFilters doesn't see it otherwise.
      setFilterValues(({ c, ...values }) =>
        createPreservedFilters(preserveCategoryOnReset && c !== undefined ? { c, ...values } : values),
      );
      setFilters(withoutDependentRows);
      setHasChanged(true);
      clearFilters?.();
    },
  };
}

export type FilterState = ReturnType<typeof useFilterState>;
