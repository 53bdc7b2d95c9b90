import type { UnknownAction } from '@reduxjs/toolkit';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import type { SavedAd, SavedSearch, SavedUser } from '@/api/endpoints/SavedRows';
import i18n from '@/i18n/i18n';
import { announceUnseen } from '@/platform/announce';
import type { RootState } from '@/store/rootReducer';
import { sameSession } from '@/store/sameSession';
import { toggleSavedAd, toggleSavedSearch, toggleSavedUser } from '@/store/savedItemsSlice';
import type { AppDispatch } from '@/store/store';

export type Saved = { ad: SavedAd; search: SavedSearch; user: SavedUser };
export type SavedKind = keyof Saved;

const { getToggleSavedAd, getToggleSavedSearch, getToggleSavedUser } = savedItemsApi.endpoints;

const kinds: {
  [Kind in SavedKind]: {
    collection: 'ads' | 'searches' | 'users';
    request: typeof getToggleSavedAd;
    toggle: (item: Saved[Kind]) => UnknownAction;
  };
} = {
  ad: { collection: 'ads', request: getToggleSavedAd, toggle: toggleSavedAd },
  search: { collection: 'searches', request: getToggleSavedSearch, toggle: toggleSavedSearch },
  user: { collection: 'users', request: getToggleSavedUser, toggle: toggleSavedUser },
};

export const isSaved = ({ savedItems }: Pick<RootState, 'savedItems'>, kind: SavedKind, id?: number | string) =>
  id !== undefined && id in savedItems[kinds[kind].collection];

/** By kind and id, not by button: several hearts may show the same ad, and lists reuse their rows. */
const underWay = new Set<string>();

/**
 * Saves or removes something on the server, and in the store once the server has agreed. Returns what was done, or
 * undefined if that failed or an earlier request for the same thing is still running.
 */
export const setSaved =
  <Kind extends SavedKind>(kind: Kind, item: Saved[Kind], save: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<'saved' | 'removed' | undefined> => {
    const { request, toggle } = kinds[kind];
    const name = `${kind} ${item.id}`;
    if (underWay.has(name)) return undefined;

    underWay.add(name);
    const isSameSession = sameSession(getState);
    const { data } = await dispatch(request.initiate({ id: item.id, s: save ? 1 : 0 }, { track: false }));
    underWay.delete(name);
    if (data?.ok !== 1 || !isSameSession()) return undefined;

    if (isSaved(getState(), kind, item.id) !== save) dispatch(toggle(item));
    // Only for screen readers; others see the heart change.
    if (save) announceUnseen(i18n.t('added_to_favorites'));
    return save ? 'saved' : 'removed';
  };

export const toggleSaved =
  <Kind extends SavedKind>(kind: Kind, item: Saved[Kind]) =>
  (dispatch: AppDispatch, getState: () => RootState) =>
    dispatch(setSaved(kind, item, !isSaved(getState(), kind, item.id)));
