/*
 * Scrolls a sheet further down a moment after an input gets the focus. The target is worked out at
 * the focus from the current position, and a timer holds the scroll back until the delay is over.
 */
import { useEffect, useRef } from 'react';
import { sheetScrollRef, type SheetScroll } from '../sheets/sheetScrollRef';

const defaultConfig = { threshold1: 400, offset1: 500, threshold2: 490, offset2: 300, defaultOffset: 200 };

type InputScrollOptions = {
  scrollViewRef?: { current: SheetScroll | null };
  scrollConfig?: Partial<typeof defaultConfig>;
  scrollDelay?: number;
  enabled?: boolean;
};

/** Keeps an input in a sheet above the keyboard by scrolling: give it `handleFocus` as its `onFocus`. */
export function useBottomSheetInputScroll({
  scrollViewRef = sheetScrollRef,
  scrollConfig,
  scrollDelay = 400,
  enabled = true,
}: InputScrollOptions = {}) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Without this, a scroll could still run after the input is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleFocus = () => {
    const position = scrollViewRef.current?.scrollPosition;
    // Checks the type because 0, the top of the sheet, is a valid position.
    if (!enabled || typeof position !== 'number') return;

    const y = getScrollTarget(position, { ...defaultConfig, ...scrollConfig });
    // A new focus replaces the scroll that still waits.
    clearTimeout(timer.current);
    // By then the keyboard is open.
    timer.current = setTimeout(() => scrollViewRef.current?.scrollTo({ y, animated: true }), scrollDelay);
  };

  return { handleFocus };
}

/**
 * With the defaults, 400 goes to 900, 490 to 790 and 491 to 691.
 */
function getScrollTarget(position: number, config: typeof defaultConfig) {
  if (position <= config.threshold1) return position + config.offset1;
  if (position <= config.threshold2) return position + config.offset2;
  return position + config.defaultOffset;
}
