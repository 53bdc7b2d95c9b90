/*
 * Manages saved ads, users and searches: toggles a single entry, loads each list with its filters
 * and order, clears a list and stores notes. The three kinds have their own server methods but
 * share the page type, the choice shapes and the tag options. A toggle invalidates 'Saves', which
 * all three lists provide, so a list on screen loads again; the other changes pass `touches`
 * alone.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/endpointKinds';
import type { Shape } from '@/api/fitToShape';
import type { Id, ServerReply } from '@/api/replies';
import type { OptionData } from './FilterForm';
import { itemCardShape } from './ItemCardData';
import { type SavedAd, type SavedSearch, savedSearchShape, type SavedUser, savedUserShape } from './SavedRows';

/** What a saved list can be narrowed to, or ordered by. */
export type SavedListChoice = { title?: string; data?: OptionData };

/**
 * One page type for the three lists, which differ in `Row`. Every part is optional, so fall back
 * to an empty array where `list` is absent.
 */
export type SavedListPage<Row> = { list?: Row[]; filters?: SavedListChoice[]; order?: SavedListChoice };

/**
 * Leaves out `list`, since each read adds it with its own row shape. For the same reason it makes
 * no difference that `SavedAd` is the row type named here.
 */
const choiceShapes: Omit<Shape<SavedListPage<SavedAd>>, 'list'> = {
  filters: [{ data: 'either' }],
  order: { data: 'either' },
};

/**
 * Saving something makes only replies with these tags outdated. Without `touches`, every tap on a heart would repeat
 * all reads that are loading at that moment.
 */
const saved = { touches: ['AppInit', 'Saves'] } as const;
/**
 * For toggling an ad or a search. Toggling a user takes `following` instead, which adds
 * 'UserInfo'.
 */
const hearts = { ...saved, invalidatesTags: ['Saves'] } as const;
/** A seller's page shows the number of its followers. */
const following = { touches: [...saved.touches, 'UserInfo'], invalidatesTags: ['Saves', 'UserInfo'] } as const;

/**
 * Endpoint names and server methods differ in places: `removeSavedAds` calls 'clearSavedAds' and
 * `setUserSavedNote` calls 'setSavedUserNote'. Go by the second argument when matching a request
 * to the server. The inputs differ as well: users are narrowed by `user_type` and not by
 * `category`, and searches take no `order`.
 */
export const savedItemsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read, toggle } = rows(build);
    return {
      getToggleSavedAd: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedAd', hearts),
      getToggleSavedUser: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedUser', following),
      getToggleSavedSearch: toggle<ServerReply, { id: Id; s?: 0 | 1 }>('User', 'toggleSavedSearch', hearts),
      getFavoriteAds: read<SavedListPage<SavedAd>, { category?: Id; order?: Id }>('User', 'getFavoriteAds', {
        shape: { list: [itemCardShape], ...choiceShapes },
        providesTags: ['Saves'],
      }),
      getFavoriteUsers: read<SavedListPage<SavedUser>, { user_type?: Id; order?: Id }>('User', 'getFavoriteUsers', {
        shape: { list: [savedUserShape], ...choiceShapes },
        providesTags: ['Saves'],
      }),
      getFavoriteSearches: read<SavedListPage<SavedSearch>, { category?: Id }>('User', 'getFavoriteSearches', {
        shape: { list: [savedSearchShape], ...choiceShapes },
        providesTags: ['Saves'],
      }),
      resetSavedSearch: act<ServerReply, { id: Id }>('User', 'resetSavedSearch', saved),
      removeSavedAds: act<ServerReply, object>('User', 'clearSavedAds', saved),
      removeAllSavedUsers: act<ServerReply, object>('User', 'clearSavedUsers', saved),
      removeAllSavedSearches: act<ServerReply, object>('User', 'clearSavedSearches', saved),
      setSavedNoteAd: post<ServerReply, { id: Id; note: string }>('User', 'setSavedAdNote', saved),
      setUserSavedNote: post<ServerReply, { id: Id; note: string }>('User', 'setSavedUserNote', saved),
      setSearchSavedNote: post<ServerReply, { id: Id; note: string }>('User', 'setSavedSearchNote', saved),
    };
  },
});

/**
 * The three toggles have no hook here or below; they are reached through the exported
 * `savedItemsApi`.
 */
export const {
  useLazyGetFavoriteAdsQuery,
  useLazyGetFavoriteUsersQuery,
  useLazyGetFavoriteSearchesQuery,
  useSetSavedNoteAdMutation,
  useSetUserSavedNoteMutation,
  useSetSearchSavedNoteMutation,
} = savedItemsApi;

/**
 * Resetting concerns one saved search and needs its `id`. The three removals below name no entry:
 * their input is typed as a bare `object`, and they call the server's `clear` methods for a whole
 * list.
 */
export const useLazyResetSavedSearchQuery = asLazyQuery(savedItemsApi.endpoints.resetSavedSearch.useMutation);
export const useLazyRemoveSavedAdsQuery = asLazyQuery(savedItemsApi.endpoints.removeSavedAds.useMutation);
export const useLazyRemoveAllSavedUsersQuery = asLazyQuery(savedItemsApi.endpoints.removeAllSavedUsers.useMutation);
export const useLazyRemoveAllSavedSearchesQuery = asLazyQuery(
  savedItemsApi.endpoints.removeAllSavedSearches.useMutation,
);
