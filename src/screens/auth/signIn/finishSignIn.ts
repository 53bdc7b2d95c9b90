import { itemApi } from '@/api/endpoints/item';
import { reloadAddressee } from '@/api/reloadAddressee';
import { reloadQuery } from '@/api/reloadQuery';
import type { SavedAd } from '@/api/endpoints/SavedRows';
import { navigateAfterLogin } from '@/routing/navigateAfterLogin';
import { navigateBackToOriginalRoute } from '@/routing/navigateBackToOriginalRoute';
import { type Navigation, replaceRoute } from '@/routing/openRoute';
import { setSaved } from '@/screens/ad/cards/toggleSaved';
import { invalidateAppInit, invalidateUserDataAndAppInit } from '@/store/invalidate';
import { store } from '@/store/store';
import { clearAwaitingSavedItem, clearRedirectAfterLogin, type LoginRedirect } from '@/store/temporaryConfigSlice';
import { isOneself, setUserData, type UserState } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { registerForPush } from './registerForPush';
import type { OriginalRoute } from '../routes';

type SignIn = {
  /** The user's data from the server, with the session's token. */
  session: Partial<UserState>;
  /** What to reload: the current user and `getAppInit`, or only the latter. */
  refresh: 'userDataAndAppInit' | 'appInit';
  asksForPush?: boolean;
  /** The screen to return to. */
  originalRoute?: OriginalRoute;
  /** `toRedirect` is for the login sheet: people stay on the screen beneath, unless there is a redirect. */
  returns?: 'fully' | 'withoutAwaitingAd' | 'toRedirect';
};

/** Ends every sign-in: stores the session, reloads, registers for push messages, and leads people back. */
export async function finishSignIn(
  navigation: Navigation,
  { session, refresh, asksForPush = true, originalRoute, returns = 'fully' }: SignIn,
) {
  store.dispatch(setUserData(session));
  if (refresh === 'appInit') invalidateAppInit();
  else invalidateUserDataAndAppInit();
  if (asksForPush) registerForPush();

  // Back also works under the veil: people who have left the sign-in stay where they are.
  const hasLeft = () => !navigation.isFocused();
  const goBack = () => {
    if (returns !== 'toRedirect' && !hasLeft()) navigateBackToOriginalRoute(navigation, { originalRoute });
  };
  const { awaitingSavedItem, redirectAfterLogin } = store.getState().temporaryConfig;
  if (awaitingSavedItem && returns === 'fully') {
    await withLoadingVeil(() => saveAwaitingAd(awaitingSavedItem));
    store.dispatch(clearAwaitingSavedItem());
    if (hasLeft()) return;
    replaceRoute(navigation.getParent() ?? navigation, 'ItemViewScreen', { item: awaitingSavedItem });
  } else if (redirectAfterLogin) {
    const addressee = await withLoadingVeil(() => reload(redirectAfterLogin));
    store.dispatch(clearRedirectAfterLogin());
    if (hasLeft()) return;
    // People can't write to themselves: signed out, they didn't see that the ad is their own.
    if (isOneself(store.getState().user, addressee?.user?.id)) return goBack();
    // Only messages continue in an existing conversation; a review gets its own screen.
    const isMessage = redirectAfterLogin.screen === 'SendMessageScreen';
    navigateAfterLogin(navigation, redirectAfterLogin, isMessage ? addressee : undefined);
  } else {
    goBack();
  }
}

async function saveAwaitingAd(ad: SavedAd) {
  await store.dispatch(setSaved('ad', ad, true));
  await store.dispatch(reloadQuery(itemApi.endpoints.getItemById, { id: ad.id }));
  return {};
}

/** Reloads the ad or seller: for the signed-in person there may already be a conversation. */
async function reload({ isBusinessUser, userId, refetchItemId }: LoginRedirect) {
  const { data } = await store.dispatch(reloadAddressee(isBusinessUser ? { userId } : { itemId: refetchItemId }));
  return { data };
}
