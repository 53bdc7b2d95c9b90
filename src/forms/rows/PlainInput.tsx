/*
 * Turns the props of a form row into those of a native text input: the value becomes a string, and
 * the row supplies the placeholder and the greatest length. The other rows for text build on it
 * and add their own line and spacing.
 */
import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { getReturnKey, type ReturnKeyTarget } from '@/ui/fields/returnKey';
import { wrongField } from '@/ui/fields/wrongField';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { toStringValue } from '../formValues';
import type { FormRowProps } from './FormRowProps';
import { getInputMaxLength } from './getInputMaxLength';

/**
 * `ref` and `onFocus` reach the native input through the rest props, so a form can focus the
 * field.
 */
export type InputRowProps = FormRowProps & ReturnKeyTarget & { ref?: Ref<TextInput>; onFocus?: () => void };

/**
 * The input's own `value` and `onChange` are left out because the row's versions replace them:
 * `onChange` here receives the new text, not a native event.
 */
type PlainInputProps = Omit<InputRowProps, 'error' | 'lastRow' | 'rowStyle'> &
  Omit<TextInputProps, 'value' | 'onChange'> & { error?: boolean };

/** A line of text without a caption: only the placeholder says what belongs here, and the label to a screen reader. */
export function PlainInput({ row, value, onChange, error, next, onSend, style, ...input }: PlainInputProps) {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const styles = useStyles(makeStyles);

  return (
    <TextInput
      accessibilityLabel={row.label || row.placeholder}
      value={toStringValue(value)}
      onChangeText={onChange}
      placeholder={row.placeholder}
      placeholderTextColor={colors.textDisabled}
      maxLength={getInputMaxLength(row)}
      autoCorrect={false}
      keyboardAppearance={dark ? 'dark' : 'light'}
      {...getReturnKey({ next, onSend })}
      {...(error && wrongField(t('needs_correcting')))}
      {...input}
      style={[styles.input, style]}
    />
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    input: {
      fontFamily: 'Kelvo-Regular',
      fontSize: 16,
      fontWeight: '500',
      letterSpacing: -0.32,
      color: colors.text100,
      paddingVertical: 20,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
