import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ownLayer } from '@/platform/ownLayer';
import type { MovedStyle } from './MovedStyle';

type MovingProps = {
  style: MovedStyle;
  /** Lets touches through, as what lies around it does: in a browser, "box-none" would give them back to its children. */
  isInert?: boolean;
  /** Takes all the height that is left. */
  isFilling?: boolean;
  children: ReactNode;
};

/** Moves or fades with each frame of a scroll. Looks belong inside: here they would be worked out anew every time. */
export function Moving({ style, isInert, isFilling, children }: MovingProps) {
  return (
    <Animated.View pointerEvents={isInert ? 'none' : 'box-none'} style={[ownLayer, isFilling && styles.filling, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
