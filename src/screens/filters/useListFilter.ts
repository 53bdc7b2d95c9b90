import { useState } from 'react';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { SectionItemsOptions, SectionItemsReply } from '@/api/endpoints/SectionItemsReply';
import type { Id } from '@/api/replies';
import type { FilterValues } from '@/store/searchSlice';
import { FILTER_KEYS } from './filterRules';
import { getFormRequest, labelChoices } from './formRequest';
import { useFilterForm } from './useFilterForm';
import { useFilterState } from './useFilterState';

const { VIEW_TYPE, QUERY, BRAND_ID, MODEL_ID } = FILTER_KEYS;

export type ListFilterOptions = {
  /** Shown until the form for the edited values is there. */
  filters?: FilterForm;
  filterValues: FilterValues;
  options?: SectionItemsOptions;
  /** The request that the current results came from; a seller's page has none. */
  filterParams?: Record<string, unknown>;
  clearFilters: () => void;
  /** The categories that a seller has ads in; a reset then drops the category too. */
  businessCategoryIds?: Id[];
};

/** The edited copy of a search's filters, and the form that fits them. */
export function useListFilter({
  filters: initialFilters,
  filterValues: initialFilterValues,
  options: initialOptions,
  filterParams,
  clearFilters,
  businessCategoryIds,
}: ListFilterOptions) {
  const initialView = initialOptions?.initialView;
  const state = useFilterState({
    initialFilterValues: labelChoices(
      { ...(initialView && { [VIEW_TYPE]: initialView }), ...initialFilterValues },
      initialFilters ?? {},
    ),
    initialFilters,
    clearFilters,
    preserveCategoryOnReset: !businessCategoryIds,
  });
  const { filterValues, setFilterValues, setFilters, setHasChanged } = state;
  const [options, setOptions] = useState(initialOptions);
  const [baseParams, setBaseParams] = useState(filterParams ?? {});

  const request = getFormRequest(baseParams, filterValues);
  const { reply, isFetching, askAgain } = useFilterForm(request);
  /** The request that the current form belongs to. */
  const [formRequest, setFormRequest] = useState(request);
  const [takenReply, setTakenReply] = useState<SectionItemsReply | null>();

  if (reply !== takenReply) {
    setTakenReply(reply);
    const form = reply?.filters;
    if (form) {
      setFilters(form);
      setFormRequest(request);
      // A seller's page keeps its own options, such as the views.
      if (filterParams) setOptions(reply.options);
      setFilterValues((values) => labelChoices(values, form));
      const isLabelled = !!form.brand && [BRAND_ID, MODEL_ID].some((key) => filterValues[key] !== undefined);
      // The reply has changed labels or the view, so "Apply" has something to pass on.
      if (isLabelled || reply.options?.initialView) setHasChanged(true);
    }
  }

  return {
    ...state,
    options,
    askAgain,
    /** Whether the form still belongs to an earlier value of one of these filters. */
    isOld: (...keys: string[]) => keys.some((key) => String(formRequest[key]) !== String(request[key])),
    hasFailed: !isFetching && !reply?.filters,
    canReset: businessCategoryIds
      ? Object.keys(filterValues).some((key) => key !== VIEW_TYPE && key !== QUERY)
      : state.shouldResetBeActive,
    handleResetFilters: () => {
      setBaseParams(({ q }) => (q === undefined ? {} : { q }));
      state.resetFilters();
    },
    hasChanged: state.hasChanged || !!initialView,
  };
}
