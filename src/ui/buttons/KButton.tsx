/*
 * Draws the general button: a title, then an icon, then children. `type` selects fill and title
 * colours from `looks`, `size` selects only the title's text type, and the caller's `style` is
 * applied last. That `style` is also read beforehand, because a width set there changes the
 * padding.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { trackEvent, type EventParams } from '@/platform/analytics';
import { KText, type KTextProps, type KTextType } from '../text/KText';
import type { ThemeColors } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';

export type KButtonType =
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'error'
  | 'solid'
  | 'danger'
  | 'highlight'
  /** These two have no look of their own, only the caller's `style` and children. */
  | 'native'
  | 'icon';

export type KButtonSize = 'small' | 'medium' | 'big';

/** Other props go to the `KText` of the title. */
type KButtonProps = Omit<KTextProps, 'type' | 'style' | 'onPress' | 'children'> & {
  onPress: () => void;
  type?: KButtonType;
  title?: string;
  size?: KButtonSize;
  /**
   * Blocks the press, and with it the analytics event.
   */
  isDisabled?: boolean;
  fullWidth?: boolean;
  icon?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  postHogEvent?: string;
  postHogProperties?: EventParams;
};

export function KButton({
  onPress,
  type,
  title,
  size,
  isDisabled,
  fullWidth,
  icon,
  children,
  style,
  postHogEvent,
  postHogProperties,
  accessibilityLabel,
  testID,
  ...titleProps
}: KButtonProps) {
  const { colors } = useAppTheme();
  // A missing type takes the plain look, and the second fallback does the same for a value outside
  // the union.
  const look = looks[type ?? 'plain'] ?? looks.plain;
  // A disabled 'danger' button keeps its red fill and only its title changes. A disabled
  // 'highlight' gains a fill that it lacks when enabled.
  const fill = isDisabled && type !== 'danger' ? 'controlDisabled' : look.fill;
  const hasBox = type !== 'native' && type !== 'icon';
  // Flattening is needed because `style` may be a nested array; with no style the result is
  // undefined, hence the empty object.
  const { flex, width } = StyleSheet.flatten(style) ?? {};
  // With `style={{ flex: 1 }}` this is true and the side padding drops from 40 to 12. Without a
  // set width, the padding of 40 is what makes the button wider than its title.
  const isSized = fullWidth || flex !== undefined || width !== undefined;

  // The event is sent first, so it is recorded before `onPress` can navigate away or throw.
  const press = () => {
    if (postHogEvent) trackEvent(postHogEvent, postHogProperties);
    onPress();
  };

  // A button without a title needs `accessibilityLabel` from the caller, as there is no text to
  // fall back on.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? title}
      testID={testID}
      disabled={isDisabled}
      hitSlop={10}
      onPress={press}
      style={[
        hasBox && styles.box,
        hasBox && isSized && styles.sized,
        hasBox && fill && { backgroundColor: colors[fill] },
        fullWidth && styles.fullWidth,
        style,
      ]}
    >
      {!!title && (
        <KText
          {...titleProps}
          type={titleTypes[size ?? 'other'] ?? titleTypes.other}
          style={[styles.title, { color: colors[isDisabled ? 'textDisabled' : look.title] }]}
        >
          {title}
        </KText>
      )}
      {icon}
      {children}
    </TouchableOpacity>
  );
}

/**
 * 'solid' and 'danger' have equal colours here; they differ only when disabled. Values are names
 * of theme colours, resolved at render, so the table works for each theme.
 */
const looks: Record<KButtonType | 'plain', { fill?: keyof ThemeColors; title: keyof ThemeColors }> = {
  primary: { fill: 'controlBrand100', title: 'textButton' },
  secondary: { fill: 'controlBrand200', title: 'textBrand' },
  tertiary: { fill: 'controlDefault', title: 'text100' },
  error: { fill: 'controlError200', title: 'textError' },
  solid: { fill: 'controlError100', title: 'textButton' },
  danger: { fill: 'controlError100', title: 'textButton' },
  highlight: { title: 'textBrand' },
  native: { title: 'textButton' },
  icon: { title: 'textButton' },
  plain: { title: 'textButton' },
};

/**
 * 'medium' and 'big' give the same text, and leaving the size out gives 'p-md', between those and
 * 'small'.
 */
const titleTypes: Record<KButtonSize | 'other', KTextType> = {
  small: 'p-sm',
  medium: 'p-lg',
  big: 'p-lg',
  other: 'p-md',
};

const styles = StyleSheet.create({
  box: { borderRadius: 12, paddingVertical: 16, paddingHorizontal: 40, justifyContent: 'center' },
  /** The caller sets the width, so the title may use nearly all of it: long words stay whole. */
  sized: { paddingHorizontal: 12 },
  fullWidth: { width: '100%' },
  title: { textAlign: 'center' },
});
