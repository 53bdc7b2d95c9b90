/*
 * Puts its children in a padded, rounded box on the theme's error colour. The text and buttons
 * inside are up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** For what can't be undone. */
export function WarningBox({ children }: { children: ReactNode }) {
  const { colors } = useAppTheme();
  return <View style={[styles.box, { backgroundColor: colors.controlError200 }]}>{children}</View>;
}

const styles = StyleSheet.create({ box: { gap: 12, borderRadius: 12, paddingHorizontal: 16, paddingVertical: 12 } });
