import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';

export const savedItemsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read, toggle } = rows(build);
    return {
      getToggleSavedAd: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedAd', {
        invalidatesTags: ['Saves'],
      }),
      getToggleSavedUser: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedUser', {
        invalidatesTags: ['Saves'],
      }),
      getToggleSavedSearch: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedSearch', {
        invalidatesTags: ['Saves'],
      }),
      getFavoriteAds: read<ServerReply, { category?: Id; order?: Id }>('User', 'getFavoriteAds', {
        accepts: ['empty'],
      }),
      getFavoriteUsers: read<ServerReply, { user_type?: Id; order?: Id }>('User', 'getFavoriteUsers', {
        accepts: ['empty'],
      }),
      getFavoriteSearches: read<ServerReply, { category?: Id }>('User', 'getFavoriteSearches', { accepts: ['empty'] }),
      resetSavedSearch: act<ServerReply, { id: Id }>('User', 'resetSavedSearch'),
      removeSavedAds: act<ServerReply, object>('User', 'clearSavedAds'),
      removeAllSavedUsers: act<ServerReply, object>('User', 'clearSavedUsers'),
      removeAllSavedSearches: act<ServerReply, object>('User', 'clearSavedSearches'),
      setSavedNoteAd: post<ServerReply, { id: Id; note: string }>('User', 'setSavedAdNote'),
      setUserSavedNote: post<ServerReply, { id: Id; note: string }>('User', 'setSavedUserNote'),
      setSearchSavedNote: post<ServerReply, { id: Id; note: string }>('User', 'setSavedSearchNote'),
    };
  },
});

export const {
  useLazyGetFavoriteAdsQuery,
  useLazyGetFavoriteUsersQuery,
  useLazyGetFavoriteSearchesQuery,
  useSetSavedNoteAdMutation,
  useSetUserSavedNoteMutation,
  useSetSearchSavedNoteMutation,
} = savedItemsApi;

export const useLazyResetSavedSearchQuery = asLazyQuery(savedItemsApi.endpoints.resetSavedSearch.useMutation);
export const useLazyRemoveSavedAdsQuery = asLazyQuery(savedItemsApi.endpoints.removeSavedAds.useMutation);
export const useLazyRemoveAllSavedUsersQuery = asLazyQuery(savedItemsApi.endpoints.removeAllSavedUsers.useMutation);
export const useLazyRemoveAllSavedSearchesQuery = asLazyQuery(
  savedItemsApi.endpoints.removeAllSavedSearches.useMutation,
);
