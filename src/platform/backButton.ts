import { BackHandler } from 'react-native';

type Handler = () => boolean;

const onTop = new Set<Handler>();

/**
 * Calls the handler on each press of the hardware back button, until the returned function is called. Handlers that are
 * `isOnTop` are called first, then the latest; after one that returns true, no other is called.
 */
export function addBackListener(handler: Handler, isOnTop = false) {
  if (isOnTop) onTop.add(handler);
  const press = () => [...onTop].some((top) => top()) || handler();
  const subscription = BackHandler.addEventListener('hardwareBackPress', press);
  return () => {
    onTop.delete(handler);
    subscription.remove();
  };
}
