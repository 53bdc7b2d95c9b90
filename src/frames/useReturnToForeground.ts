/*
 * Calls back each time the app's state becomes "active", through one listener that stays for the
 * component's lifetime.
 */
import { useEffect, useEffectEvent } from 'react';
import { addAppStateListener } from '@/platform/appState';

export function useReturnToForeground(act: () => void) {
  // The listener is added once, yet has to call the `act` of the latest render: callers check
  // values such as `isFetching` in it, which would otherwise stay as they were at the first
  // render.
  const run = useEffectEvent(act);

  useEffect(
    () =>
      addAppStateListener((state) => {
        if (state === 'active') run();
      }),
    [],
  );
}
