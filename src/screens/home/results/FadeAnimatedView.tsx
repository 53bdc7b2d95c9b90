/*
 * Keeps a copy of the content in state, so that it can outlive `children` until the fade ends.
 */
import { Children, type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type FadeAnimatedViewProps = {
  visible: boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades its content in and out; while it fades out, the last content stays, even without `children`. */
export function FadeAnimatedView({ visible, duration = 250, style, children }: FadeAnimatedViewProps) {
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const [kept, setKept] = useState<ReactNode>(null);
  // Setting state while rendering is allowed here because the comparison stops it on the next
  // pass.
  if (visible && kept !== children && Children.toArray(children).length) setKept(children);

  useEffect(() => {
    opacity.set(withTiming(visible ? 1 : 0, { duration }));
    if (visible) return;
    // Timed to end with the fade; the cleanup cancels it if the view is shown again, or the
    // content would vanish.
    const timer = setTimeout(() => setKept(null), duration);
    return () => clearTimeout(timer);
  }, [visible, duration, opacity]);

  if (!kept) return null;
  // Content that is fading out no longer takes touches.
  return <Animated.View style={[style, fade, { pointerEvents: visible ? 'box-none' : 'none' }]}>{kept}</Animated.View>;
}
