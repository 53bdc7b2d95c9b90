/*
 * Draws the form's `subtype` row through ListSectionFilter, passing the other props on.
 */
import { ListSectionFilter } from './ListSectionFilter';
import type { SectionProps, WithMultiSelect } from './rowProps';

export const SubTypeFilter = ({ filters, ...props }: SectionProps & WithMultiSelect) => (
  <ListSectionFilter {...props} row={filters.subtype} />
);
