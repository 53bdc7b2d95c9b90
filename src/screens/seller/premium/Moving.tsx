import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ownLayer } from '@/platform/ownLayer';
import type { MovedStyle } from './MovedStyle';

type MovingProps = {
  style: MovedStyle;
  /** Lets touches pass through its children, too: in browsers, "box-none" would give the touches back to them. */
  isInert?: boolean;
  /** Fills the remaining height. */
  isFilling?: boolean;
  children: ReactNode;
};

/** Moves or fades while scrolling. Other styles belong inside: here each frame would compute them again. */
export function Moving({ style, isInert, isFilling, children }: MovingProps) {
  return (
    <Animated.View pointerEvents={isInert ? 'none' : 'box-none'} style={[ownLayer, isFilling && styles.filling, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
