import type { AppStateStatus } from 'react-native';

const listeners = new Set<(state: AppStateStatus) => void>();
let isElsewhere = false;

export const isAppInFront = () => !isElsewhere && document.visibilityState === 'visible';

const tell = () => listeners.forEach((listener) => listener(isAppInFront() ? 'active' : 'background'));

export function addAppStateListener(listener: (state: AppStateStatus) => void) {
  if (!listeners.size) document.addEventListener('visibilitychange', tell);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) document.removeEventListener('visibilitychange', tell);
  };
}

/** What plays another app stands in a window beside this one, which then still is in sight. */
export function setElsewhere(is: boolean) {
  isElsewhere = is;
  tell();
}
