/*
 * Draws an icon, a title and children in a row, as either an action or a selectable chip. `type`
 * picks the colours, and being a chip also decides the width: chips size themselves to their
 * content, the others share their row. Selection and the disabled state are layered on top, so the
 * order of the style lists decides which look wins.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { pressedState } from '@/platform/pressedState';
import { KText } from '../text/KText';
import type { Theme } from '../theme/theme';
import { useStyles } from '../theme/useStyles';

type KActionButtonProps = {
  /** "buble" is a chip that can be selected. */
  type?: 'secondary' | 'success' | 'error' | 'buble';
  onPress?: () => void;
  /**
   * Doubles as the accessibility label, so a button with only an icon has no name from here.
   */
  title?: string;
  /**
   * The touchable itself stays enabled and its handler drops the press, so a disabled button still
   * takes the touch.
   */
  isDisabled?: boolean;
  /**
   * Changes the look of chips only; for other types it reaches just the accessibility state.
   */
  isSelected?: boolean;
  /** Of several such chips one is always selected. */
  isRadio?: boolean;
  icon?: ReactNode;
  iconStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /**
   * When false, the title is capped at 90% of the width and gets padding on its right.
   */
  textFullWidth?: boolean;
  /**
   * Replaces the fill of every state, disabled and selected included; only `style` comes after it.
   */
  backgroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
};

/** A small button for rows of actions on cards and menus. */
export function KActionButton({
  type,
  onPress,
  title,
  isDisabled,
  isSelected,
  isRadio,
  icon,
  iconStyle,
  children,
  textFullWidth = true,
  backgroundColor,
  style,
  textStyle,
  numberOfLines,
}: KActionButtonProps) {
  const styles = useStyles(makeStyles);
  const isChip = type === 'buble';

  // Later styles win. A disabled 'success' button loses its green fill to `disabled`, but a chip
  // that is both selected and disabled keeps the selected fill, because `selected` comes later.
  // Its title still turns to the disabled colour, since `disabledTitle` follows `selectedTitle`.
  return (
    <TouchableOpacity
      accessibilityRole={isRadio ? 'radio' : 'button'}
      accessibilityLabel={title}
      aria-disabled={isDisabled}
      {...(isRadio ? { 'aria-checked': !!isSelected } : pressedState(isSelected))}
      hitSlop={10}
      onPress={() => !isDisabled && onPress?.()}
      style={[
        styles.box,
        type && styles[type],
        isDisabled && styles.disabled,
        isChip ? styles.chip : styles.share,
        isChip && isSelected && styles.selected,
        backgroundColor !== undefined && { backgroundColor },
        style,
      ]}
    >
      {icon && <View style={[styles.icon, iconStyle]}>{icon}</View>}
      {!!title && (
        <KText
          type="p-xs"
          numberOfLines={numberOfLines}
          style={[
            styles.title,
            type && styles[`${type}Title`],
            isChip && isSelected && styles.selectedTitle,
            !textFullWidth && styles.narrowTitle,
            isDisabled && styles.disabledTitle,
            textStyle,
          ]}
        >
          {title}
        </KText>
      )}
      {children}
    </TouchableOpacity>
  );
}

/**
 * Each `type` is looked up here twice, as itself and with "Title" added, so a new type needs both
 * entries. `buble` is empty because `chip` holds its box.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      // The row sets the width, and long words need all of it.
      paddingHorizontal: 2,
    },
    secondary: { backgroundColor: colors.controlBrand200 },
    success: { backgroundColor: colors.bgSuccess },
    error: { backgroundColor: colors.controlError200 },
    buble: {},
    share: { flex: 1 },
    disabled: { backgroundColor: colors.controlDefault },
    chip: {
      minWidth: 80,
      maxWidth: '100%',
      minHeight: 38,
      borderRadius: 100,
      paddingVertical: 9,
      paddingHorizontal: 16,
      backgroundColor: colors.controlDefault,
    },
    selected: { backgroundColor: colors.controlBrand200 },
    icon: { marginHorizontal: 8 },
    title: { maxWidth: '100%', textAlign: 'center', color: colors.text100 },
    narrowTitle: { maxWidth: '90%', paddingRight: 10 },
    secondaryTitle: { color: colors.controlBrand100 },
    successTitle: { color: colors.textSuccess },
    errorTitle: { color: colors.textError },
    bubleTitle: { color: colors.text100 },
    selectedTitle: { color: colors.textBrand },
    disabledTitle: { color: colors.textDisabled },
  });
