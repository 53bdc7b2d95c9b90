import i18n from '@/i18n/i18n';
import { errorMessageOf } from '@/store/withLoadingVeil';
import { serverMessage } from './serverMessage';

type Yes = 'ok' | 'success';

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
