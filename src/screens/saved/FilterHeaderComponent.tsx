/*
 * Draws a row with up to two buttons, either of which a caller can replace with a component of its
 * own. A built-in button needs both its label and its handler; if one is missing, that side stays
 * empty. The visible label is shortened, while the accessibility label keeps the full text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SortByIcon } from '@/ui/icons/SortByIcon';
import { CAction } from '@/ui/buttons/CAction';
import { DropDownChevronIcon } from '@/ui/icons/DropDownChevronIcon';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type FilterHeaderComponentProps = {
  leftLabel?: string;
  onLeftPress?: () => void;
  leftIcon?: ReactNode;
  /** Replaces the left button. */
  leftComponent?: ReactNode;
  rightLabel?: string;
  onRightPress?: () => void;
  rightIcon?: ReactNode;
  /**
   * Replaces the right button.
   */
  rightComponent?: ReactNode;
};

/**
 * Counts the characters kept, without the dots: a shortened label is 18 long.
 */
const LONGEST_LABEL = 15;

/**
 * A label of 15 characters stays whole; one of 16 loses its last character and gets three dots.
 */
const shorten = (label: string) => (label.length > LONGEST_LABEL ? `${label.slice(0, LONGEST_LABEL)}...` : label);

/** The row above a saved list: its filter at the left, its order at the right. */
export function FilterHeaderComponent({
  leftLabel,
  onLeftPress,
  leftIcon,
  leftComponent,
  rightLabel,
  onRightPress,
  rightIcon,
  rightComponent,
}: FilterHeaderComponentProps) {
  const styles = useStyles(makeStyles);
  // `numberOfLines` is a second limit, for when the row is too narrow even for the shortened
  // label.
  const renderLabel = (label: string) => (
    <KText type="p-xs" numberOfLines={1} style={styles.label}>
      {shorten(label)}
    </KText>
  );

  // `??` falls back on null and undefined only. A component passed as `false` therefore leaves its
  // side empty, even if a label and handler are given.
  return (
    <View style={styles.row}>
      {leftComponent ??
        (!!leftLabel && onLeftPress && (
          <CAction accessibilityLabel={leftLabel} onPress={onLeftPress} style={[styles.button, styles.left]}>
            {renderLabel(leftLabel)}
            {leftIcon ?? <DropDownChevronIcon width={20} height={20} color={styles.label.color} />}
          </CAction>
        ))}
      {rightComponent ??
        (!!rightLabel && onRightPress && (
          <CAction accessibilityLabel={rightLabel} onPress={onRightPress} style={[styles.button, styles.right]}>
            {rightIcon ?? <SortByIcon width={20} height={20} />}
            {renderLabel(rightLabel)}
          </CAction>
        ))}
    </View>
  );
}

/**
 * `marginLeft: 'auto'` keeps the right button at the right when there is no left one;
 * `space-between` alone would put a single child at the start.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      // Keeps the height while the labels are missing: they may load after the rows.
      minHeight: 44,
      gap: 12,
      paddingHorizontal: 16,
      backgroundColor: colors.bgPrimary,
    },
    button: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, paddingVertical: 12 },
    left: { gap: 5 },
    right: { gap: 6, marginLeft: 'auto' },
    label: { flexShrink: 1, color: colors.text100 },
  });
