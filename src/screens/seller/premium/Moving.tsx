import type { ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { ownLayer } from '@/platform/ownLayer';
import type { MovedStyle } from './MovedStyle';

/** Moves or fades with each frame of a scroll. Looks belong inside: here they would be worked out anew every time. */
export function Moving({ style, children }: { style: MovedStyle; children: ReactNode }) {
  return (
    <Animated.View pointerEvents="box-none" style={[ownLayer, style]}>
      {children}
    </Animated.View>
  );
}
