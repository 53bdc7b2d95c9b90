import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Blinks in the cell that the next digit goes to; the input's own caret can't be seen. */
export function CodeCursor() {
  const { colors } = useAppTheme();
  const opacity = useSharedValue(1);

  useEffect(() => {
    opacity.set(withRepeat(withTiming(0, { duration: 500, easing: Easing.steps(2) }), -1, true));
  }, [opacity]);

  const blink = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.cursor, { backgroundColor: colors.text100 }, blink]} />;
}

const styles = StyleSheet.create({ cursor: { width: 2, height: 22, borderRadius: 1 } });
