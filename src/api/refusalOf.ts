import i18n from '@/i18n/i18n';
import { readErrors } from './readErrors';
import { serverMessage } from './serverMessage';

type Yes = 'ok' | 'success';

/** What a reply's `error_msg` says, if it tells of an error. */
export function errorMessageOf(reply: unknown) {
  const { error_msg: error } = Object(reply) as { error_msg?: unknown };
  const isError = Array.isArray(error) ? error.length > 0 : Boolean(error);
  return isError ? serverMessage(error) || i18n.t('something_went_wrong') : undefined;
}

/**
 * What the server says where it refused a change, for `withLoadingVeil`. It refuses by an `error_msg`, by a 0 in `ok` or
 * `success`, and where a yes is awaited also by its absence.
 */
export function refusalOf(reply: unknown, awaited?: Yes): string | undefined {
  const answer = Object(reply) as Partial<Record<Yes | 'message', unknown>>;
  const isRefused = (yes: Yes) => (answer[yes] === undefined ? yes === awaited : Number(answer[yes]) !== 1);
  if (!isRefused('ok') && !isRefused('success')) return errorMessageOf(reply);
  return errorMessageOf(reply) ?? (serverMessage(answer.message) || i18n.t('something_went_wrong'));
}

/** The same for a form, unless the reply has `errors`: those are marked and told by the form itself. */
export const formRefusalOf = (reply: { errors?: unknown }) =>
  readErrors(reply.errors).length ? undefined : refusalOf(reply);
