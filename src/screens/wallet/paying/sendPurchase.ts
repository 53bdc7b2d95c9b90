import { errorMessageOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import i18n from '@/i18n/i18n';
import { withLoadingVeil, withoutVeil } from '@/store/withLoadingVeil';
import { readWallet } from './readWallet';

export type PurchaseRequest<Reply> = {
  /** Sends the purchase. */
  buy: (payment: { isBundleSelected: boolean }) => PromiseLike<{ data?: Reply; error?: unknown }>;
  /** Finds the yes in a reply. Unless given, any reply without an error is one. */
  isBought?: (reply: Reply) => unknown;
  /** The words of a refusal; `error_msg` or `errorMessage` unless given. */
  errorOf?: (reply: Reply) => string | undefined;
  errorIn?: 'title' | 'body';
};

/** Paid services tell of a refusal in either field. */
export const findError = (reply: object) =>
  errorMessageOf(reply) || serverMessage((reply as { errorMessage?: unknown }).errorMessage);

/** Resolves to the reply only if it was bought, and has told why not. */
export async function sendPurchase<Reply extends object>(
  { buy, isBought, errorOf = findError, errorIn }: PurchaseRequest<Reply>,
  payment: { isBundleSelected: boolean },
  hasVeil: boolean,
) {
  const request = async () => {
    const outcome = await buy(payment);
    return outcome.data === null ? { error: 'An empty reply' } : outcome;
  };
  const refusalOf = (reply: Reply) => {
    const refusal = errorOf(reply);
    if (isBought ? isBought(reply) : !refusal) return undefined;
    return refusal || i18n.t('server_error');
  };
  const settle = hasVeil ? withLoadingVeil<Reply> : withoutVeil<Reply>;
  const reply = await settle(request, { errorOf: refusalOf, errorIn });
  // Even without a reply the money may be gone.
  readWallet();
  return reply;
}
