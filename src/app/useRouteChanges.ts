import { useEffect, useRef } from 'react';
import { navigationRef } from '@/routing/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';

const SETTLING_TIME = 800;

/**
 * Returns the navigation container's `onStateChange`. Some time after each change of the focused route, it closes the
 * sheets that were open at the change, and calls `onSettled`. Does nothing during the first run.
 */
export function useRouteChanges(onSettled?: (routeName: string) => void) {
  const isFirstRun = useAppSelector(({ user }) => !user.nufComplete);
  const previousKey = useRef<string>(undefined);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const pending = timers.current;
    return () => pending.forEach(clearTimeout);
  }, []);

  return () => {
    const previous = previousKey.current;
    const { key, name } = { key: '', name: '', ...navigationRef.getCurrentRoute() };
    previousKey.current = key;
    if (isFirstRun || previous === undefined || previous === key) return;

    const changedAt = performance.now();
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      closeAllOpenBottomSheets(changedAt);
      onSettled?.(name);
    }, SETTLING_TIME);
    timers.current.add(timer);
  };
}
