import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { readWallet } from '@/screens/wallet/paying/readWallet';
import { useMadePurchase } from '@/screens/wallet/paying/useMadePurchase';
import { findLost } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { adPurchase, readOwnAds, showOutcome } from './postAd';

/** If an ad turns out to be posted although the reply got lost, shows the confirmation. */
export function useMadeAd(formId: number) {
  const navigation = useNavigation<Navigation>();
  const what = adPurchase(formId);

  useWhenFocused(() => {
    if (!findLost(store.getState().purchases, what)) return;
    readWallet();
    readOwnAds();
  });

  useMadePurchase(what, () => {
    closeAllOpenBottomSheets();
    showOutcome(navigation, formId, {});
  });
}
