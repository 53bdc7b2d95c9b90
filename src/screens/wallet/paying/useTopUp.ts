import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '@/api/replies';
import { PaymentMethodEnum } from '@/common/enums';
import i18n from '@/i18n/i18n';
import { trackEvent } from '@/platform/analytics';
import type { PaymentSource } from '@/store/appSlice';
import { isMoneyAwaited } from '../hand-off/awaitMoney';
import { addPage } from '../hand-off/followPayments';
import { untilBooked } from '../hand-off/handOff';
import { PostHogEvent } from '../hand-off/PostHogEvent';
import { usePaymentHook } from '../hand-off/usePaymentHook';
import { usePaymentAmountValidation } from '../terms/usePaymentAmountValidation';

type TopUpConfig = {
  /** The purchase and its options: see `usePurchase`. */
  what: string;
  chosen: string;
  screen: PaymentSource;
  postId?: Id;
  /** What the wallet is to pay; 0 if a bundle does. */
  price: number;
  shortfall: number;
  method: PaymentMethodEnum;
  /** Sends the purchase if the wallet holds enough. */
  buy: () => Promise<void>;
};

/** Sends people to a payment app for what the wallet lacks, and buys when they come back with the money. */
export function useTopUp({ what, chosen, screen, postId, price, shortfall, method, buy }: TopUpConfig) {
  const { idramPay, telcellPay } = usePaymentHook();
  const validation = usePaymentAmountValidation({ diffOfWalletAndPrice: shortfall });
  const [isProcessing, setIsProcessing] = useState(false);
  const [error, setError] = useState('');

  /** Covers the page while money is on its way to the wallet. */
  const wait = async (booking: Promise<void>) => {
    setIsProcessing(true);
    await booking;
    setIsProcessing(false);
  };

  const showUnpaid = () => setError(i18n.t('payment_processing_error'));

  const buyWhenBack = async () => {
    setError('');
    await buy();
    const payment = { method, source: screen };
    // Asks what has arrived, not what is missing: a payment may bring only a part of the price.
    if (isMoneyAwaited()) {
      showUnpaid();
      trackEvent(PostHogEvent.PAYMENT_FAILED, payment);
    } else {
      const amount = method === PaymentMethodEnum.TELCELL ? { amount: price } : {};
      trackEvent(PostHogEvent.PAYMENT_COMPLETED, { ...payment, ...amount });
    }
  };

  const getPage = useEffectEvent(() => ({
    what,
    chosen: price > 0 ? chosen : undefined,
    buy: buyWhenBack,
    showUnpaid,
    wait,
  }));
  useEffect(() => addPage(() => getPage()), []);

  return {
    clearErrors: () => {
      setError('');
      validation.clearError();
    },

    /** Waits for money that is on its way to the wallet. */
    settle: async () => {
      setError('');
      const booking = shortfall > 0 && untilBooked();
      if (booking) await wait(booking);
    },

    canLeave: () => shortfall > 0 && !validation.findPaymentError().message,

    leaveToPay: async (isWanted: () => boolean) => {
      if (!validation.getPaymentValidationResult()) return;
      const amount = validation.getValidatedPaymentAmount();
      const onArrival = () => setError('');
      const pay = method === PaymentMethodEnum.IDRAM ? idramPay : telcellPay;
      await pay({ amount, screen, postId, what, chosen, isWanted, onArrival });
    },

    isProcessing,
    error,
    amountError: validation.amountError,
    setAmount: (amount: number) => {
      validation.setEnteredAmount(amount);
      validation.clearError();
    },
  };
}
