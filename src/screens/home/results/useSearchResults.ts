/*
 * Runs the search of one results screen and returns the state and the handlers that the screen
 * draws from. A request starts as a pair: the state that includes it, and the request itself.
 * `send` stores that state, waits for the server, and merges the reply into whatever state is
 * current by then. The effect asks for the first page; the handlers ask for later pages, a refresh
 * or a part of the map. A first reply may also change the search itself, through `change`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { searchApi } from '@/api/endpoints/search';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { logEvent } from '@/platform/analytics';
import { useAppDispatch } from '@/store/hooks';
import type { FilterValues } from '@/store/searchSlice';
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
import { useOwnSearch } from './useOwnSearch';

/**
 * Milliseconds that the map must rest before its visible part is requested: moves at 0 and 300
 * give one request, at 800.
 */
const BOUNDS_DELAY = 500;

const { getSectionItems } = searchApi.endpoints;

/** The ads of a search: loaded when it or the language changes, then page by page or by part of the map. */
export function useSearchResults(routeKey: string, isFocused: boolean) {
  const dispatch = useAppDispatch();
  const { filterValues, language, change } = useOwnSearch(routeKey, isFocused);
  const [results, setResults] = useState(noResults);
  // The same results as the state, but readable at once. Code that runs after an await or a timer
  // would otherwise see the results of an old render.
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
    // `forceRefetch` asks the server even if the same search is cached, and `subscribe: false`
    // leaves no subscription that would have to be released.
    const { data, isError } = await dispatch(
      getSectionItems.initiate(params, { subscribe: false, forceRefetch: true }),
    );
    const reply = isError ? undefined : data;
    const next = applyReply(latest.current, request, reply);
    // The same object back means that the reply wasn't taken up, so it mustn't touch the saved
    // search or the view either.
    if (next === latest.current) return;

    keep(next);
    if (!reply || request.page > 1) return;
    const { filterValues: searched } = request;
    if (reply.savedSearch) change(searched, { savedSearch: reply.savedSearch });
    if (getView(searched, next.options) !== 'map') return;
    // A map without a zoom can't be shown, so the search moves to the gallery and keeps 'map' in
    // `__lastViewType`.
    if (!next.options?.zoom) {
      change(searched, { filterValues: { ...searched, viewType: 'gallery', __lastViewType: 'map' } });
    } else if (!request.bounds) {
      // Skipped for replies that had bounds themselves; each would otherwise ask for the next one
      // without end.
      showVisiblePart(searched);
    }
  };

  /** The first page holds ads from the whole country, so the visible part of the map is loaded too. */
  const showVisiblePart = (asked: FilterValues | null) => {
    // Nothing to ask for until the map has reported a region, or while a request with bounds is
    // still pending. The timer is stopped below because it would ask for the same part again.
    if (!lastBounds.current || latest.current.pending.some(({ bounds }) => bounds)) return;
    clearTimeout(boundsTimer.current);
    send(askBounds(latest.current, asked, lastBounds.current));
  };

  const search = useEffectEvent(() => {
    // The old `savedSearch` belongs to the previous results; the reply brings the new one.
    change(filterValues, { savedSearch: '' });
    send(askFirstPage(latest.current, filterValues));
    logEvent('search', { search_term: String(filterValues?.q ?? '') });
  });

  useEffect(() => {
    search();
    return () => clearTimeout(boundsTimer.current);
  }, [filterValues, language]);

  useEffect(
    () => () => {
      // Ignores replies that come after the screen has closed.
      latest.current = noResults;
    },
    [],
  );

  return {
    ...results,
    filterValues,
    view,
    /** Also true between a change of the search and its request. */
    isFetching: results.pending.length > 0 || results.lastRequest?.filterValues !== filterValues,
    isLoadingMore: isLoadingMore(results),
    isRefreshing: isRefreshing(results),
    retry: () => send(askFirstPage(latest.current, filterValues)),
    handleRefresh: () => send(askFirstPage(latest.current, filterValues, true)),

    handleLoadMore: () => {
      // Reads `latest`, not `results`, so a second call before the next render already knows of
      // the first. Without a next request, nothing is sent.
      const asked = askNextPage(latest.current, filterValues);
      if (asked) send(asked);
    },

    resetFilters: () => {
      // Keeps just the text and the category: { q: 'bike', c: 10, viewType: 'map' } becomes { q:
      // 'bike', c: 10 }. A missing `c` is left out, not set to undefined.
      const { q = '', c } = filterValues ?? {};
      change(filterValues, {
        filterValues: { q, ...(c !== undefined && { c }) },
        searchAutocompleteValue: String(q),
      });
    },

    handleRegionChange: (region: MapPoint & Partial<MapRegion>) => {
      const { latitudeDelta, longitudeDelta } = region;
      if (latitudeDelta === undefined || longitudeDelta === undefined) return;
      const bounds = getBounds({ ...region, latitudeDelta, longitudeDelta });
      if (view !== 'map' || bounds === lastBounds.current) return;
      // Noted before the delay, so that `showVisiblePart` can use it at once and a repeated event
      // for the same region doesn't restart the timer.
      lastBounds.current = bounds;
      clearTimeout(boundsTimer.current);
      boundsTimer.current = setTimeout(() => send(askBounds(latest.current, filterValues, bounds)), BOUNDS_DELAY);
    },
  };
}
