import i18n from '@/i18n/i18n';
import { readErrors } from './readErrors';
import type { ServerReply } from './replies';
import { endsSession } from './request';
import { serverMessage } from './serverMessage';

type Yes = 'ok' | 'success';

/** The text of a reply's `error_msg`; undefined if there is no error. */
export function errorMessageOf(reply: unknown) {
  const { error_msg: error } = Object(reply) as { error_msg?: unknown };
  const isError = Array.isArray(error) ? error.length > 0 : Boolean(error);
  return isError ? serverMessage(error) || i18n.t('something_went_wrong') : undefined;
}

/** Why the server refused a change; undefined if it didn't. A reply without the `awaited` field is a refusal. */
export function refusalOf(reply: unknown, awaited?: Yes): string | undefined {
  const answer = Object(reply) as Partial<Record<Yes | 'message', unknown>>;
  const isRefused = (yes: Yes) => (answer[yes] === undefined ? yes === awaited : Number(answer[yes]) !== 1);
  if (!isRefused('ok') && !isRefused('success')) return errorMessageOf(reply);
  return errorMessageOf(reply) ?? (serverMessage(answer.message) || i18n.t('something_went_wrong'));
}

/**
 * Like `refusalOf`, for requests that send or check a code. A reply with a `hash` or `verify` leads to the next step,
 * even if its `success` is 0. In other replies, any `message` is an error.
 */
export function codeRefusalOf(reply: unknown) {
  const { hash, verify, message } = Object(reply) as ServerReply;
  return errorMessageOf(reply) ?? (hash || verify ? undefined : serverMessage(message) || refusalOf(reply));
}

/** Whether the server refused a form: as a whole, some of its fields, or because the session has ended. */
export function isRefusal(reply: unknown) {
  const { errors, message } = Object(reply) as { errors?: unknown; message?: unknown };
  return !!refusalOf(reply) || readErrors(errors).length > 0 || (endsSession(reply) && !message);
}

/** Whether the server has accepted a form: it then answers with a `message`, and no errors. */
export const isAccepted = (reply?: { message?: unknown }) => !!reply?.message && !isRefusal(reply);

/** The error of a form, unless the reply has `errors`: the form itself shows those. */
export const formRefusalOf = (reply: { errors?: unknown }) =>
  readErrors(reply.errors).length ? undefined : refusalOf(reply);
