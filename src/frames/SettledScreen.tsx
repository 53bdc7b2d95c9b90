import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SLIDING_TIME } from '@/common/constants';

/** Ignores touches until the screen has slid in: the second of two quick taps was meant for the screen before it. */
export function SettledScreen({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setIsSettled(true), SLIDING_TIME);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isFocused]);

  return (
    <View
      // Otherwise phones would remove and insert the whole screen each time that `pointerEvents` changes.
      collapsable={false}
      pointerEvents={isSettled ? 'auto' : 'none'}
      style={styles.screen}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
