import { api } from '@/api/api';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import type { AppDispatch } from '@/store/store';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { isPageWaiting } from './followPayments';

/** Handles the link by which people return from a payment app. */
export function handlePaymentDeepLink(dispatch: AppDispatch, navigation: Navigation) {
  dispatch(api.util.invalidateTags(['UserInfo', 'WalletInfo', 'AccountMenu']));
  if (isPageWaiting()) {
    dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
  } else {
    // Closes the sheet that people paid from, since the balance may be beneath it.
    closeAllOpenBottomSheets();
    openRoute(navigation, 'AccountTab', { screen: 'AccountScreen', params: { refresh: Date.now() } });
  }
}
