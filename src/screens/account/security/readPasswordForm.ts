import { type FormSchema, FormRowType } from '@/api/endpoints/FormSchema';
import type { ChangePasswordForm } from '@/api/endpoints/SecurityReplies';
import { type FormValues, readSections, trimFormValues } from '@/forms/formValues';

/** Keys of the reply that aren't sections, though they are among them. */
const remarks = ['info', 'success_message', 'screen_title'];

/** The form as the app draws it: with the order of its sections, which the server may name otherwise or leave out. */
export function readPasswordForm(reply: ChangePasswordForm): FormSchema {
  const form = reply.form ?? reply;
  const given = form._sectionOrder ?? form.sectionOrder;
  const order =
    Array.isArray(given) && given.length
      ? given.map(String)
      : Object.keys(form).filter((key) => !key.startsWith('_') && !remarks.includes(key));
  return { ...form, _sectionOrder: order };
}

/**
 * The login removes the spaces around a password, so a new one has to be saved without them. The last two rows ask for
 * it. The current one, where a row before them asks for it, goes as typed: it may have been set with a space.
 */
export function trimNewPassword(form: FormSchema, values: FormValues): FormValues {
  const passwords = readSections(form)
    .flatMap(({ rows }) => rows)
    .filter(({ type }) => type === FormRowType.Password);
  const current = passwords.slice(0, -2).map(({ name }) => [name, values[name]]);
  return { ...trimFormValues(values), ...Object.fromEntries(current) };
}
