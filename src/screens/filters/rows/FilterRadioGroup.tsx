/*
 * Connects a form row to a radio group: it turns the stored value into an index for display, and a
 * picked index back into a value for `setFilterKey`.
 */
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { getDataMap } from '@/common/getDataMap';
import { RadioButtonGroup } from '../chips/RadioButtonGroup';
import type { RowProps } from './rowProps';

type FilterRadioGroupProps = RowProps & { row: FilterFormRow; hideLabel?: boolean; allOption?: boolean };

/** One choice out of a few; `row.default` shows until something is chosen. */
export function FilterRadioGroup({
  row,
  filterValues,
  setFilterKey,
  hideLabel = false,
  allOption = true,
}: FilterRadioGroupProps) {
  const options = getDataMap(row.data);
  // Labels and values come from the same object and so share one order, which lets a single index
  // serve both. A value that isn't found gives -1, and a negative index from the group is stored
  // as null.
  const values = Object.values(options);
  const current = (filterValues[row.name] ?? row.default) as Id;

  return (
    <RadioButtonGroup
      label={hideLabel ? undefined : row.title}
      options={Object.keys(options)}
      selectedOptionIndex={values.indexOf(current)}
      onSelect={(index) => setFilterKey(row.name, index < 0 ? null : values[index])}
      allOption={allOption}
    />
  );
}
