import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import type { MapMarkerData, ResultSection, SectionItemsReply } from '@/api/endpoints/SectionItemsReply';
import { getMapMarkerKey } from '@/common/getMapMarkerKey';
import type { FilterValues, ViewType } from '@/store/searchSlice';

type Entry = ItemCardData | ResultSection | MapMarkerData;

export type SearchResults = {
  list: Entry[];
  top: ItemCardData[];
  strip?: MenuStripChip[];
  markers: MapMarkerData[];
  /** The page that the list has reached. */
  page: number;
  hasMore: boolean;
  isLoadingMore: boolean;
  isRefreshing: boolean;
  /** Ads that later pages must not repeat, oldest first. */
  seen: ItemCardData['id'][];
  /** The search that was asked for last, and how often it was asked for from the top. */
  asked: { filterValues: FilterValues | null; round: number };
};

export const noResults: SearchResults = {
  list: [],
  top: [],
  markers: [],
  page: 1,
  hasMore: true,
  isLoadingMore: false,
  isRefreshing: false,
  seen: [],
  asked: { filterValues: null, round: 0 },
};

/** One request, remembered until its reply is there. */
export type SearchRequest = { filterValues: FilterValues | null; page: number; bounds?: string; round: number };

const SEEN_LIMIT = 2000;
const SEEN_KEPT = 1000;

const isSection = (entry: Entry | undefined): entry is ResultSection => !!entry && 'data' in entry && 'key' in entry;

/** The view that the search names, else the one that the server suggests. */
export const getView = (filterValues: FilterValues | null, reply?: SectionItemsReply | null): ViewType =>
  filterValues?.viewType || reply?.options?.initialView || 'list';

/** A new search, or the same one from the top: nothing of an earlier one may be added to it any more. */
export function askFirstPage(results: SearchResults, filterValues: FilterValues | null, isRefreshing = false) {
  const asked = { filterValues, round: results.asked.round + 1 };
  const next = { ...results, asked, isRefreshing, isLoadingMore: false, page: 1 };
  const request: SearchRequest = { filterValues, page: 1, round: asked.round };
  return [filterValues?.viewType === 'map' ? { ...next, markers: [] } : next, request] as const;
}

export function askNextPage(results: SearchResults) {
  const { asked, page } = results;
  const request: SearchRequest = { ...asked, page: page + 1 };
  return [{ ...results, page: page + 1, isLoadingMore: true }, request] as const;
}

export const askBounds = ({ asked }: SearchResults, bounds: string): SearchRequest => ({ ...asked, page: 1, bounds });

const isOutdated = ({ asked }: SearchResults, { filterValues, round, page, bounds }: SearchRequest) =>
  filterValues !== asked.filterValues || (round !== asked.round && (page > 1 || bounds === undefined));

function addMarkers(markers: MapMarkerData[], found: MapMarkerData[]) {
  const byKey = new Map(markers.map((marker) => [getMapMarkerKey(marker), marker]));
  for (const marker of found) {
    const key = getMapMarkerKey(marker);
    if (!byKey.has(key)) byKey.set(key, marker);
  }
  return byKey.size === markers.length ? markers : [...byKey.values()];
}

function withoutSeen(list: Entry[], known: SearchResults['seen']) {
  const seen = new Set(known);
  const fresh = <Ad extends { id?: ItemCardData['id'] }>(ads: Ad[]) =>
    ads.filter(({ id }) => id !== undefined && !seen.has(id) && seen.add(id));
  const kept = isSection(list[0])
    ? (list as ResultSection[]).map((section) => ({ ...section, data: fresh(section.data) }))
    : fresh(list as ItemCardData[]);
  const ids = [...seen];
  return { kept, seen: ids.length > SEEN_LIMIT ? ids.slice(-SEEN_KEPT) : ids };
}

/** The results with a reply in them; one that belongs to an earlier search leaves them untouched. */
export function applyReply(
  results: SearchResults,
  request: SearchRequest,
  reply: SectionItemsReply | null | undefined,
): SearchResults {
  if (isOutdated(results, request)) return results;
  const settled = request.bounds ? results : { ...results, isLoadingMore: false, isRefreshing: false };
  if (!reply) return request.page > 1 ? { ...settled, page: request.page - 1 } : settled;

  const list: Entry[] = reply.list ?? [];
  const strip = reply.strip;
  if (request.bounds) {
    return { ...settled, strip: strip ?? results.strip, markers: addMarkers(results.markers, list as MapMarkerData[]) };
  }

  const hasMore = !reply.isLastPage && list.length > 0;
  if (request.page > 1) {
    if (!list.length) return { ...settled, hasMore };
    const { kept, seen } = withoutSeen(list, results.seen);
    return { ...settled, hasMore, strip, seen, list: [...results.list, ...kept] };
  }

  const view = getView(request.filterValues, reply);
  return {
    ...settled,
    hasMore: hasMore && reply.count !== 0,
    list,
    top: reply.top ?? [],
    strip: strip ?? (reply.count === 0 ? results.strip : undefined),
    markers: view === 'map' ? addMarkers([], list as MapMarkerData[]) : results.markers,
    seen: view === 'gallery' ? (list as ItemCardData[]).map(({ id }) => id) : [],
  };
}
