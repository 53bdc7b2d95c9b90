import { TextField } from '@/ui/fields/TextField';
import type { TextRowProps } from './TextRow';

/** A text of any length, in a field that grows with it. */
export const TextAreaRow = ({ row, value, lastRow, ...field }: TextRowProps) => (
  <TextField
    autoCorrect={false}
    returnKeyType="default"
    submitBehavior="newline"
    {...field}
    multiline
    label={row.label}
    placeholder={row.placeholder}
    hint={row.hint}
    value={String(value ?? '')}
    noBorder={field.noBorder ?? lastRow}
  />
);
