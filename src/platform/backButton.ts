import { BackHandler } from 'react-native';

type Handler = () => boolean;

const onTop = new Set<Handler>();

/**
 * Hears the hardware back button until the returned function is called. Who was added last is asked first, but after what
 * is `isOnTop` of everything; a handler that returns true took the press, and nobody else hears of it.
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
