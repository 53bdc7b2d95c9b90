import { Keyboard } from 'react-native';
import { getDataMap } from '@/common/getDataMap';
import { VerticalOptionRow, type VerticalOptionRowProps } from '@/ui/rows/VerticalOptionRow';
import { optionsBottomSheetRef, type OptionsSheetConfig, type OptionValue } from '@/ui/sheets/sheetRefs';

type Choice = OptionsSheetConfig['selectedValue'];

type ChoiceRowProps = Omit<VerticalOptionRowProps, 'icon' | 'showArrow'> & {
  /** The options in any form that the server gives them. */
  data: unknown;
  value: Choice;
  /** Receives a value, an empty string for none, or in a multiple choice a list. */
  onChange: (choice: OptionValue | OptionValue[]) => void;
  /** Colours or pictures of the options, by value. */
  icons?: Record<string, string>;
  sheet?: Partial<OptionsSheetConfig>;
  /** Opens another picker in place of the options sheet. */
  onPress?: () => void;
};

/** A row that shows what was chosen, and opens the options. `textValue` is for a value that isn't among the options. */
export function ChoiceRow({ data, value, onChange, icons, sheet, onPress, textValue, ...row }: ChoiceRowProps) {
  const options = getDataMap(data);

  const open = () => {
    Keyboard.dismiss();
    if (onPress) return onPress();
    optionsBottomSheetRef.current?.open({
      title: row.label,
      options,
      selectedValue: value,
      onSave: onChange,
      icons,
      // In a multiple choice, a second tap on an option takes it back.
      showReset: !sheet?.multiSelect,
      ...sheet,
    });
  };

  return (
    <VerticalOptionRow
      {...row}
      showArrow
      textValue={textValue ?? getChosenLabels(options, value)}
      icon={icons?.[String(value)]}
      onPress={open}
    />
  );
}

/** If several options share a value, the last one's label shows. Titles of groups begin with "!". */
function getChosenLabels(options: Record<string, OptionValue>, choice: Choice) {
  const labels = Object.entries(options).filter(([label]) => !label.startsWith('!'));
  return [choice]
    .flat()
    .map((value) => labels.findLast(([, option]) => String(option) === String(value ?? ''))?.[0])
    .filter(Boolean)
    .join(', ');
}
