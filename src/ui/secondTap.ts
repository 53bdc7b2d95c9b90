import { useSyncExternalStore } from 'react';
import { SECOND_TAP } from '@/common/constants';

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

const set = (next?: typeof timer) => {
  timer = next;
  watchers.forEach((tell) => tell());
};

const watch = (tell: () => void) => {
  watchers.add(tell);
  return () => watchers.delete(tell);
};

/** Call it when a press replaces what is under the finger: a second tap within `SECOND_TAP` then does nothing. */
export function ignoreSecondTap() {
  clearTimeout(timer);
  set(setTimeout(set, SECOND_TAP));
}

export const useIsSecondTapIgnored = () => useSyncExternalStore(watch, () => timer !== undefined);
