import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useWhenFocused } from './useWhenFocused';

/**
 * For what follows a request on its screen, such as thanks, the next step, or going back. Returns a function that runs
 * it at once if the screen is in front. A link or notification may have covered the screen meanwhile: then it runs when
 * people are back. It never runs if they have closed the screen.
 */
export function useEnding() {
  const navigation = useNavigation();
  const waiting = useRef<() => void>(undefined);

  useWhenFocused(() => {
    waiting.current?.();
    waiting.current = undefined;
  });

  return (end: () => void) => {
    if (navigation.isFocused()) end();
    else waiting.current = end;
  };
}

export type End = ReturnType<typeof useEnding>;
