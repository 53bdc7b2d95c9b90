import type { ComponentType, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettledScreen } from '@/frames/SettledScreen';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** A tab for signed-in people only; others see the prompt in its place. */
export function withProtectedScreen(Tab: ComponentType, prompt: ReactElement) {
  function ProtectedScreenWrapper() {
    return <View style={styles.fill}>{useIsLoggedIn() ? <Tab /> : <SettledScreen>{prompt}</SettledScreen>}</View>;
  }
  return ProtectedScreenWrapper;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
