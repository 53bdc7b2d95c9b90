import type { WalletInfo } from '@/api/endpoints/WalletInfo';
import { errorMessageOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import { readMoney } from '@/common/money';
import i18n from '@/i18n/i18n';
import { withLoadingVeil, withoutVeil } from '@/store/withLoadingVeil';
import { getHeldBalance, readWallet } from './readWallet';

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

type Terms = {
  hasVeil: boolean;
  /** What it takes from the wallet, where that is known. */
  price?: number;
  /** What the wallet held before a try that nobody answered; kept between the tries. */
  lastTry?: { current?: number };
};

/**
 * Resolves to the reply only if it was bought, and has told why not. A reply may be lost after the money was taken: the
 * wallet then lacks just the price, and what was bought comes with an empty reply. Another try looks there first, or it
 * would pay again.
 */
export async function sendPurchase<Reply extends object>(
  { buy, isBought, errorOf = findError, errorIn }: PurchaseRequest<Reply>,
  payment: { isBundleSelected: boolean },
  { hasVeil, price = 0, lastTry = {} }: Terms,
): Promise<Partial<Reply> | undefined> {
  const balance = lastTry.current ?? getHeldBalance();
  let isPaid = false;

  const lacksPrice = (wallet?: WalletInfo) => price > 0 && readMoney(wallet?.balance) === balance - price;

  const request = async (): Promise<{ data?: Partial<Reply>; error?: unknown }> => {
    if (lastTry.current !== undefined) {
      const { data, error } = await readWallet();
      if (error) return { error };
      lastTry.current = undefined;
      isPaid = lacksPrice(data);
      if (isPaid) return { data: {} };
    }
    const { data, error = 'An empty reply' } = await buy(payment);
    const wallet = readWallet();
    if (data) return { data };
    isPaid = lacksPrice((await wallet).data);
    if (isPaid) return { data: {} };
    lastTry.current = price ? balance : undefined;
    return { error };
  };

  const refusalOf = (reply: Partial<Reply>) => {
    if (isPaid) return undefined;
    const refusal = errorOf(reply as Reply);
    if (isBought ? isBought(reply as Reply) : !refusal) return undefined;
    return refusal || i18n.t('server_error');
  };
  return (hasVeil ? withLoadingVeil : withoutVeil)(request, { errorOf: refusalOf, errorIn });
}
