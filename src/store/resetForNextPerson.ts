import type { Middleware } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { setAnalyticsUser } from '@/platform/analytics';
import { setAppBadge } from '@/platform/appBadge';
import { setCrashReportsUser } from '@/platform/crashReports';
import { setUnreadMessagesCounter } from './appSlice';
import { setItemDraftData } from './itemSlice';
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
 * The next person on this phone must not see the last one's data: a sign-out (`resetUserData`) also empties what came
 * with the account, and a sign-in as somebody else signs the last person out first. A session that the server ended
 * (`userLogout`) leaves that, since the reply that said so has still to arrive. With either end go what they saved, which
 * shows on ads without a session too, the person's id in reports, the number on the app's icon, the ad that they were
 * writing, and what they had wanted to do before they signed in; what is wanted from then on stands. If the server ended it,
 * the ad waits for the same person: `adDraft.ts` keeps it.
 */
export const resetForNextPerson: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (setUserData.match(action) && isAnotherPerson(getState().user, action.payload)) dispatch(resetUserData());
    const isSignOut = userLogout.match(action) || resetUserData.match(action);
    const isEnd = isSignOut && !!getState().user.userToken;
    const result = next(action);
    if (isSignOut) dispatch(removeAllSavedItems());
    if (isEnd) {
      dispatch(resetTemporaryConfig());
      dispatch(setItemDraftData(null));
      setCrashReportsUser(null);
      setAnalyticsUser(null);
      setAppBadge(0).catch((error) => console.error('The number on the app icon failed:', error));
    }
    if (resetUserData.match(action)) {
      dispatch(resetMyItemsList());
      dispatch(setUnreadMessagesCounter(0));
      dispatch(api.util.resetApiState());
    }
    return result;
  };
