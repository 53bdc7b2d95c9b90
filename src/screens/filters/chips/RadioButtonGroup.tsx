import { useTranslation } from 'react-i18next';
import { ChipGroup } from './ChipGroup';
import { FilterChip } from './FilterChip';

type RadioButtonGroupProps = {
  label?: string;
  options: string[];
  /** Absent or -1 for "all". */
  selectedOptionIndex?: number;
  onSelect: (index: number) => void;
  allOption?: boolean;
};

/** Chips of which one is on. With `allOption`, "all" comes first, unless the options have their own. */
export function RadioButtonGroup({
  label,
  options,
  selectedOptionIndex: selected = -1,
  onSelect,
  allOption = true,
}: RadioButtonGroupProps) {
  const { t } = useTranslation();
  const ownAll = allOption ? options.indexOf(t('all')) : -1;
  const chips = options.map((option, i) => ({ option, index: i === ownAll ? -1 : i }));
  if (allOption && ownAll < 0) chips.unshift({ option: t('all'), index: -1 });
  const shown = selected === ownAll ? -1 : selected;

  return (
    <ChipGroup label={label}>
      {chips.map(({ option, index }) => (
        <FilterChip key={option} type="radio" label={option} isOn={index === shown} onPress={() => onSelect(index)} />
      ))}
    </ChipGroup>
  );
}
