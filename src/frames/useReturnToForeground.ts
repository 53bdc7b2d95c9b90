import { useEffect, useEffectEvent } from 'react';
import { addAppStateListener } from '@/platform/appState';

/** Runs each time the app comes back to the front. */
export function useReturnToForeground(act: () => void) {
  const run = useEffectEvent(act);

  useEffect(
    () =>
      addAppStateListener((state) => {
        if (state === 'active') run();
      }),
    [],
  );
}
