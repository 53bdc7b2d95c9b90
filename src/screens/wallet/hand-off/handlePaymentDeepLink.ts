import { api } from '@/api/api';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { type AppState, setLastStateBeforeAppRedirection } from '@/store/appSlice';
import type { AppDispatch } from '@/store/store';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { hasHandedOff } from './handOff';

/** Handles the link by which people return from a payment app. Returns whether a screen waits for them. */
export function handlePaymentDeepLink(dispatch: AppDispatch, navigation: Navigation, app: AppState) {
  dispatch(api.util.invalidateTags(['UserInfo', 'WalletInfo', 'AccountMenu']));
  const isAwaited = hasHandedOff() && !!app.data.lastStateBeforeAppRedirection?.screen;
  if (isAwaited) {
    dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
  } else {
    // Closes the sheet that people paid from, since the balance may be beneath it.
    closeAllOpenBottomSheets();
    openRoute(navigation, 'AccountTab', { screen: 'AccountScreen', params: { refresh: Date.now() } });
  }
  return isAwaited;
}
