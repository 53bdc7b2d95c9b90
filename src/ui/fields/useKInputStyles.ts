import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import type { Theme } from '../theme/theme';
import { useStyles } from '../theme/useStyles';

export type KInputType = 'primary' | 'number' | 'phone' | 'password' | 'textarea';

type FieldState = {
  type?: KInputType;
  isFocused?: boolean;
  error?: boolean;
  /** The width of the country code in front of a phone number. */
  countryCodeWidth?: number;
  inputStyle?: StyleProp<TextStyle>;
};

/** The look of an input by its state, also for fields that aren't a `KInput`, such as the cells of a code. */
export function useKInputStyles() {
  const styles = useStyles(makeStyles);

  return ({ type, isFocused, error, countryCodeWidth, inputStyle }: FieldState): StyleProp<TextStyle> => [
    styles.base,
    isFocused && type !== 'number' && styles.focused,
    type === 'number' && styles.number,
    countryCodeWidth !== undefined && [styles.phone, { paddingLeft: countryCodeWidth + 24 }],
    error && styles.error,
    inputStyle,
  ];
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    base: {
      minHeight: 56,
      paddingVertical: 14,
      paddingLeft: 16,
      paddingRight: 12,
      margin: 0,
      borderWidth: 1,
      borderColor: colors.controlDefault,
      borderRadius: 8,
      backgroundColor: colors.controlDefault,
      color: colors.text100,
      fontSize: 15,
      fontWeight: '500',
      fontFamily: 'Kelvo-Regular',
      justifyContent: 'center',
      // No outline: the border shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    focused: { borderColor: colors.text100, backgroundColor: colors.bgPrimary },
    number: { paddingLeft: 40, paddingRight: 40, backgroundColor: colors.bgPrimary, textAlign: 'center' },
    phone: { fontFamily: 'Kelvo-Medium' },
    error: { borderWidth: 1.5, borderColor: colors.controlError100, backgroundColor: colors.bgPrimary },
  });
