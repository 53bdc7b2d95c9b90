/*
 * Shows an attribute as a switch and stores 1 or 0 in the form. Values are compared as numbers, so
 * "1" is on too.
 */
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { useAdForm, useFormValue } from '../AdFormContext';
import type { RowProps } from '../RowProps';

export function CheckBoxRow({ attribute: { name, label = '', icon, disabled }, lastRow }: RowProps) {
  const form = useAdForm();
  const value = useFormValue(name);

  return (
    <KSwitchRow
      label={label}
      titleImg={icon}
      value={Number(value) === 1}
      disabled={Number(disabled) === 1}
      lastRow={lastRow}
      onChange={(isOn) => form.setValues({ [name]: isOn ? 1 : 0 })}
    />
  );
}
