import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { invalidateHomepage } from '@/store/invalidate';
import { isMade, purchaseEnded } from '@/store/purchasesSlice';
import { store } from '@/store/store';

/**
 * Goes on from a purchase that was made though nobody answered: at once where it is on show, else when people come back
 * to it. Tells whether it is about to.
 */
export function useMadePurchase(what: string, goOn: () => void) {
  const isFocused = useIsFocused();
  const isDue = useAppSelector(({ purchases }) => isMade(purchases, what));

  const go = useEffectEvent(() => {
    // It may be on show twice.
    if (!isMade(store.getState().purchases, what)) return;
    store.dispatch(purchaseEnded(what));
    // As its answer would have done.
    invalidateHomepage();
    goOn();
  });
  useEffect(() => {
    if (isFocused && isDue) go();
  }, [isFocused, isDue]);

  return isDue;
}
