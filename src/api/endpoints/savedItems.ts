import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Shape } from '@/api/makeSound';
import type { Id, ServerReply } from '@/api/replies';
import type { OptionData } from './FilterForm';
import { itemCardShape } from './ItemCardData';
import { type SavedAd, type SavedSearch, savedSearchShape, type SavedUser, savedUserShape } from './SavedRows';

/** What a saved list can be narrowed to, or ordered by. */
export type SavedListChoice = { title?: string; data?: OptionData };

export type SavedListPage<Row> = { list?: Row[]; filters?: SavedListChoice[]; order?: SavedListChoice };

const choiceShapes: Omit<Shape<SavedListPage<SavedAd>>, 'list'> = {
  filters: [{ data: 'either' }],
  order: { data: 'either' },
};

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
      getFavoriteAds: read<SavedListPage<SavedAd>, { category?: Id; order?: Id }>('User', 'getFavoriteAds', {
        shape: { list: [itemCardShape], ...choiceShapes },
      }),
      getFavoriteUsers: read<SavedListPage<SavedUser>, { user_type?: Id; order?: Id }>('User', 'getFavoriteUsers', {
        shape: { list: [savedUserShape], ...choiceShapes },
      }),
      getFavoriteSearches: read<SavedListPage<SavedSearch>, { category?: Id }>('User', 'getFavoriteSearches', {
        shape: { list: [savedSearchShape], ...choiceShapes },
      }),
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
