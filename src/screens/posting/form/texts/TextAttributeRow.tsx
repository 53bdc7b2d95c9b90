/*
 * Draws the row for text, number and phone attributes, which differ in keyboard and in how typed
 * text is filtered. The value comes from the ad form and changes go back to it, except for the
 * VIN, which changeVin handles. A unit, if the section has one, is a separate attribute with its
 * own value.
 */
import type { KeyboardTypeOptions } from 'react-native';
import { plainDigits } from '@/common/plainDigits';
import { getInputMaxLength } from '@/forms/rows/getInputMaxLength';
import { TextRow } from '@/forms/rows/TextRow';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { askForTitleAfterTyping } from '../askForTitle';
import type { RowProps } from '../RowProps';
import { changeVin } from '../vehicle/changeVin';
import { fitAmount } from './fitAmount';
import { BesideField, SideChoice } from './SideChoice';

/**
 * A type that isn't listed, such as text, gets undefined and so no keyboard of its own.
 */
const keyboards: Partial<Record<string, KeyboardTypeOptions>> = { number: 'numeric', phone: 'phone-pad' };

/** One line of text, beside the choice of its unit if it has one. */
export function TextAttributeRow({ attribute, section, lastRow }: RowProps) {
  const form = useAdForm();
  const { id, name, type, disabled, uppercase } = attribute;
  const held = useFormValue(name);
  // The form may hold a list under this name; the field shows its first entry, or nothing if the
  // list is empty.
  const value = Array.isArray(held) ? held[0] : held;
  const isRefused = useIsRefused(name);
  const isLocked = useAdFormState(({ filledByVin }) => filledByVin.includes(name));
  // The unit is found by key, not by name: an attribute with the id 12 has its unit under 12_unit.
  const unit = section[`${id}_unit`];

  const change = (text: string) => {
    if (name === 'vin') return changeVin(form, text);
    form.setValues({ [name]: text });
    // Typing in the title itself must not lead to asking for a title.
    if (name !== 'title') askForTitleAfterTyping(form);
  };

  /** In number fields, only the digits count towards the limit, not a unit typed after them. */
  const countsDigits = type === 'number' && {
    row: { ...attribute, maxlength: undefined },
    // With a limit of 5, "15000 km" is kept whole, while "150000" leaves the held value.
    mask: (typed: string) => fitAmount(typed, String(value ?? ''), getInputMaxLength(attribute)),
  };

  // countsDigits is spread after row and mask so that it replaces both; for other types it is
  // false and adds nothing.
  const field = (
    <TextRow
      row={attribute}
      mask={type === 'phone' ? plainDigits : undefined}
      {...countsDigits}
      value={value}
      error={isRefused}
      editable={Number(disabled) !== 1 && !isLocked}
      keyboardType={keyboards[type]}
      autoCapitalize={uppercase ? 'characters' : 'none'}
      lastRow={lastRow || !!unit}
      onChangeText={change}
    />
  );
  return unit ? <BesideField field={field} side={<SideChoice attribute={unit} />} /> : field;
}
