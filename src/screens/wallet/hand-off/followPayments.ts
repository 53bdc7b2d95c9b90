import { addAppStateListener, isAppInFront } from '@/platform/appState';
import { setLastStateBeforeAppRedirection, setUnfinishedPurchase } from '@/store/appSlice';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { store } from '@/store/store';
import { getBalance, readWallet } from '../paying/readWallet';
import { isMoneyAwaited } from './awaitMoney';
import { getDeparture, getUnfinished, noteReturn, waitForTelcell } from './handOff';

/** A page or sheet with a purchase, also while another screen covers it. */
type PurchasePage = {
  what: string;
  /** The purchase with its options, if the wallet can pay for it now. */
  chosen?: string;
  /** Buys if the wallet holds enough, otherwise says that the money hasn't come. */
  buy: () => void;
  /** Says that the money hasn't come. */
  showUnpaid: () => void;
  /** Shows that the payment is being processed. */
  wait: (booking: Promise<void>) => void;
};

const openPages = new Set<() => PurchasePage>();
let tell: (() => void) | undefined;

/**
 * What becomes of a purchase when people are back from a payment app:
 *
 * |                    | The same choice is on a page           | Its page was closed         | The app had ended |
 * | ------------------ | -------------------------------------- | --------------------------- | ----------------- |
 * | The money is there | It is bought.                          | People are told.            | People are told.  |
 * | Not yet, or never  | The page says so. The next press buys. | The next return asks again. | It is forgotten.  |
 */
async function settle(isBackFromPaying = false) {
  if (!tell) return;
  const departure = getDeparture();
  const booking = departure?.booking;
  if (isBackFromPaying && booking) findPage()?.wait(booking);
  await booking;
  if (isBackFromPaying) findPage()?.buy();

  const hasCome = (await hasMoneyCome()) || (await waitForTelcell().then(hasMoneyCome));
  const purchase = getUnfinished();
  if (!purchase || hasCome === undefined) return;
  if (hasCome) return tell?.();
  // People are still paying, or have left to pay once more. Their next return counts.
  if (departure !== getDeparture() || (departure && !departure.isBack)) return;
  // If `buy` has run, it has said so.
  if (!isBackFromPaying && !purchase.unpaidSince && isMoneyAwaited()) findPage()?.showUnpaid();
  const hasAppEnded = !departure;
  store.dispatch(setUnfinishedPurchase(hasAppEnded ? null : { unpaidSince: Date.now(), ...purchase }));
}

const getPages = () => [...openPages].map((getPage) => getPage());

/** The page with the choice that people have left to pay for. Of several, the one that was opened last. */
const findPage = () =>
  getUnfinished() && getPages().findLast(({ chosen }) => chosen && chosen === getDeparture()?.chosen);

/** Whether the wallet holds more than before people left to pay; undefined if nobody can know. */
async function hasMoneyCome() {
  if (!getUnfinished() && !isMoneyAwaited()) return undefined;
  const { error } = await readWallet();
  const purchase = getUnfinished();
  const balance = getBalance();
  // If the session has ended, the server answers without a balance.
  return error || !purchase || Number.isNaN(balance) ? undefined : balance > purchase.balance;
}

/** Call it when a page with a purchase opens, and the returned function when it closes. */
export function addPage(getPage: () => PurchasePage) {
  openPages.add(getPage);
  return () => {
    openPages.delete(getPage);
    settle();
  };
}

export const isPageWaiting = () => !!findPage();

/** If people have paid for a purchase that no page offers, ends and returns it. So they are told only once. */
export function takeUnfinished() {
  const purchase = getUnfinished();
  const isOffered = getPages().some(({ what }) => what === purchase?.what);
  if (!purchase || isOffered || !(getBalance() > purchase.balance)) return undefined;
  store.dispatch(setUnfinishedPurchase(null));
  return purchase;
}

/**
 * Follows payments while somebody is signed in. Calls `onUnfinished` when people may have paid for a purchase that no
 * page offers: see `takeUnfinished`.
 */
export function followPayments(onUnfinished: () => void) {
  tell = onUnfinished;
  const stopWatchingState = addAppStateListener((state) => {
    if (state === 'active') settle(noteReturn());
  });
  // The link may arrive after the app is back in front.
  const stopWatchingLink = listenerMiddleware.startListening({
    actionCreator: setLastStateBeforeAppRedirection,
    effect: ({ payload }) => {
      if (payload.isPaymentCompleted && isAppInFront()) settle(noteReturn());
    },
  });
  settle();
  return () => {
    tell = undefined;
    stopWatchingState();
    stopWatchingLink();
  };
}
