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
const clearWith = (what: string, request: typeof removeSavedAds, emptied: () => UnknownAction) => async () => {
  const send = async () => {
    const answer = await store.dispatch(request.initiate({}, { track: false }));
    if (answer.error) console.error(`Failed to clear saved ${what}:`, answer.error);
    return answer;
  };
  const reply = await withLoadingVeil(send, { errorOf: refusalOf });
  if (reply) store.dispatch(emptied());
};

type Clearing = { title: string; getRows: (state: RootState) => object; clear: () => void };

/** What "clear all" is about under each top tab. */
export const clearings: Record<SavedTab, Clearing> = {
  ads: {
    title: 'favorites_ads',
    getRows: ({ savedItems }) => savedItems.ads,
    clear: clearWith('ads', removeSavedAds, removeAllSavedAds),
  },
  users: {
    title: 'favorites_users',
    getRows: ({ savedItems }) => savedItems.users,
    clear: clearWith('users', removeUsers, removeAllSavedUsers),
  },
  searches: {
    title: 'favorites_searches',
    getRows: ({ savedItems }) => savedItems.searches,
    clear: clearWith('searches', removeSearches, removeAllSavedSearches),
  },
  recent_ads: {
    title: 'recently_viewed',
    getRows: ({ recentAds }) => recentAds.ads,
    clear: () => store.dispatch(removeAllRecentAds()),
  },
};
