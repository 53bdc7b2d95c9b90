import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { readWallet } from '@/screens/wallet/paying/readWallet';
import { useMadePurchase } from '@/screens/wallet/paying/useMadePurchase';
import { findLost } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { postedForms } from '../form/useKeepDraft';
import { adPurchase, readOwnAds, showOutcome } from './postAd';

/**
 * Shows the confirmation if an ad turns out to be posted although the reply got lost. Shows it again if people come back
 * to a page that they have posted from.
 */
export function useMadeAd(formId: number) {
  const navigation = useNavigation<Navigation>();
  const what = adPurchase(formId);

  useWhenFocused(() => {
    // On a slow phone, the back key can close the confirmation before it is drawn.
    if (postedForms.has(formId)) return showOutcome(navigation, formId, {});
    if (!findLost(store.getState().purchases, what)) return;
    readWallet();
    readOwnAds();
  });

  useMadePurchase(what, () => {
    closeAllOpenBottomSheets();
    showOutcome(navigation, formId, {});
  });
}
