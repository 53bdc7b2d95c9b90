/*
 * Lets a user type an amount of dram while its owner gets digits without the decimals. Text passes
 * through `plainDigits` and `readDram` to `onChangeText`, and the owner hands the result back as
 * `value`. The cut-off decimals are held here beside the amount they were typed with, so they can
 * be shown until the field loses focus.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { digitsOf } from '@/common/phoneNumbers';
import { plainDigits } from '@/common/plainDigits';
import { KInput, type KInputProps } from '@/ui/fields/KInput';
import { useBottomSheetInputScroll } from '@/ui/fields/useBottomSheetInputScroll';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import DramSign from '../logos/dram.svg';

type DramTextInputProps = KInputProps & { onSubmitEditing?: () => void };

/** Whole dram as digits. "250,000" are thousands; in "1000.00" the decimals are cut off. */
const readDram = (text: string) => digitsOf(text.replace(/[.,]\d{1,2}\D*$/, ''));

/** The field for an amount in dram; its `value` has only digits. */
export function DramTextInput({
  value = '',
  onChangeText,
  onBlur,
  onSubmitEditing,
  isBottomSheetInput = true,
  ...props
}: DramTextInputProps) {
  const { colors } = useAppTheme();
  const { handleFocus } = useBottomSheetInputScroll({ enabled: isBottomSheetInput });
  const [typed, setTyped] = useState({ amount: '', fraction: '' });

  // With "1000.5" the owner gets "1000" and ".5" is kept, so the field still shows "1000.5";
  // typing on to "1000.500" leaves no decimals, and the amount becomes 1000500.
  const type = (written: string) => {
    const text = plainDigits(written);
    const amount = readDram(text);
    // Typed decimals stay visible, since one more digit may make them thousands.
    const [fraction = ''] = /[.,]\d{0,2}$/.exec(text) ?? [];
    setTyped({ amount, fraction });
    onChangeText?.(amount);
  };

  // Drops the decimals when typing ends, so what stays on show is the `value` the owner holds.
  const leave = () => {
    setTyped({ amount: '', fraction: '' });
    onBlur?.();
  };

  return (
    <KInput
      onFocus={handleFocus}
      leftComponent={<DramSign width={16} height={16} color={colors.textBrand} />}
      inputStyle={[styles.input, { borderColor: colors.border100, backgroundColor: colors.controlDefault }]}
      {...props}
      value={value === typed.amount ? value + typed.fraction : value}
      onChangeText={type}
      onBlur={leave}
      isBottomSheetInput={isBottomSheetInput}
      inputProps={{
        keyboardType: 'number-pad',
        autoCorrect: false,
        autoCapitalize: 'none',
        returnKeyType: 'go',
        onSubmitEditing,
        ...props.inputProps,
      }}
    />
  );
}

const styles = StyleSheet.create({ input: { paddingLeft: 40, fontSize: 16, fontWeight: '500' } });
