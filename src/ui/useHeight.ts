import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/** Phones have `getBoundingClientRect`, too; only React Native's types lack it. */
type MeasuredView = View & { getBoundingClientRect?: () => { height: number } };

/** Reports a view's height before the first paint, so that nothing jumps, and each change while `isWatched`. */
export function useHeight(onHeight: (height: number) => void, isWatched = true) {
  const ref = useRef<MeasuredView>(null);

  const measure = useEffectEvent(() => {
    const height = ref.current?.getBoundingClientRect?.().height;
    if (height) onHeight(height);
  });
  useLayoutEffect(() => {
    if (isWatched) measure();
  }, [isWatched]);

  const report = ({ nativeEvent }: LayoutChangeEvent) => onHeight(nativeEvent.layout.height);
  return { ref, onLayout: isWatched ? report : undefined };
}
