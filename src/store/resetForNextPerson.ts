import type { Middleware } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { setAnalyticsUser } from '@/platform/analytics';
import { setAppBadge } from '@/platform/appBadge';
import { setCrashReportsUser } from '@/platform/crashReports';
import { setUnreadMessagesCounter } from './appSlice';
import { getOwnDraft, setItemDraftData } from './itemSlice';
import { resetMyItemsList } from './myItemsListSlice';
import type { RootState } from './rootReducer';
import { removeAllSavedItems } from './savedItemsSlice';
import { resetTemporaryConfig } from './temporaryConfigSlice';
import { getUserId, resetUserData, setUserData, userLogout, type UserState } from './userSlice';

function isAnotherPerson(known: UserState, coming: Partial<UserState>) {
  const [knownId, comingId] = [getUserId(known), getUserId(coming)];
  return knownId !== undefined && comingId !== undefined && String(knownId) !== String(comingId);
}

/**
 * Removes one user's data before another one uses this phone:
 * - `resetUserData` (a sign-out, or a sign-in as somebody else) removes everything that came with the account.
 * - `userLogout` (the server has ended the session) keeps the cache, since the reply that said so is still on its way
 *   to the screen. It also keeps what the same user hasn't sent: an ad, texts and replies.
 *
 * Both remove the saved items, whose hearts show on ads even when signed out.
 */
export const resetForNextPerson: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (setUserData.match(action) && isAnotherPerson(getState().user, action.payload)) dispatch(resetUserData());
    if (userLogout.match(action)) {
      const draft = getOwnDraft(getState());
      // A draft of an earlier version names only the session, which ends here.
      if (draft?.userToken)
        dispatch(setItemDraftData({ ...draft, userToken: undefined, person: getUserId(getState().user) }));
    }
    const isSignOut = userLogout.match(action) || resetUserData.match(action);
    // A sign-in as somebody else resets, too, but must keep the redirect that was set while signed out.
    const isEnd = isSignOut && !!getState().user.userToken;
    const result = next(action);
    if (isSignOut) dispatch(removeAllSavedItems());
    if (isEnd) {
      dispatch(resetTemporaryConfig());
      setCrashReportsUser(null);
      setAnalyticsUser(null);
      setAppBadge(0).catch((error) => console.error('The number on the app icon failed:', error));
    }
    if (resetUserData.match(action)) {
      dispatch(setItemDraftData(null));
      dispatch(resetMyItemsList());
      dispatch(setUnreadMessagesCounter(0));
      dispatch(api.util.resetApiState());
    }
    return result;
  };
