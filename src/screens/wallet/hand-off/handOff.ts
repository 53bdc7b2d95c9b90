import type { Id } from '@/api/replies';
import { TELCELL_PROCESSING_TIMEOUT } from '@/common/constants';
import { PaymentMethodEnum } from '@/common/enums';
import { returnsByLink } from '@/platform/paymentApps';
import { type PaymentSource, setLastStateBeforeAppRedirection, setUnfinishedPurchase } from '@/store/appSlice';
import { store } from '@/store/store';
import { getBalance, readWallet } from '../paying/readWallet';
import { awaitMoney, isMoneyAwaited } from './awaitMoney';

export type HandOff = {
  amount: number | string;
  /** What the payment is for; without it, only the wallet is topped up. */
  screen?: PaymentSource;
  /** The ad that the payment is for. */
  postId?: Id;
  /** The purchase that the payment is for, without and with its options: see `usePurchase`. */
  what?: string;
  chosen?: string;
  /** Whether people still want to pay once Telcell's bill is ready. If not, Telcell doesn't open. */
  isWanted?: () => boolean;
  /** Runs once the wallet holds more than before. */
  onArrival?: () => void;
};

/** In ms: how long the money may still come after a return without it. */
const PATIENCE = 3_600_000;

type Departure = {
  method: PaymentMethodEnum;
  chosen?: string;
  isBack?: boolean;
  /** Resolves when Telcell's money has had time to reach the wallet. */
  booking?: Promise<void>;
};

/** The last time that people left to pay. Not stored: after a restart, no page waits for them. */
let departure: Departure | undefined;

export const getDeparture = () => departure;

/** Gives Telcell's money time to reach the wallet. */
export const waitForTelcell = () => new Promise<void>((resolve) => setTimeout(resolve, TELCELL_PROCESSING_TIMEOUT));

/** What people have left to pay for, until it is bought or they are told that it isn't. */
export function getUnfinished() {
  const { unfinishedPurchase: purchase } = store.getState().app;
  return purchase && Date.now() - (purchase.unpaidSince ?? Infinity) < PATIENCE ? purchase : undefined;
}

/** Call it when people leave to pay. Without `screen`, they only top up the wallet. */
export function noteHandOff(method: PaymentMethodEnum, handOff: Omit<HandOff, 'amount'>) {
  const { screen = null, postId = null, what, chosen, onArrival } = handOff;
  departure = { method, chosen };
  awaitMoney(onArrival);
  const earlier = getUnfinished();
  // The money of an earlier payment for the same purchase may be in the wallet already.
  const balance = Math.min(getBalance(), earlier && earlier.what === what ? earlier.balance : Infinity);
  // Without a known balance, nobody could tell later whether the money has arrived.
  store.dispatch(setUnfinishedPurchase(what && !Number.isNaN(balance) ? { what, balance } : null));
  store.dispatch(setLastStateBeforeAppRedirection({ screen, id: postId, isPaymentCompleted: null }));
}

/** Call it when people are back in the app. Returns whether they come from paying: see `returnsByLink`. */
export function noteReturn() {
  const left = departure;
  if (!left) return false;
  const hasLink = !!store.getState().app.data.lastStateBeforeAppRedirection?.isPaymentCompleted;
  const isNew = hasLink || !left.isBack;
  left.isBack = true;
  if (isNew && left.method === PaymentMethodEnum.TELCELL) {
    left.booking ??= waitForTelcell().then(() => {
      left.booking = undefined;
    });
    // The money may already be there.
    readWallet();
  }
  const isBackFromPaying = isNew && (hasLink || !returnsByLink);
  if (isBackFromPaying)
    store.dispatch(setLastStateBeforeAppRedirection({ screen: null, id: null, isPaymentCompleted: null }));
  return isBackFromPaying;
}

/** Resolves when a payment by Telcell has had time to reach the wallet; undefined if none is on its way. */
export const untilBooked = () => (isMoneyAwaited() ? departure?.booking : undefined);
