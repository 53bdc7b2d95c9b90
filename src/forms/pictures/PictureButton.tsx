/*
 * Draws a row of an optional spinner and a title, and hands a tap to `onPress`. Sighted people see
 * only the title, while a screen reader hears the title and then the label, which tells apart
 * several buttons with the same title on one form.
 */
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '@/ui/Spinner';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

type PictureButtonProps = {
  title: string;
  /** The name of the row: tells screen readers which picture is meant. */
  label?: string;
  /**
   * Adds the spinner before the title and changes nothing else: a tap still calls `onPress`
   * meanwhile.
   */
  isPicking?: boolean;
  onPress: () => void;
  /**
   * Comes after the button's own style, so a value given here wins.
   */
  style?: StyleProp<ViewStyle>;
};

/** The button that adds or changes a logo or cover. */
export function PictureButton({ title, label, isPicking, onPress, style }: PictureButtonProps) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[title, label].filter(Boolean).join(' ')}
      hitSlop={10}
      onPress={onPress}
      style={[styles.button, style]}
    >
      {isPicking && <Spinner size="small" color={colors.textBrand} />}
      <KText type="p-xxs" style={styles.title}>
        {title}
      </KText>
    </TouchableOpacity>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      borderRadius: 25,
      paddingVertical: 8,
      paddingHorizontal: 16,
      backgroundColor: colors.controlFocused,
    },
    title: { color: colors.textBrand },
  });
