import { AppState, type AppStateStatus } from 'react-native';

/** Hears when the app leaves the front and comes back to it, until the returned function is called. */
export function addAppStateListener(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const isAppInFront = () => AppState.currentState === 'active';
