/*
 * Draws a number field whose value lives in the ad form, not in the row: it is read by the
 * attribute's name and written back under the same name.
 */
import { applyNumberMask } from '@/common/phoneNumbers';
import { TextRow } from '@/forms/rows/TextRow';
import { useAdForm, useFormValue, useIsRefused } from '../AdFormContext';
import type { RowProps } from '../RowProps';

const MASK = '88-888-8888-8888-888-888';

/** The number of a piece of land or a building in the state's register. */
export function CadastralRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  // Compared through Number below, so 1 and "1" both lock the field, and a missing value leaves it
  // editable.
  const { name, disabled } = attribute;

  return (
    <TextRow
      row={attribute}
      value={useFormValue(name)}
      error={useIsRefused(name)}
      editable={Number(disabled) !== 1}
      keyboardType="number-pad"
      mask={(typed) => applyNumberMask(MASK, typed)}
      lastRow={lastRow}
      onChangeText={(text) => form.setValues({ [name]: text })}
    />
  );
}
