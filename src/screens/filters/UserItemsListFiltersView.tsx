import { useRouteParams } from '@/routing/useRouteParams';
import { ListFilterComponent } from './ListFilterComponent';

const nothing = () => {};

/** The filters of a seller's ads. */
export default function UserItemsListFiltersView() {
  const {
    filters,
    options,
    filterValues = {},
    businessCategoryIds,
    applyFilters,
    clearFilters = nothing,
  } = useRouteParams<'UserItemsListFilters'>();

  return (
    <ListFilterComponent
      // A new `key` drops what people have changed when the seller's page passes other values.
      key={businessCategoryIds ? JSON.stringify(filterValues) : undefined}
      filters={filters}
      options={options}
      filterValues={filterValues}
      businessCategoryIds={businessCategoryIds}
      applyFilters={applyFilters}
      clearFilters={clearFilters}
    />
  );
}
