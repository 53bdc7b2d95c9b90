import { api } from '@/api/api';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { type AppState, setLastStateBeforeAppRedirection } from '@/store/appSlice';
import type { AppDispatch } from '@/store/store';

/** What people were paying for: the screen is still waiting, and finishes the purchase itself. */
const waitingSources: unknown[] = ['renew', 'combo', 'promotion', 'accountUpgrade', 'add', 'placeToHomePage'];

/** Follows a link that `isPaymentDeepLink` knows. */
export function handlePaymentDeepLink(dispatch: AppDispatch, navigation: Navigation, app: AppState) {
  dispatch(api.util.invalidateTags(['UserInfo', 'WalletInfo', 'AccountMenu']));
  if (waitingSources.includes(app.data.lastStateBeforeAppRedirection?.screen)) {
    dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
  } else {
    openRoute(navigation, 'AccountTab', { screen: 'AccountScreen', params: { refresh: Date.now() } });
  }
}
