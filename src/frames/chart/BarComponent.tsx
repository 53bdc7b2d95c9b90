/*
 * Draws a bar that grows from nothing when it is mounted. `rise` goes from 0 to 1 once and scales
 * the height, so a `barHeight` that changes afterwards shows at once.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const RISE = 300;

/** One bar of a chart. All start to rise together, and finish at slightly different times. */
export function BarComponent({ width, barHeight }: { width: number; barHeight: number }) {
  const { colors } = useAppTheme();
  const rise = useSharedValue(0);

  useEffect(() => {
    // Takes from 300 to 399 ms.
    rise.set(withTiming(1, { duration: RISE + Math.floor(Math.random() * 100) }));
  }, [rise]);

  // A height of 0 still ends as a line of 1. Halfway, a bar of 80 stands at 40.
  const rising = useAnimatedStyle(() => ({ height: Math.max(1, barHeight) * rise.get() }));

  return <Animated.View style={[styles.bar, { width, backgroundColor: colors.controlBrand100 }, rising]} />;
}

const styles = StyleSheet.create({ bar: { borderRadius: 2 } });
