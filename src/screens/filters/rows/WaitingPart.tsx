import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Rows of a form that is about to be replaced: still visible, but disabled. */
export const WaitingPart = ({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) => (
  <View
    accessibilityElementsHidden={isWaiting}
    importantForAccessibility={isWaiting ? 'no-hide-descendants' : 'auto'}
    style={isWaiting && styles.waiting}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ waiting: { opacity: 0.5, pointerEvents: 'none' } });
