import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { getInputMaxLength } from './getInputMaxLength';

/** What the server says of a row of text. */
type TextRowDescription = {
  label?: string;
  placeholder?: string;
  hint?: string;
  maxlength?: number | string;
};

export type TextRowProps = Omit<TextFieldProps, 'value' | 'label' | 'placeholder' | 'hint'> & {
  row: TextRowDescription;
  value: unknown;
  lastRow?: boolean;
};

/** One line of text under a label that makes way for it. What isn't named here goes to the field. */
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
