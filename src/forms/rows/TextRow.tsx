/*
 * Maps a row's description onto a text field. What comes after the spread, such as the label and
 * the length limit, wins over the passed props.
 */
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { getInputMaxLength } from './getInputMaxLength';

type TextRowDescription = {
  label?: string;
  placeholder?: string;
  hint?: string;
  maxlength?: number | string;
};

/**
 * `value` may be anything the form holds: null and undefined become an empty string, a number its
 * digits.
 */
export type TextRowProps = Omit<TextFieldProps, 'value' | 'label' | 'placeholder' | 'hint'> & {
  row: TextRowDescription;
  value: unknown;
  lastRow?: boolean;
};

/** A single-line text field with a floating label. Other props go to the field. */
export const TextRow = ({ row, value, lastRow, ...field }: TextRowProps) => (
  <TextField
    autoCorrect={false}
    {...field}
    label={row.label}
    placeholder={row.placeholder}
    hint={row.hint}
    maxLength={getInputMaxLength(row)}
    value={String(value ?? '')}
    noBorder={field.noBorder ?? lastRow}
  />
);
