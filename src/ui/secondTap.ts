import { useSyncExternalStore } from 'react';
import { SECOND_TAP } from '@/common/constants';

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

const set = (next?: typeof timer) => {
  timer = next;
  watchers.forEach((notify) => notify());
};

const watch = (notify: () => void) => {
  watchers.add(notify);
  return () => watchers.delete(notify);
};

/** Call it when a press replaces what is under the finger: a second tap within `SECOND_TAP` then does nothing. */
export function ignoreSecondTap() {
  clearTimeout(timer);
  set(setTimeout(set, SECOND_TAP));
}

export const useIsSecondTapIgnored = () => useSyncExternalStore(watch, () => timer !== undefined);
