import { KDropdown } from '@/ui/fields/KDropdown';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type PickerFieldProps = {
  /** The heading above the field, for screen readers. */
  name?: string;
  text: string;
  isChosen: boolean;
  onPress: () => void;
};

/** A field that opens a sheet to choose in; muted until something is chosen. */
export function PickerField({ name, text, isChosen, onPress }: PickerFieldProps) {
  const { colors } = useAppTheme();

  return (
    <KDropdown
      isDisabled
      options={[]}
      accessibilityLabel={name}
      displayText={text}
      onDropdownPress={onPress}
      style={{ backgroundColor: colors.bgSecondary }}
      textStyle={{ color: isChosen ? colors.text100 : colors.text400 }}
    />
  );
}
