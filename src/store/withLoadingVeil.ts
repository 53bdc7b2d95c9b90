import { serverMessage } from '@/api/serverMessage';
import i18n from '@/i18n/i18n';
import { openMessageOverlay, showLoadingOverlay } from './overlaySlice';
import { store } from './store';

type Outcome<Reply> = { data?: Reply; error?: unknown };

type VeilOptions<Reply> = {
  /** The failure that a reply tells of, if any; `error_msg` unless given. */
  errorOf?: (reply: Reply) => string | undefined;
  /** Whole sentences read better as the message's body than as its title. */
  errorIn?: 'title' | 'body';
};

function errorMessageOf(reply: unknown) {
  const { error_msg: error } = Object(reply) as { error_msg?: unknown };
  const isError = Array.isArray(error) ? error.length > 0 : Boolean(error);
  return isError ? serverMessage(error) || i18n.t('something_went_wrong') : undefined;
}

/**
 * Runs a request under the loading veil. A failure is shown once the veil is down, since lowering it clears messages.
 * Resolves to the reply only if it was a success, so what follows may rely on it.
 */
export async function withLoadingVeil<Reply>(
  request: () => PromiseLike<Outcome<Reply>>,
  { errorOf = errorMessageOf, errorIn = 'title' }: VeilOptions<Reply> = {},
): Promise<Reply | undefined> {
  store.dispatch(showLoadingOverlay(true));
  const reply = await Promise.resolve()
    .then(request)
    .then(
      ({ data }) => data ?? undefined,
      () => undefined,
    );
  // A message that the request itself has opened took the veil's place.
  if (store.getState().overlay.active) store.dispatch(showLoadingOverlay(false));
  const failure = reply === undefined ? i18n.t('server_error') : errorOf(reply);
  if (!failure) return reply;
  store.dispatch(openMessageOverlay({ [errorIn]: failure, type: 'error' }));
  return undefined;
}
