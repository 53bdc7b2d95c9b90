/*
 * Takes people out to Idram or Telcell to pay. Both exported functions come from payBy, which
 * checks user and amount, blocks a second start and makes a transaction id, then runs the step for
 * the chosen app. Idram opens by a link at once; Telcell first needs a bill from the server and is
 * opened on its invoice id. The hand-off is noted before the app opens, so that the return can be
 * matched to what was paid for.
 */
import { walletApi } from '@/api/endpoints/wallet';
import { errorMessageOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import { PaymentMethodEnum } from '@/common/enums';
import i18n from '@/i18n/i18n';
import { trackEvent } from '@/platform/analytics';
import { canOpenPaymentApp, launchTelcell, openPaymentApp } from '@/platform/paymentApps';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { getPaymentLimits, getUserId } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { type HandOff, noteHandOff } from './handOff';
import { PostHogEvent } from './PostHogEvent';
import { getIdramLink, getTelcellLink, isInvoiceId } from './paymentLinks';

/**
 * Shared by both methods and true from an accepted press until its `leave` has settled, so a
 * Telcell bill that is still being created blocks Idram, too.
 */
let isLeaving = false;

/** Opens a payment app with a valid amount. Only one at a time, as people would pay twice. */
const payBy =
  (
    method: PaymentMethodEnum,
    transactionPrefix: string,
    leave: (amount: number, transactionId: string, handOff: HandOff) => Promise<void>,
  ) =>
  async (handOff: HandOff) => {
    const { user } = store.getState();
    const { minAmount, maxAmount } = getPaymentLimits(user);
    const userId = getUserId(user);
    // Amounts may come as text: '250.7' becomes 250, and 'abc' becomes NaN. NaN fails both
    // comparisons, so the negated range check turns it away, while `amount < minAmount || amount >
    // maxAmount` would let it through.
    const amount = parseInt(String(handOff.amount), 10);
    if (isLeaving || !userId || !(amount >= minAmount && amount <= maxAmount)) return;

    isLeaving = true;
    trackEvent(PostHogEvent.PAYMENT_METHOD_SELECTED, { method, amount, source: handOff.screen ?? 'unknown' });
    // The id joins prefix, user and milliseconds, as in IDWM-7-1700000000000. `finally` frees the
    // flag after a failure as well; otherwise no further payment could start.
    await leave(amount, `${transactionPrefix}-${userId}-${Date.now()}`, handOff).finally(() => {
      isLeaving = false;
    });
  };

/** The error without the payment link at its end, which says who pays how much. */
const withoutLink = (error: unknown) => String(error).replace(/\w+:\/\/[^]*/, '…');

/** Tries to open the link even if no app for it is found: only the failure tells people that the app is missing. */
async function openPaymentLink(link: string, method: PaymentMethodEnum, handOff: HandOff) {
  const isTaken = await canOpenPaymentApp(link).catch((error) => {
    console.error('Looking for the payment app failed:', withoutLink(error));
  });
  // After a failed check isTaken is undefined, so nothing is noted, just as when no app is found.
  // Noting comes before opening because the record has to be there when people return.
  if (isTaken) noteHandOff(method, handOff);
  await openPaymentApp(link);
}

const trackFailure = (method: PaymentMethodEnum, { screen = 'unknown' }: { screen?: string }) =>
  trackEvent(PostHogEvent.PAYMENT_FAILED, { method, source: screen });

const sayCannotLaunch = () =>
  store.dispatch(openMessageOverlay({ title: i18n.t('error_cannot_launch_app'), body: '', type: 'error' }));

export const idramPay = payBy(PaymentMethodEnum.IDRAM, 'IDWM', async (amount, transactionId, handOff) => {
  try {
    await openPaymentLink(getIdramLink(amount, transactionId), PaymentMethodEnum.IDRAM, handOff);
  } catch (error) {
    console.error('Error launching Idram:', withoutLink(error));
    trackFailure(PaymentMethodEnum.IDRAM, handOff);
    sayCannotLaunch();
  }
});

/** The server's error if it has sent no invoice id. */
const whyNoInvoice = (reply: unknown) =>
  isInvoiceId(reply) ? undefined : errorMessageOf(reply) || serverMessage(reply) || i18n.t('server_error');

export const telcellPay = payBy(PaymentMethodEnum.TELCELL, 'TCFM', async (amount, transactionId, handOff) => {
  const bill = { phoneNumber: '', amount, transactionId } as const;
  const invoice = await withLoadingVeil<unknown>(
    () => store.dispatch(walletApi.endpoints.createTelcellBill.initiate(bill, { track: false })),
    { errorOf: whyNoInvoice },
  );
  // The veil gets the error from whyNoInvoice, so only the event is left to send here.
  if (invoice === undefined) return trackFailure(PaymentMethodEnum.TELCELL, handOff);
  // Only an explicit false stops the payment; a hand-off without isWanted goes on.
  if (handOff.isWanted?.() === false) return;

  try {
    // Where launchTelcell doesn't exist, a link opens the invoice. The `await` keeps a rejection
    // inside this try; a bare return would carry it past the catch.
    if (!launchTelcell)
      return await openPaymentLink(getTelcellLink(String(invoice)), PaymentMethodEnum.TELCELL, handOff);
    noteHandOff(PaymentMethodEnum.TELCELL, handOff);
    await launchTelcell(String(invoice));
  } catch (error) {
    console.error('Error launching Telcell:', withoutLink(error));
    sayCannotLaunch();
  }
});
