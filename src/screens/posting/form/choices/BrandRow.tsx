/*
 * Shows the brand as a dropdown that hands its choice to `chooseBrand`, because the models depend
 * on the brand.
 */
import { useAdForm } from '../AdFormContext';
import type { RowProps } from '../RowProps';
import { chooseBrand } from './chooseBrand';
import { DropdownRow } from './DropdownRow';

export function BrandRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  return <DropdownRow attribute={attribute} lastRow={lastRow} onChoose={(id) => chooseBrand(form, attribute, id)} />;
}
