import { useEffect, useRef } from 'react';
import { navigationRef } from '@/routing/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';

const SETTLING_TIME = 800;

/**
 * Follows the focused route. Some time after each change, once the first run is over, the sheets that were open then
 * close and `onSettled` is told the route. Gives the container's handler for changes of state.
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
