import { errorMessageOf, refusalOf } from '@/api/refusalOf';
import type { Outcome } from '@/api/replies';
import i18n from '@/i18n/i18n';
import { openMessageOverlay, type OverlayMessage, showLoadingOverlay } from './overlaySlice';
import { store } from './store';

type VeilOptions<Reply> = {
  /** Reads the error from a reply, if it has one; `refusalOf` unless given. An empty body is passed as {}. */
  errorOf?: (reply: Reply) => string | undefined;
  /** Whole sentences read better as the message's body than as its title. */
  errorIn?: 'title' | 'body';
  /** Below an error in the title: whom the request was for. */
  about?: string;
};

/** If the server refused a query, the error holds its reply, with a message. */
const getErrorText = (error: unknown) => errorMessageOf(Object(error).reply) ?? i18n.t('server_error');

let running = 0;
let firstFailure: OverlayMessage | undefined;

function raiseVeil() {
  running += 1;
  if (!store.getState().overlay.active) store.dispatch(showLoadingOverlay(true));
}

/**
 * When the last request has ended, removes the veil, and only then shows the error: removing the veil also closes
 * messages.
 */
function lowerVeil() {
  running -= 1;
  if (running > 0) return;
  // A message that a request itself has opened took the veil's place.
  if (store.getState().overlay.active) store.dispatch(showLoadingOverlay(false));
  if (firstFailure) store.dispatch(openMessageOverlay(firstFailure));
  firstFailure = undefined;
}

async function settle<Reply>(
  request: () => PromiseLike<Outcome<Reply>>,
  { errorOf = refusalOf, errorIn = 'title', about }: VeilOptions<Reply>,
): Promise<{ reply?: Reply; failure?: OverlayMessage }> {
  const { data, error } = await Promise.resolve()
    .then(request)
    .catch((raised: unknown) => ({ data: undefined, error: raised ?? true }));
  const reply = data === null ? ({} as Reply) : data;
  const failure = error ? getErrorText(error) : reply === undefined ? undefined : errorOf(reply);
  return failure ? { failure: { body: about, [errorIn]: failure, type: 'error' } } : { reply };
}

/**
 * Runs a request, or other work that ends in `data` or `error`, under the loading veil, and then shows its error.
 * Resolves to the reply only after a success, so callers can rely on it.
 */
export async function withLoadingVeil<Reply>(
  request: () => PromiseLike<Outcome<Reply>>,
  options: VeilOptions<Reply> = {},
): Promise<Reply | undefined> {
  raiseVeil();
  const { reply, failure } = await settle(request, options);
  firstFailure ??= failure;
  lowerVeil();
  return reply;
}

/** The same without the veil, for work in the background or with a loading state of its own. */
export async function withoutVeil<Reply>(
  request: () => PromiseLike<Outcome<Reply>>,
  options: VeilOptions<Reply> = {},
): Promise<Reply | undefined> {
  const { reply, failure } = await settle(request, options);
  if (failure) store.dispatch(openMessageOverlay(failure));
  return reply;
}
