import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { type SellerArgument, sellersApi } from '@/api/endpoints/sellers';
import type { UserInfoPageData } from '@/api/endpoints/UserInfoPageData';
import { readAfresh } from '@/api/readAfresh';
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
  /** As the filter screen handed them over, but for the order; absent until it did. */
  filterValues?: FilterValues;
  /** A new text makes room for its results at once; a new order or filter leaves the ads until the reply. */
  emptiesAtOnce?: boolean;
};

function getParams({ q, srt, filterValues }: Search) {
  const { pg, ...filters } = filterValues ? getFilterParams(filterValues) : {};
  return { ...filters, q, srt };
}

type Opener = {
  id: Id;
  /** The `id` is a business's, maybe as a short name. */
  isBusinessUser: boolean;
  /** The order that a link asks for. */
  linkedSort?: Id;
};

/** A seller with their ads, page by page, and what people narrow and sort these by. */
export function useUserInfoPage({ id, isBusinessUser, linkedSort }: Opener) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const openAbove = useOpenAbove();
  const [search, setSearch] = useState<Search>({ q: '', srt: linkedSort ?? 0 });
  const params = getParams(search);

  const showNothingAsNew = useEffectEvent(() => {
    dispatch(readAfresh(getUserInfo, { reset_saved_info: 1, id }));
  });
  useEffect(() => showNothingAsNew(), []);

  const list = usePagedList<UserInfoPageData, SellerArgument & { pg: number }>(
    isBusinessUser ? getUserInfoByCname : getUserInfo,
    {
      search: { id, cname: id, ...params },
      emptiesAtOnce: search.emptiesAtOnce,
      isLast: ({ isLastPage }) => !!Number(isLastPage ?? 1),
      emptyPage: 'asksAgain',
    },
  );
  // What a later page leaves out holds on.
  const reply = list.latest && { ...list.first, ...list.latest };
  const { user, order, filters, categoryList } = reply ?? {};
  const hasAds = (getAdCount(user?.num_ads) ?? list.rows.length) > 0;

  // 0 is the server's own order, until somebody chooses.
  const hasOrder = search.srt !== 0 && search.srt !== getDefaultSort(order);
  const selectedSortLabel = getSortLabel(order, search.srt);

  return {
    list,
    reply,
    searchQuery: search.q,
    isNarrowed: isNarrowed(params),
    // It stays for as long as it may be what has emptied the list.
    showSearch: Number(user?.show_search) === 1 && (hasAds || isNarrowed(params) || list.isSearching),
    showFilters: Number(user?.show_filters) === 1,
    showSort: getSortOptions(order).length > 1,
    selectedSortLabel,
    handleSearch: (q: string) => setSearch((held) => ({ ...held, q, emptiesAtOnce: true })),

    handleSortPress: () => {
      Keyboard.dismiss();
      if (!order?.data) return;
      optionsBottomSheetRef.current?.open({
        title: order.title || t('sort_by'),
        options: order.data,
        selectedValue: order.data[selectedSortLabel],
        instantApply: true,
        // A tap on the chosen one hands back nothing.
        onSave: (value) => value !== '' && setSearch((held) => ({ ...held, srt: value as Id, emptiesAtOnce: false })),
      });
    },

    /** The filters of another search or seller may be open beneath. */
    showFiltersPopup: () =>
      openAbove('FiltersNavigator', {
        screen: 'UserItemsListFilters',
        params: {
          ...filters,
          // The filter screen has the order among its choices, too.
          filterValues: hasOrder ? { ...search.filterValues, srt: search.srt } : search.filterValues,
          businessCategoryIds: getBusinessCategoryIds(categoryList),
          // The search text is this page's own: the filter screen may hand back an empty one.
          applyFilters: ({ q, srt, ...filterValues }) =>
            setSearch((held) => ({
              ...held,
              srt: (srt as Id | undefined) ?? held.srt,
              filterValues,
              emptiesAtOnce: false,
            })),
          clearFilters: () =>
            setSearch(({ filterValues }) => ({
              q: '',
              srt: linkedSort ?? getDefaultSort(order),
              // The filter screen keeps it, too, so that applying the reset asks for nothing new.
              filterValues: createPreservedFilters({ viewType: filterValues?.viewType }),
            })),
        },
      }),
  };
}

export type UserInfoPage = ReturnType<typeof useUserInfoPage>;
