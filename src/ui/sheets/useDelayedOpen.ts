import { useEffect, useRef } from 'react';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

const DELAY = 100;

/**
 * For a sheet that gets new content each time: `open` waits a moment, so that the content is drawn before the sheet
 * moves. Give `sheetRef` to the `KBottomSheet`. `close` also cancels an `open` that is still waiting.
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
