import { StyleSheet } from 'react-native';
import { digitsOf } from '@/common/phoneNumbers';
import { KInput, type KInputProps } from '@/ui/fields/KInput';
import { useBottomSheetInputScroll } from '@/ui/fields/useBottomSheetInputScroll';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import DramSign from '../logos/dram.svg';

type DramTextInputProps = KInputProps & { onSubmitEditing?: () => void };

/** The field for an amount in dram. It keeps digits alone: people also type "250,000". */
export function DramTextInput({
  onChangeText,
  onSubmitEditing,
  isBottomSheetInput = true,
  ...props
}: DramTextInputProps) {
  const { colors } = useAppTheme();
  const { handleFocus } = useBottomSheetInputScroll({ enabled: isBottomSheetInput });

  return (
    <KInput
      onFocus={handleFocus}
      leftComponent={<DramSign width={16} height={16} color={colors.textBrand} />}
      inputStyle={[styles.input, { borderColor: colors.border100, backgroundColor: colors.controlDefault }]}
      {...props}
      onChangeText={(text) => onChangeText?.(digitsOf(text))}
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
