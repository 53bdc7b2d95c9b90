import type { TFunction } from 'i18next';

/** A form's field with its message in the language on show. */
export const translated = <Field extends { errorMessage?: string }>(t: TFunction, field: Field): Field => ({
  ...field,
  errorMessage: field.errorMessage && t(field.errorMessage),
});
