import { AppState, type AppStateStatus } from 'react-native';

/** Calls the listener when the app goes to the background or comes back, until the returned function is called. */
export function addAppStateListener(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const isAppInFront = () => AppState.currentState === 'active';
