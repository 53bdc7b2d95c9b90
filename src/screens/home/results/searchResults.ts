import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import type {
  MapMarkerData,
  ResultSection,
  SectionItemsOptions,
  SectionItemsReply,
} from '@/api/endpoints/SectionItemsReply';
import { getMapMarkerKey } from '@/common/getMapMarkerKey';
import type { FilterValues, ViewType } from '@/store/searchSlice';

type ResultEntry = ItemCardData | ResultSection | MapMarkerData;

export type SearchRequest = {
  filterValues: FilterValues | null;
  page: number;
  /** The part of the map to load. */
  bounds?: string;
  isRefresh?: boolean;
};

export type SearchResults = {
  list: ResultEntry[];
  top: ItemCardData[];
  strip?: MenuStripChip[];
  markers: MapMarkerData[];
  /** Undefined until the first reply. */
  options?: SectionItemsOptions;
  /** The server refused the search or found nothing for it. */
  isEmpty: boolean;
  hasFailed: boolean;
  /** The page that the list has reached. */
  page: number;
  hasMore: boolean;
  /** Ads that later pages must not repeat, oldest first. */
  seen: ItemCardData['id'][];
  /** The requests whose replies still count. */
  pending: SearchRequest[];
  lastRequest?: SearchRequest;
};

export const noResults: SearchResults = {
  list: [],
  top: [],
  markers: [],
  isEmpty: false,
  hasFailed: false,
  page: 1,
  hasMore: true,
  seen: [],
  pending: [],
};

const SEEN_LIMIT = 2000;
const SEEN_KEPT = 1000;

export const isSection = (entry: ResultEntry | undefined): entry is ResultSection =>
  !!entry && 'data' in entry && 'key' in entry;

/** The view that the search names, otherwise the one that the server suggests. */
export function getView(filterValues: FilterValues | null, options?: SectionItemsOptions): ViewType {
  const view = filterValues?.viewType || options?.initialView;
  return view === 'gallery' || view === 'map' ? view : 'list';
}

export const isLoadingMore = ({ pending }: SearchResults) => pending.some(({ page }) => page > 1);
export const isRefreshing = ({ pending }: SearchResults) => pending.some(({ isRefresh }) => isRefresh);

type Asked = readonly [results: SearchResults, request: SearchRequest];

const ask = (results: SearchResults, request: SearchRequest): Asked => [
  { ...results, hasFailed: false, pending: [...results.pending, request], lastRequest: request },
  request,
];

/**
 * Asks for the first page of a new search or a refresh. Replies to earlier requests are ignored from then on, except
 * those for parts of the same search's map.
 */
export function askFirstPage(results: SearchResults, filterValues: FilterValues | null, isRefresh = false): Asked {
  const pending = results.pending.filter((request) => request.bounds && request.filterValues === filterValues);
  const markers = filterValues?.viewType === 'map' ? [] : results.markers;
  return ask({ ...results, pending, markers, page: 1 }, { filterValues, page: 1, isRefresh });
}

export const askNextPage = (results: SearchResults, filterValues: FilterValues | null) =>
  results.hasMore && !results.pending.length ? ask(results, { filterValues, page: results.page + 1 }) : undefined;

export const askBounds = (results: SearchResults, filterValues: FilterValues | null, bounds: string) =>
  ask(results, { filterValues, page: 1, bounds });

/** A marker without coordinates would crash the map. */
const hasPlace = ({ latitude, longitude }: MapMarkerData) => !!Number(latitude) && !!Number(longitude);

function addMarkers(markers: MapMarkerData[], found: MapMarkerData[]) {
  const byKey = new Map(markers.map((marker) => [getMapMarkerKey(marker), marker]));
  for (const marker of found.filter(hasPlace)) {
    const key = getMapMarkerKey(marker);
    if (!byKey.has(key)) byKey.set(key, marker);
  }
  return byKey.size === markers.length ? markers : [...byKey.values()];
}

function withoutSeen(list: ResultEntry[], known: SearchResults['seen']) {
  const seen = new Set(known);
  const fresh = (ads: ItemCardData[]) => ads.filter(({ id }) => !seen.has(id) && seen.add(id));
  const kept = isSection(list[0])
    ? (list as ResultSection[]).map((section) => ({ ...section, data: fresh(section.data) }))
    : fresh(list as ItemCardData[]);
  const ids = [...seen];
  return { kept, seen: ids.length > SEEN_LIMIT ? ids.slice(-SEEN_KEPT) : ids };
}

/** `reply` is null if it was empty, undefined if the request failed. Outdated requests change nothing. */
export function applyReply(
  results: SearchResults,
  request: SearchRequest,
  reply: SectionItemsReply | null | undefined,
): SearchResults {
  if (!results.pending.includes(request)) return results;
  const settled = { ...results, pending: results.pending.filter((other) => other !== request) };
  const isFirstPage = request.page === 1 && !request.bounds;
  if (!reply) return { ...settled, hasFailed: reply === undefined || isFirstPage };

  const list: ResultEntry[] = reply.list ?? [];
  if (request.bounds) {
    return {
      ...settled,
      options: reply.options ?? results.options,
      strip: reply.strip ?? results.strip,
      markers: addMarkers(results.markers, list as MapMarkerData[]),
    };
  }

  const hasMore = !reply.isLastPage && list.length > 0;
  if (request.page > 1) {
    if (!list.length) return { ...settled, hasMore };
    const { kept, seen } = withoutSeen(list, results.seen);
    return {
      ...settled,
      options: reply.options ?? results.options,
      strip: reply.strip,
      page: request.page,
      hasMore,
      seen,
      list: [...results.list, ...kept],
    };
  }

  const view = getView(request.filterValues, reply.options);
  return {
    ...settled,
    options: reply.options ?? {},
    isEmpty: !list.length || !!reply.error_msg,
    page: 1,
    hasMore: hasMore && reply.count !== 0,
    list,
    top: reply.top ?? [],
    strip: reply.strip ?? (reply.count === 0 ? results.strip : undefined),
    markers: view === 'map' ? addMarkers([], list as MapMarkerData[]) : results.markers,
    seen: view === 'gallery' ? (list as ItemCardData[]).map(({ id }) => id) : [],
  };
}
