/*
 * Puts one list filter into a section block of its own, and draws nothing, not even the block,
 * without a row.
 */
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import { FilterSectionBlock } from './FilterSectionBlock';
import { ListFilter } from './ListFilter';
import type { RowProps, WithMultiSelect } from './rowProps';

export const ListSectionFilter = ({ row, ...props }: RowProps & WithMultiSelect & { row?: FilterFormRow }) =>
  row ? (
    <FilterSectionBlock>
      <ListFilter {...props} item={row} />
    </FilterSectionBlock>
  ) : null;
