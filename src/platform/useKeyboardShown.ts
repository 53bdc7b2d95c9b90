import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

/** Calls `act` each time the keyboard has opened and the page has been resized. */
export function useKeyboardShown(act: () => void) {
  const run = useEffectEvent(act);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      clearTimeout(timer);
      timer = setTimeout(() => run(), 100);
    });
    return () => {
      clearTimeout(timer);
      listener.remove();
    };
  }, []);
}
