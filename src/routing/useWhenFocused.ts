import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs each time the screen comes to the front; what it returns runs when the screen leaves it. */
export function useWhenFocused(effect: () => void | (() => void)) {
  const isFocused = useIsFocused();
  const run = useEffectEvent(effect);

  useEffect(() => (isFocused ? run() : undefined), [isFocused]);
}
