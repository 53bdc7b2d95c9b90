import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { invalidateHomepage } from '@/store/invalidate';
import { isMade, purchaseEnded } from '@/store/purchasesSlice';
import { store } from '@/store/store';

/**
 * Continues after a purchase that was made although its reply got lost: at once if its screen is in front, otherwise
 * when people return to it. Returns whether it still has to continue.
 */
export function useMadePurchase(what: string, goOn: () => void) {
  const isFocused = useIsFocused();
  const isDue = useAppSelector(({ purchases }) => isMade(purchases, what));

  const go = useEffectEvent(() => {
    // Another screen with the same offer may have continued already.
    if (!isMade(store.getState().purchases, what)) return;
    store.dispatch(purchaseEnded(what));
    // A successful reply would have done this, too.
    invalidateHomepage();
    goOn();
  });
  useEffect(() => {
    if (isFocused && isDue) go();
  }, [isFocused, isDue]);

  return isDue;
}
