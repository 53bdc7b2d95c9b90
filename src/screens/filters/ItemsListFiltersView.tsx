import { useState } from 'react';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { Loading } from '@/frames/Loading';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetFiltersToDefaults, setSearchFilterValues } from '@/store/searchSlice';
import { ListFilterComponent } from './ListFilterComponent';
import { useFilterForm } from './useFilterForm';

/** The filters behind the search results. */
export default function ItemsListFiltersView() {
  const { filterParams } = useRouteParams<'ItemsListFilters'>();
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues) ?? {};
  const [request] = useState(() => ({ ...filterParams }));
  // Once the form is on show, no later reply takes it away.
  const [opened, setOpened] = useState<ReturnType<typeof useFilterForm>['reply']>();
  const { reply, isFetching, askAgain } = useFilterForm(request, !opened);
  if (!opened && reply?.list) setOpened(reply);

  if (!opened) {
    return (
      <NavBarBaseView navBarTitleType="h-3xl">
        {isFetching ? <Loading /> : <FailedRequestElement tryAgain={askAgain} />}
      </NavBarBaseView>
    );
  }

  return (
    <ListFilterComponent
      filters={opened.filters}
      options={opened.options}
      filterValues={filterValues}
      filterParams={request}
      applyFilters={(values) => dispatch(setSearchFilterValues(values))}
      clearFilters={() => {
        const { c } = filterValues;
        dispatch(resetFiltersToDefaults({ preserveFields: c === undefined ? {} : { c } }));
      }}
    />
  );
}
