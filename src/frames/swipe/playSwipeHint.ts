import type { RefObject } from 'react';
import type { SwipeHandle } from './SwipeFrame';

const STEP = 1000;

/** Opens a row for a moment, so that people see the buttons beneath it. Returns a function that cancels this. */
export function playSwipeHint(row: RefObject<SwipeHandle | null>) {
  let timer = setTimeout(() => {
    row.current?.openRight();
    timer = setTimeout(() => row.current?.close(), STEP);
  }, STEP);
  return () => clearTimeout(timer);
}
