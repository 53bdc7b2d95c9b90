import { BackHandler } from 'react-native';

/**
 * Hears the hardware back button until the returned function is called. Who was added last is asked first; a handler
 * that returns true took the press, and nobody else hears of it.
 */
export function addBackListener(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
