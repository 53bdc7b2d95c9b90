import { type FormSchema, FormRowType } from '@/api/endpoints/FormSchema';
import type { ChangePasswordForm } from '@/api/endpoints/SecurityReplies';
import { type FormValues, readSections, trimFormValues } from '@/forms/formValues';

/** Keys that stand among the sections in the reply, but aren't sections. */
const remarks = ['info', 'success_message', 'screen_title'];

/** The form, always with `_sectionOrder`, which the server may call `sectionOrder` or leave out. */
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
 * The login trims passwords, so a new one (the last two password fields) has to be saved trimmed. A current password
 * before them is sent as typed: it may have been set with a space.
 */
export function trimNewPassword(form: FormSchema, values: FormValues): FormValues {
  const passwords = readSections(form)
    .flatMap(({ rows }) => rows)
    .filter(({ type }) => type === FormRowType.Password);
  const current = passwords.slice(0, -2).map(({ name }) => [name, values[name]]);
  return { ...trimFormValues(values), ...Object.fromEntries(current) };
}
