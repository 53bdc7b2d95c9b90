import type { KeyboardTypeOptions } from 'react-native';
import { TextRow } from '@/forms/rows/TextRow';
import { useAdForm, useFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { askForTitleAfterTyping } from '../askForTitle';
import type { RowProps } from '../RowProps';
import { changeVin } from '../vehicle/changeVin';
import { BesideField, SideChoice } from './SideChoice';

const keyboards: Partial<Record<string, KeyboardTypeOptions>> = { number: 'numeric', phone: 'phone-pad' };

/** One line of text, beside the choice of its unit if it has one. */
export function TextAttributeRow({ attribute, section, lastRow }: RowProps) {
  const form = useAdForm();
  const { id, name, type, disabled, uppercase } = attribute;
  const value = useFormValue(name);
  const isRefused = useIsRefused(name);
  const isLocked = useFormState(({ filledByVin }) => filledByVin.includes(name));
  const unit = section[`${id}_unit`];

  const change = (text: string) => {
    if (name === 'vin') return changeVin(form, text);
    form.setValues({ [name]: text });
    if (name !== 'title') askForTitleAfterTyping(form);
  };

  const field = (
    <TextRow
      row={attribute}
      value={Array.isArray(value) ? value[0] : value}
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
