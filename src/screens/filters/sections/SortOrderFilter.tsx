/*
 * Gives each sort_by row a block with a radio group; the block carries the title, so the group
 * hides its own.
 */
import { FilterRadioGroup } from '../rows/FilterRadioGroup';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import type { SectionProps } from '../rows/rowProps';

export const SortOrderFilter = ({ filters, ...props }: SectionProps) =>
  filters.sort_by?.map((row) => (
    <FilterSectionBlock key={row.name} title={row.title}>
      <FilterRadioGroup {...props} row={row} hideLabel allOption={false} />
    </FilterSectionBlock>
  ));
