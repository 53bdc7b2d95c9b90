import { useEffect, useRef } from 'react';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

const DELAY = 100;

/**
 * For a sheet that `open` first fills and then shows: the delay lets the new content be drawn before the sheet moves.
 * Give `sheetRef` to the `KBottomSheet`. `close` also drops an opening that is still to come.
 */
export function useDelayedOpen(delay = DELAY) {
  const sheetRef = useRef<KBottomSheetHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  const open = () => {
    const askedAt = performance.now();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (!sheetRef.current) return;
      sheetRef.current.present();
      sheetRef.current.openedAt = askedAt;
    }, delay);
  };

  const close = () => {
    clearTimeout(timer.current);
    sheetRef.current?.dismiss();
  };

  return { sheetRef, open, close };
}
