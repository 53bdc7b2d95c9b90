import type { FormSchema } from '@/api/endpoints/FormSchema';
import type { ChangePasswordForm } from '@/api/endpoints/SecurityReplies';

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
