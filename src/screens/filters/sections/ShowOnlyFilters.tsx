/*
 * Draws the rows of the form's show_only list, each as a switch or a radio group depending on its
 * type. Rows of another type are left out, and without the list the FilterRow stays empty.
 */
import { FILTER_TYPES } from '@/api/endpoints/FilterForm';
import { FilterRadioGroup } from '../rows/FilterRadioGroup';
import { FilterRow } from '../rows/FilterRow';
import { FilterSwitch } from '../rows/FilterSwitch';
import type { SectionProps } from '../rows/rowProps';

export function ShowOnlyFilters({ filters, ...props }: SectionProps) {
  return (
    <FilterRow gap={20}>
      {filters.show_only?.map((row) => {
        if (row.type === FILTER_TYPES.CHECKBOX) return <FilterSwitch {...props} key={row.name} row={row} />;
        if (row.type === FILTER_TYPES.RADIOGROUP) return <FilterRadioGroup {...props} key={row.name} row={row} />;
        return null;
      })}
    </FilterRow>
  );
}
