import type { Id } from '@/api/replies';
import { type PaymentSource, setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { store } from '@/store/store';

export type HandOff = {
  amount: number | string;
  /** What it pays for; without it nobody waits for the return. */
  screen?: PaymentSource;
  /** The ad that it is for. */
  postId?: Id;
  /** Runs once the wallet holds more than before. */
  onArrival?: () => void;
};

/** In this run. The note outlives the app, but no screen that waits does. */
let handOffs = 0;
let lastReturn = 0;

/** Notes what people leave for a payment app for. Without a `screen` that is the wallet alone. */
export function noteHandOff({ screen = null, postId = null }: { screen?: PaymentSource | null; postId?: Id | null }) {
  handOffs += 1;
  store.dispatch(setLastStateBeforeAppRedirection({ screen, id: postId, isPaymentCompleted: null }));
}

export const forgetHandOff = () =>
  store.dispatch(setLastStateBeforeAppRedirection({ screen: null, id: null, isPaymentCompleted: null }));

export const hasHandedOff = () => handOffs > 0;

/**
 * Takes on the return from the last hand-off. That works once, however many hear of it or how often. Gives what forgets
 * the hand-off, unless people have left anew by then.
 */
export function claimReturn() {
  if (lastReturn === handOffs) return undefined;
  const claimed = (lastReturn = handOffs);
  return () => {
    if (claimed === handOffs) forgetHandOff();
  };
}
