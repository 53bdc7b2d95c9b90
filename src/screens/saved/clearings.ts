/*
 * Defines, for each tab, the title, the count and the action used by the "clear all" button. The
 * three saved lists share `clearWith`, which asks the server first and empties the store only
 * after a good reply. The recently viewed ads are cleared in the store alone. The actions use the
 * global store, so they can be called outside a component.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import { reloadQuery } from '@/api/reloadQuery';
import { removeAllRecentAds } from '@/store/recentAdsSlice';
import type { RootState } from '@/store/rootReducer';
import { removeAllSavedAds, removeAllSavedSearches, removeAllSavedUsers } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { getShownAds } from './recentAds';

/**
 * Two endpoints are renamed because the store's actions imported above have the same names.
 */
const {
  getFavoriteAds,
  getFavoriteSearches,
  getFavoriteUsers,
  removeSavedAds,
  removeAllSavedUsers: removeUsers,
  removeAllSavedSearches: removeSearches,
} = savedItemsApi.endpoints;

/**
 * These are also the route names of the tabs, so a new tab needs an entry in both places.
 */
export type SavedTab = 'ads' | 'users' | 'searches' | 'recent_ads';

/**
 * Accepts any query whose reply has a `list`, the one field that `clearWith` reads after a
 * failure.
 */
type List = Parameters<typeof reloadQuery<object, { data?: { list?: unknown[] }; error?: unknown }>>[0];

/** Clears the list on the server, then in the store if that succeeded or the server's list is already empty. */
const clearWith =
  (what: string, request: typeof removeSavedAds, list: List, emptied: () => UnknownAction) => async () => {
    const send = async () => {
      const answer = await store.dispatch(request.initiate({}, { track: false }));
      if (!answer.error) return answer;
      console.error(`Failed to clear saved ${what}:`, answer.error);
      const { data, error } = await store.dispatch(reloadQuery(list, {}));
      // A failed request counts as done only if the reload worked and returned a list of length 0.
      // A reload error or a reply without `list` keeps the first answer with its error, so the
      // rows stay in the store.
      return !error && data?.list?.length === 0 ? { data: {} } : answer;
    };
    const reply = await withLoadingVeil(send);
    if (reply) store.dispatch(emptied());
  };

/** `count`: how many go, also those that a filter hides. */
type Clearing = { title: string; count: (state: RootState) => number; clear: () => void };

/** What "clear all" does in each tab. */
export const clearings: Record<SavedTab, Clearing> = {
  ads: {
    title: 'favorites_ads',
    count: ({ savedItems }) => Object.keys(savedItems.ads).length,
    clear: clearWith('ads', removeSavedAds, getFavoriteAds, removeAllSavedAds),
  },
  users: {
    title: 'favorites_users',
    count: ({ savedItems }) => Object.keys(savedItems.users).length,
    clear: clearWith('users', removeUsers, getFavoriteUsers, removeAllSavedUsers),
  },
  searches: {
    title: 'favorites_searches',
    count: ({ savedItems }) => Object.keys(savedItems.searches).length,
    clear: clearWith('searches', removeSearches, getFavoriteSearches, removeAllSavedSearches),
  },
  recent_ads: {
    title: 'recently_viewed',
    // Counts through `getShownAds`, since `adIds` may hold one ad as a number and as text: 4, "2",
    // 1 and 2 count as 3. With no category given, the empty tree is not read.
    count: ({ recentAds }) => getShownAds(recentAds, {}).length,
    clear: () => store.dispatch(removeAllRecentAds()),
  },
};
