/*
 * Draws a checkbox chip for each option and reports the whole new list of positions, not ids, at
 * each press. `options` and the values of `data` must have the same order, because one position is
 * used for both.
 */
import type { Id } from '@/api/replies';
import { ChipGroup } from './ChipGroup';
import { FilterChip } from './FilterChip';
import { toggleChip } from './toggleChip';

type MultiSelectGroupProps = {
  label?: string;
  options: string[];
  /** The options' values; 0 stands for "all". */
  data: Record<string, Id>;
  selectedOptionsIndex?: number[];
  onSelect: (indexes: number[]) => void;
};

/** Chips of which several may be on. */
export function MultiSelectGroup({
  label,
  options,
  data,
  selectedOptionsIndex: selected = [],
  onSelect,
}: MultiSelectGroupProps) {
  return (
    <ChipGroup label={label}>
      {options.map((option, i) => (
        <FilterChip
          key={option}
          type="checkbox"
          label={option}
          isOn={selected.includes(i)}
          onPress={() => onSelect(toggleChip(selected, i, Object.values(data)))}
        />
      ))}
    </ChipGroup>
  );
}
