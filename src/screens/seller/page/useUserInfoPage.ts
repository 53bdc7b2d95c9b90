import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { type SellerArgument, sellersApi } from '@/api/endpoints/sellers';
import type { UserInfoPageData } from '@/api/endpoints/UserInfoPageData';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id } from '@/api/replies';
import { usePagedList } from '@/frames/paging/usePagedList';
import { useOpenAbove } from '@/routing/useOpenAbove';
import { createPreservedFilters } from '@/screens/filters/filterRules';
import { getFilterParams } from '@/store/filterParams';
import { useAppDispatch } from '@/store/hooks';
import type { FilterValues } from '@/store/searchSlice';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import {
  getAdCount,
  getBusinessCategoryIds,
  getDefaultSort,
  getSortLabel,
  getSortOptions,
  isNarrowed,
} from './sellerRules';

const { getUserInfo, getUserInfoByCname } = sellersApi.endpoints;

type Search = {
  q: string;
  srt: Id;
  /** The filters from the filter screen, without the sort order; undefined until that screen was used. */
  filterValues?: FilterValues;
  /** A new search text empties the list at once; after a new sort order or filter the ads stay until the reply. */
  emptiesAtOnce?: boolean;
};

function getParams({ q, srt, filterValues }: Search) {
  const { pg, ...filters } = filterValues ? getFilterParams(filterValues) : {};
  return { ...filters, q, srt };
}

type SellerPageParams = {
  id: Id;
  /** The `id` is a business's, maybe as a short name. */
  isBusinessUser: boolean;
  /** The sort order that a link asks for. */
  linkedSort?: Id;
};

/** A seller and their ads, page by page, with search, filters and sort order. */
export function useUserInfoPage({ id, isBusinessUser, linkedSort }: SellerPageParams) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const openAbove = useOpenAbove();
  const [search, setSearch] = useState<Search>({ q: '', srt: linkedSort ?? 0 });
  const params = getParams(search);

  const resetNewAds = useEffectEvent(() => {
    dispatch(reloadQuery(getUserInfo, { reset_saved_info: 1, id }));
  });
  useEffect(() => resetNewAds(), []);

  const list = usePagedList<UserInfoPageData, SellerArgument & { pg: number }>(
    isBusinessUser ? getUserInfoByCname : getUserInfo,
    {
      search: { id, cname: id, ...params },
      emptiesAtOnce: search.emptiesAtOnce,
      isLast: ({ isLastPage }) => !!Number(isLastPage ?? 1),
      emptyPage: 'asksAgain',
    },
  );
  // Later pages lack some fields; those of page 1 stay.
  const reply = list.latest && { ...list.first, ...list.latest };
  const { user, order, filters, categoryList } = reply ?? {};
  const hasAds = (getAdCount(user?.num_ads) ?? list.rows.length) > 0;

  // 0 means that no sort order was chosen: the server uses its own.
  const hasOrder = search.srt !== 0 && search.srt !== getDefaultSort(order);
  const selectedSortLabel = getSortLabel(order, search.srt);

  return {
    list,
    reply,
    searchQuery: search.q,
    isNarrowed: isNarrowed(params),
    // The search field also shows above an empty list if the search may have emptied it. When people delete its text,
    // `emptiesAtOnce` keeps the field: until `isSearching` is true, it would otherwise disappear and lose the focus.
    showSearch:
      Number(user?.show_search) === 1 && (hasAds || isNarrowed(params) || list.isSearching || !!search.emptiesAtOnce),
    showFilters: Number(user?.show_filters) === 1,
    showSort: getSortOptions(order).length > 1,
    selectedSortLabel,
    handleSearch: (q: string) => setSearch((current) => ({ ...current, q, emptiesAtOnce: true })),

    handleSortPress: () => {
      Keyboard.dismiss();
      if (!order?.data) return;
      optionsBottomSheetRef.current?.open({
        title: order.title || t('sort_by'),
        options: order.data,
        selectedValue: order.data[selectedSortLabel],
        instantApply: true,
        onSave: (value) => setSearch((current) => ({ ...current, srt: value as Id, emptiesAtOnce: false })),
      });
    },

    /** `openAbove`, since the filters of another search or seller may be open already. */
    showFiltersPopup: () =>
      openAbove('FiltersNavigator', {
        screen: 'UserItemsListFilters',
        params: {
          ...filters,
          // The filter screen shows the sort order as one of its filters.
          filterValues: hasOrder ? { ...search.filterValues, srt: search.srt } : search.filterValues,
          businessCategoryIds: getBusinessCategoryIds(categoryList),
          // Without `q`: the search text belongs to this page, and the filter screen may pass an empty one.
          applyFilters: ({ q, srt, ...filterValues }) =>
            setSearch((current) => ({
              ...current,
              // Another category has removed the order: the filter screen then shows the default one.
              srt: (srt as Id | undefined) ?? getDefaultSort(order),
              filterValues,
              emptiesAtOnce: false,
            })),
          clearFilters: () =>
            setSearch(({ q, filterValues }) => ({
              q,
              srt: getDefaultSort(order),
              // Keeps `viewType`, as the filter screen does: with equal filters, the ads aren't loaded a second time.
              filterValues: createPreservedFilters({ viewType: filterValues?.viewType }),
            })),
        },
      }),
  };
}

export type UserInfoPage = ReturnType<typeof useUserInfoPage>;
