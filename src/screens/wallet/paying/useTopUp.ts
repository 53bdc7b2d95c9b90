import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '@/api/replies';
import { PaymentMethodEnum } from '@/common/enums';
import { readMoney } from '@/common/money';
import i18n from '@/i18n/i18n';
import type { PaymentSource } from '@/store/appSlice';
import { wasSentSince } from '@/store/purchasesSlice';
import { sameSession } from '@/store/sameSession';
import { store } from '@/store/store';
import { untilBooked } from '../hand-off/awaitMoney';
import { forgetHandOff } from '../hand-off/handOff';
import { readWallet } from './readWallet';
import { usePaymentAmountValidation } from '../terms/usePaymentAmountValidation';
import { usePaymentHook } from '../hand-off/usePaymentHook';

type TopUpConfig = {
  /** The purchase and its options: see `usePurchase`. */
  what: string;
  chosen: string;
  screen: PaymentSource;
  postId?: Id;
  price: number;
  shortfall: number;
  /** Sends the purchase when people are back and the money is there. Without it, paying only tops up the wallet. */
  onPaid?: () => void;
};

/**
 * What continues the purchase on the open screen, by `chosen`. If people close the screen and open it again while their
 * money is on its way, the new screen buys.
 */
const shown = new Map<string, () => void>();

/** Sends people to a payment app for what the wallet lacks, and goes on when they come back. */
export function useTopUp({ what, chosen, screen, postId, price, shortfall, onPaid }: TopUpConfig) {
  const { idramPay, telcellPay, setupPaymentRedirect } = usePaymentHook();
  const validation = usePaymentAmountValidation({ diffOfWalletAndPrice: shortfall });
  const [isProcessing, setIsProcessing] = useState(false);
  const [error, setError] = useState('');
  const stopWaiting = useRef<() => void>(undefined);

  const goOnHere = useEffectEvent(() => onPaid?.());
  const hasPrice = price > 0;
  useEffect(() => {
    // Without a price, this screen can't buy yet. A screen that was closed while its money was on its way then finishes
    // the purchase itself.
    if (!hasPrice) return;
    const goOn = () => goOnHere();
    shown.set(chosen, goOn);
    return () => {
      if (shown.get(chosen) === goOn) shown.delete(chosen);
    };
  }, [chosen, hasPrice]);

  /** From now on, a return from paying buys nothing. */
  const forget = () => {
    stopWaiting.current?.();
    if (stopWaiting.current) forgetHandOff();
    stopWaiting.current = undefined;
  };

  /** Buys when people come back. If the `amount` isn't enough for the price, they stay on the screen to pay the rest. */
  const waitForReturn = (isIdramSelected: boolean, amount: number) => {
    forget();
    const leftAt = Date.now();
    const isSameSession = sameSession(store.getState);
    const requiredAmount = price - Math.max(shortfall - amount, 0);
    const goOn = async () => {
      if (onPaid && requiredAmount === price) return (shown.get(chosen) ?? onPaid)();
      // Nothing is bought yet, so nothing else would show that a payment by Idram has failed.
      const { data: wallet } = await readWallet();
      if (readMoney(wallet?.balance) < requiredAmount) setError(i18n.t('payment_processing_error'));
    };
    stopWaiting.current = setupPaymentRedirect(screen, goOn, readWallet, {
      itemId: postId,
      isNeedToRefillBalance: true,
      isIdramSelected,
      requiredAmount,
      setIsPaymentLoading: setIsProcessing,
      setPaymentProcessingError: setError,
      isWanted: () => isSameSession() && !wasSentSince(store.getState().purchases, what, leftAt),
    });
  };

  return {
    forget,

    /** Also removes the errors: people have chosen something else, or left the screen. */
    reset: () => {
      forget();
      setError('');
      validation.clearError();
    },

    /** Waits for money that is on its way to the wallet. */
    settle: async () => {
      setError('');
      const booking = shortfall > 0 && untilBooked();
      if (!booking) return;
      setIsProcessing(true);
      await booking;
      setIsProcessing(false);
    },

    canLeave: () => shortfall > 0 && !validation.findPaymentError().message,

    leaveToPay: async (method: PaymentMethodEnum) => {
      if (!validation.getPaymentValidationResult()) return;
      const isIdramSelected = method === PaymentMethodEnum.IDRAM;
      const amount = validation.getValidatedPaymentAmount();
      waitForReturn(isIdramSelected, amount);
      const onArrival = () => setError('');
      await (isIdramSelected ? idramPay : telcellPay)({ amount, screen, postId, what, onArrival });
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
