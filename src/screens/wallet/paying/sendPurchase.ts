import { errorMessageOf } from '@/api/refusalOf';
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

type Outcome<Reply> = { data?: Reply; error?: unknown };

export type PurchaseRequest<Reply> = {
  /** Sends the purchase. Without it, pay only tops the wallet up. */
  buy?: () => PromiseLike<Outcome<Reply>>;
  /** Finds the yes in a reply. Unless given, any reply without an error is one. */
  isBought?: (reply: Reply) => unknown;
  /** The words of a refusal; `error_msg` or `errorMessage` unless given. */
  errorOf?: (reply: Reply) => string | undefined;
  errorIn?: 'title' | 'body';
  /** Reads again what people were offered: its price, or what it is paid from beside the wallet. */
  readOffer?: () => PromiseLike<{ error?: unknown }> | void;
};

/** Paid services tell of a refusal in either field. */
export const findError = (reply: object) =>
  errorMessageOf(reply) || serverMessage((reply as { errorMessage?: unknown }).errorMessage);

type Terms = {
  /** What is bought, and for which ad: another try of the same is known by it. */
  what: string;
  /** What it takes from the wallet, in dram. */
  price?: number;
  /** What it takes from elsewhere. */
  payment?: Payment;
  /** Told what the wallet lacks; nothing is sent then. Without it the server tells. */
  onLack?: (missing: number) => void;
  hasVeil?: boolean;
};

const nothing: Payment = { purse: '', price: 0, held: 0 };

let lastTurn: Promise<unknown> = Promise.resolve();

/** One purchase after the other: of two at once nobody could tell which took the money. */
function inTurn<Result>(work: () => Promise<Result>) {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => {});
  return turn;
}

/** Whatever goes wrong, it has ended. */
const settle = <Reply>(work: () => PromiseLike<Outcome<Reply>>): Promise<Outcome<Reply>> =>
  Promise.resolve()
    .then(work)
    .catch((error: unknown) => ({ error }));

/** Nothing to tell here: `onLack` has heard what is missing, or `useMadePurchase` goes on from what was made. */
const SETTLED_ELSEWHERE = {};

/**
 * Resolves to the reply only if it was bought, and tells of a failure. A purchase that nobody answered may have been made,
 * so the same is sent again only once that is settled.
 */
export async function sendPurchase<Reply extends object>(
  { buy, isBought, errorOf = findError, errorIn, readOffer }: PurchaseRequest<Reply>,
  { what, price = 0, payment = nothing, onLack, hasVeil = true }: Terms,
): Promise<Reply | undefined> {
  const purchases = () => store.getState().purchases;
  if (isUnderWay(purchases(), what)) return undefined;
  const askedAt = Date.now();
  const isSameSession = sameSession(store.getState);

  const isYes = (reply: Reply) => !endsSession(reply) && (isBought ? isBought(reply) : !errorOf(reply));
  const whyNotBought = (reply: Reply) => (isYes(reply) ? undefined : errorOf(reply));

  /** `readOffer` throws once its screen is gone, which is no failure of the purchase. */
  const readAgain = () => settle(async () => (await readOffer?.()) ?? {});

  const request = async (): Promise<Outcome<Reply>> => {
    // People have gone and come back, and pressed there, too.
    if (wasSentSince(purchases(), what, askedAt)) return SETTLED_ELSEWHERE;

    const lost = findLost(purchases(), what);
    if (lost && lost.purse !== WALLET) {
      const { error } = await readAgain();
      if (error) return { error };
    }
    let paying = payment;
    if (price || lost?.purse === WALLET) {
      const { data: wallet, error } = await readWallet();
      const balance = readMoney(wallet?.balance);
      if (error || Number.isNaN(balance)) return { error: error ?? 'No balance' };
      if (price) paying = { purse: WALLET, price, held: balance };
    }
    if (lost && isPaid(purchases(), what)) return SETTLED_ELSEWHERE;
    if (price > paying.held && onLack) {
      onLack(price - paying.held);
      return SETTLED_ELSEWHERE;
    }
    if (!buy) return SETTLED_ELSEWHERE;

    store.dispatch(purchaseSent({ what, ...paying }));
    const { data, error = 'No answer' } = await settle(buy);
    // A reply with neither a yes nor a word against it tells no more than none.
    if (data && (isYes(data) || whyNotBought(data))) {
      store.dispatch(purchaseEnded(what));
      readWallet();
      if (whyNotBought(data)) await readAgain();
      return { data };
    }
    store.dispatch(purchaseLost(what));
    await (paying.purse === WALLET ? readWallet() : readAgain());
    return isPaid(purchases(), what) ? SETTLED_ELSEWHERE : { error };
  };

  const send = async () => {
    const outcome = await inTurn(request);
    // Whoever was signed out meanwhile finds the login alone; only what costs nothing is still refused in words.
    return isSameSession() || (!price && outcome.data) ? outcome : SETTLED_ELSEWHERE;
  };

  return (hasVeil ? withLoadingVeil : withoutVeil)(send, { errorOf: whyNotBought, errorIn });
}
