import { itemApi } from '@/api/endpoints/item';
import { reloadAddressee } from '@/api/reloadAddressee';
import { reloadQuery } from '@/api/reloadQuery';
import { navigateAfterLogin } from '@/routing/navigateAfterLogin';
import { navigateBackToOriginalRoute } from '@/routing/navigateBackToOriginalRoute';
import { type Navigation, replaceRoute } from '@/routing/openRoute';
import { setSaved } from '@/screens/ad/cards/toggleSaved';
import { invalidateUserDataAndAppInit } from '@/store/invalidate';
import { store } from '@/store/store';
import { type AwaitingSavedItem, clearAwaitingSignIn, type LoginRedirect } from '@/store/temporaryConfigSlice';
import { isOneself, setUserData, type UserState } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { registerForPush } from './registerForPush';
import type { OriginalRoute } from '../routes';

type SignIn = {
  /** The user's data from the server, with the session's token. */
  session: Partial<UserState>;
  asksForPush?: boolean;
  /** The screen to return to. */
  originalRoute?: OriginalRoute;
};

/**
 * The last step of every sign-in: stores the session, reloads the user's data, registers for push messages, and leads
 * people back.
 */
export async function finishSignIn(navigation: Navigation, { session, asksForPush = true, originalRoute }: SignIn) {
  const { awaitingSavedItem, redirectAfterLogin } = store.getState().temporaryConfig;
  store.dispatch(clearAwaitingSignIn());
  store.dispatch(setUserData(session));
  if (asksForPush) registerForPush();
  const refreshing = saveAndRefresh(awaitingSavedItem);

  // Back also works while the loading veil shows: people who have left the sign-in stay where they are.
  const hasLeft = () => !navigation.isFocused();
  const goBack = () => {
    if (!hasLeft()) navigateBackToOriginalRoute(navigation, { originalRoute });
  };
  if (awaitingSavedItem?.kind === 'ad') {
    const { item } = awaitingSavedItem;
    await withLoadingVeil(async () => {
      await refreshing;
      await store.dispatch(reloadQuery(itemApi.endpoints.getItemById, { id: item.id }));
      return {};
    });
    if (!hasLeft()) replaceRoute(navigation.getParent() ?? navigation, 'ItemViewScreen', { item });
  } else if (redirectAfterLogin) {
    const addressee = await withLoadingVeil(() => reload(redirectAfterLogin));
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

/** Saves before reloading, as a change during the reload would start it again. */
async function saveAndRefresh(awaiting: AwaitingSavedItem | null) {
  if (awaiting) {
    const { kind, item } = awaiting;
    // People can't follow themselves: signed out, they didn't see that the page is their own.
    const isOwnPage = kind === 'user' && isOneself(store.getState().user, item.id);
    if (!isOwnPage) await store.dispatch(setSaved(kind, item, true));
  }
  invalidateUserDataAndAppInit();
}

/** Reloads the ad or seller: for the signed-in person there may already be a conversation. */
async function reload({ isBusinessUser, userId, refetchItemId }: LoginRedirect) {
  const { data } = await store.dispatch(reloadAddressee(isBusinessUser ? { userId } : { itemId: refetchItemId }));
  return { data };
}
