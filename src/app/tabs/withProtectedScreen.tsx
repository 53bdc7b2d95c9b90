import type { ComponentType, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** A tab that only signed-in people have; the others get the prompt in its place. */
export function withProtectedScreen(Tab: ComponentType, prompt: ReactElement) {
  function ProtectedScreenWrapper() {
    return <View style={styles.fill}>{useIsLoggedIn() ? <Tab /> : prompt}</View>;
  }
  return ProtectedScreenWrapper;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
