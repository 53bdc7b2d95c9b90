/*
 * Shows the saved sellers and opens a seller's page when a row is pressed. `options` tells
 * `useSavedList` how to read, load and store users and their notes, and `SavedList` draws them
 * through `UserItem`. Unlike the lists of ads and searches, this one filters by `user_type` and
 * not by category.
 */
import { useTranslation } from 'react-i18next';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import { reloadQuery } from '@/api/reloadQuery';
import type { SavedUser } from '@/api/endpoints/SavedRows';
import { EmptyElement } from '@/frames/EmptyElement';
import { useOpenRoute } from '@/routing/openRoute';
import { clearSavedUserChanges, setNoteSavedUser, setSavedUsersFromServer } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { EmptyUsersIcon } from './EmptyUsersIcon';
import { SavedList } from './SavedList';
import { UserItem } from './UserItem';
import { type SavedListOptions, useSavedList } from './useSavedList';

const { getFavoriteUsers, setUserSavedNote } = savedItemsApi.endpoints;

/**
 * Defined once outside the component, so that renders share the same object.
 */
const options: SavedListOptions<SavedUser> = {
  getStoredItems: ({ users, userIds, usersCleared }) => ({ rows: users, ids: userIds, isCleared: usersCleared }),
  storeItems: (users) => setSavedUsersFromServer({ users }),
  filterName: 'user_type',
  ask: (query) => store.dispatch(reloadQuery(getFavoriteUsers, query)),
  storeNote: setNoteSavedUser,
  // The result is not tracked in the store, so a failure can be seen only in the returned promise.
  sendNote: (params) => store.dispatch(setUserSavedNote.initiate({ params }, { track: false })),
  showsNews: true,
};

export function SavedUsersScreen() {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const list = useSavedList(options);
  const { leaveFor } = list;

  // The number is cleared in the store before leaving, so the pill is already gone when the person
  // comes back. A user without news causes no dispatch.
  const showUser = (user: SavedUser) => {
    const { id, num_new: news } = user;
    // Opening the seller's page resets the number of new ads on the server; this resets it in the store.
    if (news) store.dispatch(clearSavedUserChanges({ id }));
    // `user` is the row as it was drawn, so the page receives it with the number from before the
    // reset.
    leaveFor(() => openRoute('UserInfoScreen', { id, user }));
  };

  return (
    <SavedList
      list={list}
      renderRow={(user) => <UserItem item={user} onPress={() => showUser(user)} />}
      empty={
        <EmptyElement
          icon={<EmptyUsersIcon />}
          title={t('empty_saved_users_title')}
          description={t('empty_saved_users_description')}
        />
      }
    />
  );
}
