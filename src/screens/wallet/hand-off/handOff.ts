import { walletApi } from '@/api/endpoints/wallet';
import type { Id } from '@/api/replies';
import { readMoney } from '@/common/money';
import { type PaymentSource, setLastStateBeforeAppRedirection, setUnfinishedPurchase } from '@/store/appSlice';
import { store } from '@/store/store';

export type HandOff = {
  amount: number | string;
  /** What the payment is for; without it, only the wallet is topped up. */
  screen?: PaymentSource;
  /** The ad that the payment is for. */
  postId?: Id;
  /** The purchase that the payment is for: see `usePurchase`. */
  what?: string;
  /** Runs once the wallet holds more than before. */
  onArrival?: () => void;
};

/**
 * How often people have left to pay since the app started. Not stored: the stored hand-off survives a restart, but the
 * screen that waits for their return doesn't.
 */
let handOffs = 0;
let lastReturn = 0;

/** Stores what people are paying for as they leave. Without `screen`, they only top up the wallet. */
export function noteHandOff({ screen, postId, what }: Omit<HandOff, 'amount'>) {
  handOffs += 1;
  const { data: wallet } = walletApi.endpoints.getWalletInfo.select()(store.getState());
  const balance = readMoney(wallet?.balance);
  // Without a known balance, nobody could tell later whether the money has arrived.
  store.dispatch(setUnfinishedPurchase(what && !Number.isNaN(balance) ? { what, balance } : null));
  store.dispatch(
    setLastStateBeforeAppRedirection({ screen: screen ?? null, id: postId ?? null, isPaymentCompleted: null }),
  );
}

export const forgetHandOff = () =>
  store.dispatch(setLastStateBeforeAppRedirection({ screen: null, id: null, isPaymentCompleted: null }));

export const hasHandedOff = () => handOffs > 0;

/**
 * Call it when people are back from paying. Only the first caller gets a function: it forgets the hand-off, unless
 * people have left to pay again.
 */
export function claimReturn() {
  if (lastReturn === handOffs) return undefined;
  const claimed = (lastReturn = handOffs);
  return () => {
    if (claimed === handOffs) forgetHandOff();
  };
}
