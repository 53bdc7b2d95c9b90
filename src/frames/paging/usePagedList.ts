import { useIsFocused } from '@react-navigation/native';
import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Id } from '@/api/replies';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { layoutAnimate } from '@/common/layoutAnimate';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { useReturnToForeground } from '../useReturnToForeground';
import {
  applyPage,
  askAgain,
  askAll,
  askFirst,
  askNext,
  askQuietly,
  changeRow,
  getKey,
  isNextPageDue,
  type ListPage,
  nothingLoaded,
  type Paging,
  type PagingRules,
  refreshFirst,
  type RowOf,
} from './pagingRules';

type Thunk<Result> = (
  dispatch: ThunkDispatch<RootState, unknown, UnknownAction>,
  getState: () => RootState,
  extra: unknown,
) => Result;
type Request<Page> = PromiseLike<{ data?: Page | null; isError: boolean }> & { unsubscribe: () => void };

/** A query endpoint that takes the page as `pg`. */
export type PagedEndpoint<Page, Argument> = {
  initiate: (argument: Argument, options?: { forceRefetch?: boolean; subscribe?: boolean }) => Thunk<Request<Page>>;
  select: (argument: Argument) => (state: RootState) => { data?: Page | null };
};

/** Where the rows are stored, if not in this hook: a slice or the cache. */
type ListHome<Page extends ListPage> = {
  select: (state: RootState) => RowOf<Page>[] | undefined;
  /** The action that stores all rows after a reply. */
  keep: (rows: RowOf<Page>[], reply: Page) => UnknownAction | Thunk<unknown>;
};

type PagedListOptions<Page extends ListPage, Search> = PagingRules<Page> & {
  /** The other parameters of the request. A change of them, or of the language, starts the list afresh. */
  search?: Search;
  /** Whether another search empties the list at once; otherwise the rows stay until its reply. */
  emptiesAtOnce?: boolean;
  /** Reloads page 1 each time the screen comes to the front, and the loaded pages each time the app does. */
  reloadsOnFocus?: boolean;
  skip?: boolean;
  home?: ListHome<Page>;
};

/** A list that the server gives page by page. */
export function usePagedList<Page extends ListPage, Argument extends { pg: number }>(
  endpoint: PagedEndpoint<Page, Argument>,
  options: PagedListOptions<Page, Omit<Argument, 'pg'>> = {},
) {
  type State = Paging<Page>;

  const { search, emptiesAtOnce, reloadsOnFocus, skip, home, ...rules } = options;
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const [paging, setPaging] = useState<State>(nothingLoaded);
  const latest = useRef<State>(nothingLoaded);
  const askedSearch = useRef<string>(undefined);
  /** The subscription that keeps page 1 in the cache. */
  const firstRequest = useRef<Request<Page>>(undefined);

  const at = (pg: number) => ({ ...search, pg }) as Argument;
  const getCached = (state: RootState) => endpoint.select(at(1))(state).data;
  const cached = useAppSelector(getCached);
  const rowsAtHome = useAppSelector((state) => home?.select(state));
  const rows = home ? (rowsAtHome ?? []) : paging.rows;
  /** All loaded rows were removed, but the server has more. */
  const isEmptied = !!home && !!paging.first && !rows.length && !paging.hasEnded;
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));
  const searchKey = JSON.stringify([search ?? {}, language]);
  const isDue = !skip && (isFocused || !reloadsOnFocus);

  const read = (): State => (home ? { ...latest.current, rows: home.select(store.getState()) ?? [] } : latest.current);

  const keep = (next: State) => {
    latest.current = next;
    setPaging(next);
  };

  const send = async (next?: State) => {
    const asked = next?.asked;
    if (!asked) return;
    keep(next);
    const isFirst = asked.pg === 1;
    const { rows: rowsThen } = read();
    const request = dispatch(endpoint.initiate(at(asked.pg), { forceRefetch: true, subscribe: isFirst }));
    const { data, isError } = await request;
    const before = read();
    if (before.asked !== asked) return request.unsubscribe();

    if (isFirst) {
      firstRequest.current?.unsubscribe();
      firstRequest.current = request;
    }
    const reply = isError ? undefined : data;
    const after = applyPage(before, asked, reply, rules);
    if (home && reply) dispatch(home.keep(after.rows, reply));
    if (isFirst) layoutAnimate();
    keep(after);
    send(isNextPageDue({ ...before, rows: rowsThen }, after, rules) ? askNext(after) : after);
  };

  const start = useEffectEvent(() => {
    const isSearch = askedSearch.current !== undefined && askedSearch.current !== searchKey;
    const isNew = askedSearch.current !== searchKey;
    askedSearch.current = searchKey;
    const { first, latest: newest } = read();
    // What is shown around the rows comes from `first` and `latest`, so they stay until the reply.
    const shown = isSearch && emptiesAtOnce ? { ...nothingLoaded, first, latest: newest } : read();
    // What an earlier visit left in the cache shows at once.
    const held = isNew && !home && getCached(store.getState());
    send(askFirst(held ? refreshFirst(nothingLoaded, held, rules) : shown, isSearch ? 'search' : undefined));
  });
  useEffect(() => {
    if (isDue) start();
  }, [searchKey, isDue]);

  useReturnToForeground(() => {
    const now = read();
    const isShown = !!now.first || now.rows.length > 0;
    if (reloadsOnFocus && isDue && isShown && !now.asked) send(askQuietly(now, rules));
  });

  const loadMore = (hasScrolled?: boolean) => {
    if (askedSearch.current !== searchKey) return;
    const now = read();
    // After removals, later rows have moved up into pages already loaded, so the next request goes back by as much.
    const kept = now.rows.length / latest.current.rows.length;
    send(askNext(kept < 1 ? { ...now, pg: Math.floor(now.pg * kept) } : now, hasScrolled));
  };
  const goOn = useEffectEvent(() => loadMore());
  useEffect(() => {
    if (isEmptied && isDue) goOn();
  }, [isEmptied, isDue]);

  const takeCached = useEffectEvent(() => {
    const { first, asked } = latest.current;
    if (!home && cached && first && cached !== first && asked?.pg !== 1) {
      keep(refreshFirst(latest.current, cached, rules));
    }
  });
  useEffect(() => takeCached(), [cached]);

  const leave = useEffectEvent(() => {
    latest.current = nothingLoaded;
    firstRequest.current?.unsubscribe();
  });
  useEffect(() => () => leave(), []);

  const { first, asked, failedPg, awaitsScroll } = paging;
  return {
    rows,
    keyExtractor: (row: RowOf<Page>, index: number) => getKey(row, rules) ?? `place-${index}`,
    /** The newest replies: to page 1, and to any page. */
    first,
    latest: paging.latest,
    isLoading: (!first || isEmptied) && !rows.length && failedPg === undefined,
    isSearching: asked?.why === 'search',
    isRefreshing: asked?.why === 'refresh',
    isLoadingMore: asked?.why === 'more',
    hasFailed: failedPg !== undefined && !awaitsScroll,
    awaitsScroll,
    /** For pull to refresh; shows its spinner. */
    refresh: () => send(askFirst(read(), 'refresh')),
    /** Reloads as for a new search: the list scrolls to its first row. */
    startOver: () => send(askFirst(read(), 'search')),
    /** Reloads all loaded pages in place, without a spinner. */
    reloadLoadedPages: () => send(askAll(read())),
    retry: () => send(askAgain(read(), rules)),
    /** Not for rows that are stored in a `home`. */
    changeRow: (key: Id, change: Partial<RowOf<Page>>) => keep(changeRow(latest.current, key, change, rules)),
    /** Call it at the end of the list, with `hasScrolled` if a person has just scrolled there. */
    loadMore,
  };
}

export type PagedListState<Page extends ListPage> = ReturnType<typeof usePagedList<Page, never>>;
