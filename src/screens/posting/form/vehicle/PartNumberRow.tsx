/*
 * Shows a text field for the number and a switch for hiding it, which share one form value: the
 * pair of number and 0 or 1. Each control writes the whole pair and repeats the other's current
 * part, so that typing doesn't reset the switch and switching doesn't clear the text.
 */
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { TextField } from '@/ui/fields/TextField';
import { useAdForm, useFormValue, useIsRefused } from '../AdFormContext';
import type { RowProps } from '../RowProps';

/** The number of a car part, and whether the ad hides it. */
export function PartNumberRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  const { name, label, hint, maxlength, disabled, hideNumberLabel, hideNumberIcon } = attribute;
  const value = useFormValue(name);
  // A value that isn't a pair yet counts as a visible number: "A12" is read as "A12" and 0.
  const [number, isHidden] = Array.isArray(value) ? (value as unknown[]) : [value, 0];

  return (
    <>
      <TextField
        label={label}
        hint={hint}
        value={String(number ?? '')}
        error={useIsRefused(name)}
        editable={Number(disabled) !== 1}
        maxLength={Number(maxlength) || undefined}
        autoCorrect={false}
        onChangeText={(text) => form.setValues({ [name]: [text, isHidden ?? 0] })}
      />
      <KSwitchRow
        label={hideNumberLabel ?? ''}
        titleImg={hideNumberIcon}
        value={Number(isHidden) === 1}
        lastRow={lastRow}
        onChange={(isOn) => form.setValues({ [name]: [number ?? '', isOn ? 1 : 0] })}
      />
    </>
  );
}
