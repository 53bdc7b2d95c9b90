import type { ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { ownLayer } from '@/platform/ownLayer';
import type { MovedStyle } from './MovedStyle';

type MovingProps = {
  style: MovedStyle;
  /** Lets touches through, as what lies around it does: in a browser, "box-none" would give them back to its children. */
  isInert?: boolean;
  children: ReactNode;
};

/** Moves or fades with each frame of a scroll. Looks belong inside: here they would be worked out anew every time. */
export function Moving({ style, isInert, children }: MovingProps) {
  return (
    <Animated.View pointerEvents={isInert ? 'none' : 'box-none'} style={[ownLayer, style]}>
      {children}
    </Animated.View>
  );
}
