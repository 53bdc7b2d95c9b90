import type { AppStateStatus } from 'react-native';

const listeners = new Set<(state: AppStateStatus) => void>();
let isPaymentWindowOpen = false;

export const isAppInFront = () => !isPaymentWindowOpen && document.visibilityState === 'visible';

const tell = () => listeners.forEach((listener) => listener(isAppInFront() ? 'active' : 'background'));

export function addAppStateListener(listener: (state: AppStateStatus) => void) {
  if (!listeners.size) document.addEventListener('visibilitychange', tell);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) document.removeEventListener('visibilitychange', tell);
  };
}

/** While the payment window is open, this one is still visible, but the app counts as in the background. */
export function setPaymentWindowOpen(is: boolean) {
  isPaymentWindowOpen = is;
  tell();
}
