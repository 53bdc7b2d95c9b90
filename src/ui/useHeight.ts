import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/** Phones measure as browsers do; only the types don't know yet. */
type MeasuredView = View & { getBoundingClientRect?: () => { height: number } };

/**
 * For the view whose height others depend on: hands it over before anything is drawn, so that nothing jumps, and at each
 * change while `isWatched`.
 */
export function useHeight(onHeight: (height: number) => void, isWatched = true) {
  const ref = useRef<MeasuredView>(null);

  const measure = useEffectEvent(() => {
    const height = ref.current?.getBoundingClientRect?.().height;
    if (height) onHeight(height);
  });
  useLayoutEffect(() => {
    if (isWatched) measure();
  }, [isWatched]);

  const tell = ({ nativeEvent }: LayoutChangeEvent) => onHeight(nativeEvent.layout.height);
  return { ref, onLayout: isWatched ? tell : undefined };
}
