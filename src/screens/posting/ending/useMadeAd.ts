import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import { useMadePurchase } from '@/screens/wallet/paying/useMadePurchase';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { adPurchase, showOutcome } from './sendFinalStage';

/** Shows that an ad was posted, once that is known though nobody answered. */
export function useMadeAd(formId: number) {
  const navigation = useNavigation<Navigation>();

  useMadePurchase(adPurchase(formId), () => {
    closeAllOpenBottomSheets();
    showOutcome(navigation, {});
  });
}
