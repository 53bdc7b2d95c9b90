/*
 * Animates three dots from one shared value. The parent runs `progress` from 0 to 1 over and over,
 * and each dot derives its height and opacity from it with a fixed delay, so the dots cannot drift
 * apart.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useLoadingAnnouncement } from '@/ui/useLoadingAnnouncement';

const DOTS = [0, 1, 2];
const ROUND = 1100;

/**
 * The large loading animation: a wave that runs through three dots. `hasWords`: a text beside it says what is loading,
 * so nothing is announced to screen readers.
 */
export function KActivityIndicator({ hasWords = false }) {
  const announcement = useLoadingAnnouncement(!hasWords);
  const progress = useSharedValue(0);

  useEffect(() => {
    // -1 repeats without end. Each round starts again at 0, which causes no visible jump because
    // the sine in `Dot` repeats after exactly 1.
    progress.set(withRepeat(withTiming(1, { duration: ROUND, easing: Easing.linear }), -1));
  }, [progress]);

  return (
    <View {...announcement} accessibilityRole="progressbar" style={styles.box}>
      {DOTS.map((place) => (
        <Dot key={place} place={place} progress={progress} />
      ))}
    </View>
  );
}

function Dot({ place, progress }: { place: number; progress: { get: () => number } }) {
  const { colors } = useAppTheme();
  // Each dot lags 0.15 of a round, 165 ms, behind the one before. The first peaks at progress
  // 0.25, opaque and 18 points up, the second at 0.4. The negative half of the sine is cut to 0,
  // so a dot rests for half the round.
  const bounce = useAnimatedStyle(() => {
    const height = Math.max(0, Math.sin(2 * Math.PI * (progress.get() - place * 0.15)));
    return { opacity: 0.35 + 0.65 * height, transform: [{ translateY: -18 * height }] };
  });

  return <Animated.View style={[styles.dot, { backgroundColor: colors.controlBrand100 }, bounce]} />;
}

const styles = StyleSheet.create({
  box: { width: 150, height: 150, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  dot: { width: 16, height: 16, borderRadius: 8 },
});
