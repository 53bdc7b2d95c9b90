/*
 * Draws the form's `condition` row as a section, or nothing without it.
 */
import { ListSectionFilter } from '../rows/ListSectionFilter';
import type { SectionProps, WithMultiSelect } from '../rows/rowProps';

export const ConditionFilter = ({ filters, ...props }: SectionProps & WithMultiSelect) => (
  <ListSectionFilter {...props} row={filters.condition} />
);
