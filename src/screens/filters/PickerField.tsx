import { KDropdown } from '@/ui/KDropdown';
import { useAppTheme } from '@/ui/useAppTheme';

type PickerFieldProps = { text: string; isChosen: boolean; onPress: () => void };

/** A field that opens a sheet to choose in; muted until something is chosen. */
export function PickerField({ text, isChosen, onPress }: PickerFieldProps) {
  const { colors } = useAppTheme();

  return (
    <KDropdown
      isDisabled
      options={[]}
      displayText={text}
      onDropdownPress={onPress}
      style={{ backgroundColor: colors.bgSecondary }}
      textStyle={{ color: isChosen ? colors.text100 : colors.text400 }}
    />
  );
}
