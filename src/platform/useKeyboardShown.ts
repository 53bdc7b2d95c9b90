import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

/** Runs each time the keyboard has come up and the page has made room for it. */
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
