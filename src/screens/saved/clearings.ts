import type { UnknownAction } from '@reduxjs/toolkit';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import { refusalOf } from '@/api/refusalOf';
import { removeAllRecentAds } from '@/store/recentAdsSlice';
import type { RootState } from '@/store/rootReducer';
import { removeAllSavedAds, removeAllSavedSearches, removeAllSavedUsers } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';

const {
  removeSavedAds,
  removeAllSavedUsers: removeUsers,
  removeAllSavedSearches: removeSearches,
} = savedItemsApi.endpoints;

export type SavedTab = 'ads' | 'users' | 'searches' | 'recent_ads';

/** Empties the list on the server, and on this phone only when the server agreed. */
const clearWith = (request: typeof removeSavedAds, emptied: () => UnknownAction) => async () => {
  const reply = await withLoadingVeil(() => store.dispatch(request.initiate({}, { track: false })), {
    errorOf: refusalOf,
  });
  if (reply) store.dispatch(emptied());
};

type Clearing = { title: string; getRows: (state: RootState) => object; clear: () => void };

/** What "clear all" is about under each top tab. */
export const clearings: Record<SavedTab, Clearing> = {
  ads: {
    title: 'favorites_ads',
    getRows: ({ savedItems }) => savedItems.ads,
    clear: clearWith(removeSavedAds, removeAllSavedAds),
  },
  users: {
    title: 'favorites_users',
    getRows: ({ savedItems }) => savedItems.users,
    clear: clearWith(removeUsers, removeAllSavedUsers),
  },
  searches: {
    title: 'favorites_searches',
    getRows: ({ savedItems }) => savedItems.searches,
    clear: clearWith(removeSearches, removeAllSavedSearches),
  },
  recent_ads: {
    title: 'recently_viewed',
    getRows: ({ recentAds }) => recentAds.ads,
    clear: () => store.dispatch(removeAllRecentAds()),
  },
};
