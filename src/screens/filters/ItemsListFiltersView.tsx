/*
 * Connects the filter form to the search slice of the store. The form is requested with the
 * route's params, and its first reply opens the page together with the values now in the store.
 * Applying writes the edited values back to the store.
 */
import { useState } from 'react';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetFiltersToDefaults, setAutocompleteValue, setSearchFilterValues } from '@/store/searchSlice';
import { createPreservedFilters } from './filterRules';
import { ListFilterComponent } from './ListFilterComponent';
import { useFilterForm } from './useFilterForm';

/** The filters of the search results. */
export default function ItemsListFiltersView() {
  const { filterParams } = useRouteParams<'ItemsListFilters'>();
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues) ?? {};
  // Copied once, so later renders ask with the same object.
  const [request] = useState(() => ({ ...filterParams }));
  // Keeps the first reply: from then on the form reloads itself, and stays open if that fails.
  const [opened, setOpened] = useState<ReturnType<typeof useFilterForm>['reply']>();
  const { reply, isFetching, askAgain } = useFilterForm(request, !opened);
  // Setting state during render is fine here because `!opened` is false on the next pass; without
  // that check it would loop.
  if (!opened && reply?.list) setOpened(reply);

  return (
    <RequestPage request={{ data: opened, isFetching, refetch: askAgain }} navBarTitleType="h-3xl">
      {({ filters, options }) => (
        <ListFilterComponent
          filters={filters}
          options={options}
          filterValues={filterValues}
          filterParams={request}
          applyFilters={(values) => dispatch(setSearchFilterValues(values))}
          clearFilters={() => {
            // The category and the search text outlive a reset; the other filters go back to their
            // defaults.
            const { c, q } = filterValues;
            dispatch(resetFiltersToDefaults({ preserveFields: createPreservedFilters({ c, q }) }));
            // Without a search text this gives an empty field, not the word "undefined".
            dispatch(setAutocompleteValue(String(q ?? '')));
          }}
        />
      )}
    </RequestPage>
  );
}
