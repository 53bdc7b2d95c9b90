/*
 * Draws the form's `condition` row through ListSectionFilter and passes the other props on.
 */
import { ListSectionFilter } from './ListSectionFilter';
import type { SectionProps, WithMultiSelect } from './rowProps';

export const ConditionFilter = ({ filters, ...props }: SectionProps & WithMultiSelect) => (
  <ListSectionFilter {...props} row={filters.condition} />
);
