import i18n from '@/i18n/i18n';
import { serverMessage } from './serverMessage';

type FieldError = string | { label?: string; message?: string };

/** The server's errors, by field name; at times a list, or one string for the whole form. */
export type FormErrors = string | FieldError[] | Record<string, FieldError | null | undefined>;

const labelOf = (entry: unknown) => {
  const { label } = Object(entry) as { label?: unknown };
  return typeof label === 'string' ? label.trim() : '';
};

/**
 * The errors as a message box shows them, in the server's order: the field's caption, and what is wrong with it. Only the
 * length of this list tells whether fields were refused: an accepted form may have an empty `errors`.
 */
export function readErrors(errors: unknown) {
  const entries = (typeof errors === 'string' ? [errors] : Object.values(Object(errors))).filter(Boolean);
  const read = entries
    .map((entry) => ({ title: labelOf(entry), body: serverMessage(entry) }))
    .filter(({ title, body }) => title || body);
  return entries.length && !read.length ? [{ title: i18n.t('error'), body: i18n.t('something_went_wrong') }] : read;
}

export const hasError = (errors: FormErrors | null | undefined, name: string) =>
  !!errors && typeof errors === 'object' && !Array.isArray(errors) && !!errors[name];
