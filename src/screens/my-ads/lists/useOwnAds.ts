import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { MyItemsPageReply, MyItemsSearch } from '@/api/endpoints/myItems';
import type { Id } from '@/api/replies';
import { type PagedEndpoint, usePagedList } from '@/frames/paging/usePagedList';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { setOwnAdCounts, updateAppliedFiltersCount } from '@/store/myItemsListSlice';
import { store } from '@/store/store';
import { mayOutdateOwnAds } from './mayOutdateOwnAds';
import { countApplied, isSame, isSearchWorthwhile } from './ownAdsSearch';
import type { OwnAdList } from './ownAdLists';

type Endpoint = PagedEndpoint<MyItemsPageReply, MyItemsSearch & { pg: number }>;

/** One list of the user's ads, with its search and filters. The rows are in the store, where actions change them. */
export function useOwnAds({ endpoint, status, setData }: OwnAdList) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [search, setSearch] = useState<MyItemsSearch>({});
  /** The search that the stored rows belong to; they may be from an earlier visit. */
  const answered = useAppSelector(({ myItemsList }) => myItemsList[`${status}Data`].search);
  const [isSearchable, setIsSearchable] = useState(false);
  /** Ads whose notice about an edited version people have closed. A new reply shows it again. */
  const [closedNotices, setClosedNotices] = useState<Id[]>([]);
  const getData = () => store.getState().myItemsList[`${status}Data`];

  const list = usePagedList<MyItemsPageReply, MyItemsSearch & { pg: number }>(endpoint as Endpoint, {
    search,
    reloadsOnFocus: true,
    failedPage: 'asksAgain',
    isLast: ({ isLastPage, adCounts }, { rows }) =>
      !!Number(isLastPage ?? 0) && rows.length >= (adCounts?.[status] ?? getData().count),
    home: {
      select: ({ myItemsList }) => myItemsList[`${status}Data`].list,
      keep: (rows, reply) => () => {
        setClosedNotices((ids) => ids.filter((id) => !reply.list?.some((ad) => ad.id === id)));
        dispatch(setData({ ...reply, list: rows, search, reset: true }));
        if (reply.adCounts) dispatch(setOwnAdCounts(reply.adCounts));
      },
    },
  });

  const reload = useEffectEvent(() => void list.reloadLoadedPages());
  useEffect(() => {
    // Lists in other tabs reload when they come to the front.
    if (isFocused) return listenerMiddleware.startListening({ predicate: mayOutdateOwnAds, effect: () => reload() });
  }, [isFocused]);

  const isAnswered = isSame(search, answered ?? {});
  const applied = countApplied(search);
  if (!isSearchable && isSearchWorthwhile(list.rows.length, search)) setIsSearchable(true);

  useEffect(() => {
    if (isFocused) dispatch(updateAppliedFiltersCount(applied));
  }, [dispatch, isFocused, applied]);

  /** After a failed reload, the loaded ads stay. */
  const keepsRows = list.hasFailed && isAnswered && list.rows.length > 0;

  return {
    list: {
      ...list,
      rows: isAnswered ? list.rows : [],
      // Hidden from `PagedList`: the screen shows the failure in place of the rows, so that the search bar stays.
      hasFailed: false,
      ...(keepsRows && {
        awaitsScroll: true,
        loadMore: (hasScrolled?: boolean) => {
          if (hasScrolled) list.reloadLoadedPages();
        },
      }),
    },
    hasFailed: list.hasFailed && !keepsRows,
    isSearching: !isAnswered,
    search,
    /** Once the search bar was shown, it stays. */
    isSearchable,
    changeSearch: (changes: MyItemsSearch) => {
      const { q, ...filters } = { ...search, ...changes };
      const next = q ? { q, ...filters } : filters;
      if (isSame(next, search)) list.retry();
      setSearch(next);
    },
    closedNotices,
    closeNotice: (id: Id) => setClosedNotices((ids) => [...ids, id]),
    getData,
  };
}
