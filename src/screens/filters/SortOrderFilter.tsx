/*
 * Draws a titled section with a radio group for each `sort_by` row, and nothing if the form has
 * none. The block shows the title, so the group hides its label.
 */
import { FilterRadioGroup } from './FilterRadioGroup';
import { FilterSectionBlock } from './FilterSectionBlock';
import type { SectionProps } from './rowProps';

export const SortOrderFilter = ({ filters, ...props }: SectionProps) =>
  filters.sort_by?.map((row) => (
    <FilterSectionBlock key={row.name} title={row.title}>
      <FilterRadioGroup {...props} row={row} hideLabel allOption={false} />
    </FilterSectionBlock>
  ));
