import { errorMessageOf } from '@/api/refusalOf';
import type { Outcome } from '@/api/replies';
import { endsSession } from '@/api/request';
import { serverMessage } from '@/api/serverMessage';
import { readMoney } from '@/common/money';
import {
  findLost,
  isPaid,
  isUnderWay,
  type Payment,
  purchaseEnded,
  purchaseLost,
  purchaseSent,
  WALLET,
  wasSentSince,
} from '@/store/purchasesSlice';
import { sameSession } from '@/store/sameSession';
import { store } from '@/store/store';
import { withLoadingVeil, withoutVeil } from '@/store/withLoadingVeil';
import { readWallet } from './readWallet';

export type PurchaseRequest<Reply> = {
  /** Sends the purchase. Without it, paying only tops up the wallet. */
  buy?: () => PromiseLike<Outcome<Reply>>;
  /** Whether a reply means success; unless given, any without an error does. */
  isBought?: (reply: Reply) => unknown;
  /** The error in a reply; by default its `error_msg` or `errorMessage`. */
  errorOf?: (reply: Reply) => string | undefined;
  errorIn?: 'title' | 'body';
  /** Reloads the offer: its price, or the balance of what pays instead of the wallet, such as a bundle. */
  reloadOffer?: () => PromiseLike<{ error?: unknown }> | void;
};

/** The error in the reply of a paid service: in `error_msg` or in `errorMessage`. */
export const findError = (reply: object) =>
  errorMessageOf(reply) || serverMessage((reply as { errorMessage?: unknown }).errorMessage);

type Terms = {
  /** What is bought, and for which ad: identifies a second try. */
  what: string;
  /** The price in dram, if the wallet pays. */
  price?: number;
  /** What pays instead of the wallet, such as a bundle. */
  payment?: Payment;
  /** If the wallet lacks money, this is called and nothing is sent; without it, the server decides. */
  onLack?: (missing: number) => void;
  /** If it returns false once the wallet has answered, nothing is sent. */
  isWanted?: () => boolean;
  hasVeil?: boolean;
};

const nothing: Payment = { purse: '', price: 0, balance: 0 };

let lastTurn: Promise<unknown> = Promise.resolve();

/** Runs purchases one after another: of two at once, nobody could tell which one has changed the balance. */
function inTurn<Result>(work: () => Promise<Result>) {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => {});
  return turn;
}

/** Turns exceptions into an `error`. */
const settle = <Reply>(work: () => PromiseLike<Outcome<Reply>>): Promise<Outcome<Reply>> =>
  Promise.resolve()
    .then(work)
    .catch((error: unknown) => ({ error }));

/** An outcome without a message, such as after `onLack`, or when `useMadePurchase` continues. */
const SETTLED_ELSEWHERE = {};

/**
 * Sends a purchase. Resolves to the reply only if it was bought, and shows errors. If an earlier try of the same got no
 * answer, first finds out whether it was made.
 */
export async function sendPurchase<Reply extends object>(
  { buy, isBought, errorOf = findError, errorIn, reloadOffer }: PurchaseRequest<Reply>,
  { what, price = 0, payment = nothing, onLack, isWanted, hasVeil = true }: Terms,
): Promise<Reply | undefined> {
  const purchases = () => store.getState().purchases;
  if (isUnderWay(purchases(), what)) return undefined;
  const askedAt = Date.now();
  const isSameSession = sameSession(store.getState);

  const isYes = (reply: Reply) => !endsSession(reply) && (isBought ? isBought(reply) : !errorOf(reply));
  const whyNotBought = (reply: Reply) => (isYes(reply) ? undefined : errorOf(reply));

  /** Reloads the offer. `reloadOffer` throws if its screen has closed, which doesn't matter here. */
  const reload = () => settle(async () => (await reloadOffer?.()) ?? {});

  const request = async (): Promise<Outcome<Reply>> => {
    // Meanwhile, the same purchase was sent from a second opening of the screen.
    if (wasSentSince(purchases(), what, askedAt)) return SETTLED_ELSEWHERE;

    const lost = findLost(purchases(), what);
    if (lost && lost.purse !== WALLET) {
      const { error } = await reload();
      if (error) return { error };
    }
    let paying = payment;
    if (price || lost?.purse === WALLET) {
      const { data: wallet, error } = await readWallet();
      const balance = readMoney(wallet?.balance);
      if (error || Number.isNaN(balance)) return { error: error ?? 'No balance' };
      if (price) paying = { purse: WALLET, price, balance };
    }
    if (lost && isPaid(purchases(), what)) return SETTLED_ELSEWHERE;
    if (price > paying.balance && onLack) {
      onLack(price - paying.balance);
      return SETTLED_ELSEWHERE;
    }
    if (!buy || isWanted?.() === false) return SETTLED_ELSEWHERE;

    store.dispatch(purchaseSent({ what, ...paying }));
    const { data, error = 'No answer' } = await settle(buy);
    // A reply that is neither a success nor an error counts as no answer.
    if (data && (isYes(data) || whyNotBought(data))) {
      store.dispatch(purchaseEnded(what));
      readWallet();
      if (whyNotBought(data)) await reload();
      return { data };
    }
    store.dispatch(purchaseLost(what));
    await (paying.purse === WALLET ? readWallet() : reload());
    return isPaid(purchases(), what) ? SETTLED_ELSEWHERE : { error };
  };

  const send = async () => {
    const outcome = await inTurn(request);
    // After the session has ended, a reply shows above the login screen only if the wallet had nothing to pay.
    return isSameSession() || (!price && outcome.data) ? outcome : SETTLED_ELSEWHERE;
  };

  return (hasVeil ? withLoadingVeil : withoutVeil)(send, { errorOf: whyNotBought, errorIn });
}
