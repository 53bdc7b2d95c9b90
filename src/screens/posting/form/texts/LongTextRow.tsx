/*
 * Draws a text area that reads its value from the ad form and writes each change back under the
 * attribute's name.
 */
import { type KeyboardTypeOptions } from 'react-native';
import { TextAreaRow } from '@/forms/rows/TextAreaRow';
import { useAdForm, useFormValue, useIsRefused } from '../AdFormContext';
import type { RowProps } from '../RowProps';

export function LongTextRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  // The keyboard is passed on as the attribute names it; the cast below checks nothing.
  const { name, keyboard, disabled } = attribute;

  return (
    <TextAreaRow
      row={attribute}
      value={useFormValue(name)}
      error={useIsRefused(name)}
      editable={Number(disabled) !== 1}
      keyboardType={keyboard as KeyboardTypeOptions | undefined}
      lastRow={lastRow}
      onChangeText={(text) => form.setValues({ [name]: text })}
    />
  );
}
