/*
 * Renders the head of a card, with label, title and children stacked on one side and the result of
 * `renderRight` on the other. Empty parts are left out.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';
import { KText, type KTextType } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * The window must be wider than this for the larger default title: 1080 itself still gives
 * `display-lg`. A given `titleType` overrides the choice.
 */
const WIDE_WINDOW = 1080;

export type AccountSectionHeaderProps = {
  label?: string;
  labelType?: KTextType;
  /**
   * False hides the title, so a caller can pass the result of a condition directly.
   */
  title?: string | false;
  titleType?: KTextType;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Called during the header's own render, so a hook inside it would count as one of the header's
   * hooks.
   */
  renderRight?: () => ReactNode;
  children?: ReactNode;
};

export function AccountSectionHeader({
  label,
  labelType = 'p-xs',
  title,
  titleType,
  titleStyle,
  renderRight,
  children,
}: AccountSectionHeaderProps) {
  const { colors } = useAppTheme();
  const { width } = useWindowDimensions();

  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        {!!label && (
          <KText type={labelType} style={{ color: colors.text400 }}>
            {label}
          </KText>
        )}
        {!!title && (
          <KText
            accessibilityRole="header"
            type={titleType ?? (width > WIDE_WINDOW ? 'display-xl' : 'display-lg')}
            style={[styles.title, { color: colors.text100 }, titleStyle]}
          >
            {title}
          </KText>
        )}
        {!!children && <View style={styles.children}>{children}</View>}
      </View>
      {renderRight?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  texts: { flex: 1 },
  title: { marginTop: 2 },
  children: { marginTop: 4 },
});
