/*
 * Draws the form's `carreg` row through ListSectionFilter and passes the other props on.
 */
import { ListSectionFilter } from './ListSectionFilter';
import type { SectionProps, WithMultiSelect } from './rowProps';

export const CarRegistrationFilter = ({ filters, ...props }: SectionProps & WithMultiSelect) => (
  <ListSectionFilter {...props} row={filters.carreg} />
);
