/*
 * Stacks an optional title and description above a bordered box that holds the children. Both
 * texts stand outside the box, and an empty string counts as absent, so it leaves no gap.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextWrapper } from '../text/TextWrapper';
import { themeSection } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';

type SectionBlockProps = { title?: string; description?: string; noPadding?: boolean; children?: ReactNode };

/** The older titled box around rows and fields. */
export function SectionBlock({ title, description, noPadding, children }: SectionBlockProps) {
  // Selects the box's look: `Number(dark)` turns false into entry 0 of `themeSection` and true
  // into entry 1.
  const { dark } = useAppTheme();

  return (
    <View style={styles.section}>
      {!!title && (
        <TextWrapper accessibilityRole="header" color="veryLight" style={styles.title}>
          {title}
        </TextWrapper>
      )}
      {!!description && (
        <TextWrapper color="veryLight" style={styles.description}>
          {description}
        </TextWrapper>
      )}
      <View style={[styles.box, !noPadding && styles.padding, themeSection[Number(dark)]]}>{children}</View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the children off at the rounded corners, which matters with
 * `noPadding`, when they reach the border.
 */
const styles = StyleSheet.create({
  section: { marginHorizontal: 12, marginTop: 8 },
  title: { fontSize: 14, fontWeight: '500', marginHorizontal: 10, marginTop: 12, marginBottom: 6 },
  description: { fontSize: 14, marginHorizontal: 10, marginBottom: 10 },
  box: { borderRadius: 12, borderWidth: 1, overflow: 'hidden' },
  padding: { paddingHorizontal: 16 },
});
