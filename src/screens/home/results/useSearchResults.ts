import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { searchApi } from '@/api/endpoints/search';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { logEvent } from '@/platform/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { type FilterValues, setSavedSearchData, setSearchFilterValues } from '@/store/searchSlice';
import type { AppDispatch } from '@/store/store';
import { getBounds, getFilterParams } from '@/store/filterParams';
import {
  applyReply,
  askBounds,
  askFirstPage,
  askNextPage,
  getView,
  isLoadingMore,
  isRefreshing,
  noResults,
  type SearchRequest,
  type SearchResults,
} from './searchResults';

const BOUNDS_DELAY = 500;

const { getSectionItems } = searchApi.endpoints;

/** Goes back to the gallery, unless the person has moved on to another search meanwhile. */
const leaveMap = (asked: FilterValues | null) => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().search.filterValues !== asked) return;
  dispatch(setSearchFilterValues({ ...asked, viewType: 'gallery', __lastViewType: 'map' }));
};

/** The ads of the current search: asked for whenever it or the language changes, then page by page, or for what a map shows. */
export function useSearchResults() {
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));
  const [results, setResults] = useState(noResults);
  const latest = useRef(noResults);
  const boundsTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lastBounds = useRef('');
  const view = getView(filterValues, results.options);

  const keep = (next: SearchResults) => {
    latest.current = next;
    setResults(next);
  };

  const send = async ([asked, request]: readonly [SearchResults, SearchRequest]) => {
    keep(asked);
    const params = getFilterParams(request.filterValues, request.page, request.bounds);
    const { data, isError } = await dispatch(
      getSectionItems.initiate(params, { subscribe: false, forceRefetch: true }),
    );
    const reply = isError ? undefined : data;
    const next = applyReply(latest.current, request, reply);
    if (next === latest.current) return;

    keep(next);
    if (!reply || request.page > 1) return;
    if (reply.savedSearch) dispatch(setSavedSearchData(reply.savedSearch));
    if (getView(request.filterValues, next.options) !== 'map') return;
    if (!next.options?.zoom) dispatch(leaveMap(request.filterValues));
    else if (!request.bounds) showVisiblePart(request.filterValues);
  };

  /** The first page holds the best of the whole country, so the part that the map rests on is asked for once more. */
  const showVisiblePart = (asked: FilterValues | null) => {
    if (!lastBounds.current || latest.current.pending.some(({ bounds }) => bounds)) return;
    clearTimeout(boundsTimer.current);
    send(askBounds(latest.current, asked, lastBounds.current));
  };

  const search = useEffectEvent(() => {
    // That of the results before, until the reply names its own.
    dispatch(setSavedSearchData(''));
    send(askFirstPage(latest.current, filterValues));
    logEvent('search', { search_term: String(filterValues?.q ?? '') });
  });

  useEffect(() => {
    search();
    return () => clearTimeout(boundsTimer.current);
  }, [filterValues, language]);

  useEffect(
    () => () => {
      // Replies to a screen that has gone say nothing about the next search.
      latest.current = noResults;
    },
    [],
  );

  return {
    ...results,
    filterValues,
    view,
    /** Also between a change of the search and the request for it. */
    isFetching: results.pending.length > 0 || results.lastRequest?.filterValues !== filterValues,
    isLoadingMore: isLoadingMore(results),
    isRefreshing: isRefreshing(results),
    retry: () => send(askFirstPage(latest.current, filterValues)),
    handleRefresh: () => send(askFirstPage(latest.current, filterValues, true)),

    handleLoadMore: () => {
      const asked = askNextPage(latest.current, filterValues);
      if (asked) send(asked);
    },

    resetFilters: () => {
      const { q = '', c } = filterValues ?? {};
      dispatch(setSearchFilterValues({ q, ...(c !== undefined && { c }) }));
    },

    handleRegionChange: (region: MapPoint & Partial<MapRegion>) => {
      const { latitudeDelta, longitudeDelta } = region;
      if (latitudeDelta === undefined || longitudeDelta === undefined) return;
      const bounds = getBounds({ ...region, latitudeDelta, longitudeDelta });
      if (view !== 'map' || bounds === lastBounds.current) return;
      lastBounds.current = bounds;
      clearTimeout(boundsTimer.current);
      boundsTimer.current = setTimeout(() => send(askBounds(latest.current, filterValues, bounds)), BOUNDS_DELAY);
    },
  };
}
