/*
 * Puts chips in a wrapping row under an optional heading. The label also names the outer view for
 * accessibility, and an empty one draws no heading, since React Native allows no bare string
 * inside a View.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Chips that wrap onto as many lines as they need, below their heading. */
export function ChipGroup({ label, children }: { label?: string; children: ReactNode }) {
  const { colors } = useAppTheme();

  return (
    <View accessibilityLabel={label} style={styles.group}>
      {!!label && (
        <KText type="h-sm" style={{ color: colors.text200 }}>
          {label}
        </KText>
      )}
      <View style={styles.chips}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: 10 }, chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
