import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '@/api/replies';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { PaymentMethodEnum } from '@/common/enums';
import { readMoney, readPrice } from '@/common/money';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import type { PaymentSource } from '@/store/appSlice';
import { type Payment, wasSentSince } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import { untilBooked } from './awaitMoney';
import { forgetHandOff } from './handOff';
import { isResumed } from './PaymentScreen';
import type { PaymentChoice } from './PurchaseOptionsBlock';
import { readWallet } from './readWallet';
import { type PurchaseRequest, sendPurchase } from './sendPurchase';
import { useMadePurchase } from './useMadePurchase';
import { usePaymentAmountValidation } from './usePaymentAmountValidation';
import { usePaymentHook } from './usePaymentHook';

type Answer<Reply> = ReturnType<NonNullable<PurchaseRequest<Reply>['buy']>>;

type PurchaseConfig<Reply> = Omit<PurchaseRequest<Reply>, 'buy'> & {
  /** Without it, pay only tops the wallet up. */
  buy?: (payment: { isBundleSelected: boolean }) => Answer<Reply>;
  /** In dram. */
  price?: number | string;
  /** What a bundle would pay instead. */
  bundle?: Payment;
  /** Names the purchase while people are away paying. */
  screen?: PaymentSource;
  postId?: Id;
  /** All else that tells what is bought, such as a service and its duration: another choice is another purchase. */
  choice?: unknown;
  /** What is bought, where that stays the same whatever is chosen for it. */
  what?: string;
  /** What is over the screen while the purchase is sent; "processing" raises `isProcessing`. */
  cover?: 'veil' | 'processing' | 'none';
  /** The reply is empty if it was lost on the way. */
  onBought?: (reply: Partial<Reply>) => void;
};

/** The purchases on show. One whose screen was left, and opened again, goes on where people see it. */
const shown = new Map<string, () => void>();

/**
 * Sells something: from the wallet, after a top-up where that lacks money, or from a bundle. What it waits for ends with
 * the component that calls it, so that is a screen, or what a sheet holds; never a component beside its sheet.
 */
export function usePurchase<Reply extends object>({
  price,
  bundle,
  screen,
  postId,
  choice,
  what: named,
  cover = 'veil',
  buy,
  onBought,
  ...request
}: PurchaseConfig<Reply>) {
  const { idramPay, telcellPay, setupPaymentRedirect } = usePaymentHook();
  const navigation = use(NavigationContext);
  const { data: wallet } = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [{ isBundleSelected = false, selectedPaymentOption }, setPaymentChoice] = useState<PaymentChoice>({
    selectedPaymentOption: PaymentMethodEnum.IDRAM,
  });
  const [isProcessing, setIsProcessing] = useState(false);
  const [error, setError] = useState('');
  const [isPaid, setIsPaid] = useState(false);
  const cost = readPrice(price);
  const shortfall = cost - readMoney(wallet?.balance);
  const validation = usePaymentAmountValidation({ diffOfWalletAndPrice: shortfall });

  const chosen = JSON.stringify([screen, String(postId), choice]);
  const what = named ?? chosen;
  /** How much is going on that a press must not add to. */
  const running = useRef(0);
  const visits = useRef(0);
  const stopWaiting = useRef<() => void>(undefined);

  const run = async (work: () => Promise<void>) => {
    running.current += 1;
    await work().finally(() => {
      running.current -= 1;
    });
  };

  /** Whoever comes back from paying now buys nothing. */
  const forget = () => {
    stopWaiting.current?.();
    if (stopWaiting.current) forgetHandOff();
    stopWaiting.current = undefined;
  };

  /** While what sold it goes, nobody needs to hear that the rest of the money wouldn't do for another. */
  const finish = (reply: Partial<Reply>) => {
    setIsPaid(true);
    onBought?.(reply);
  };

  const send = async (onLack?: (missing: number) => void) => {
    const sending = buy && {
      buy: () => {
        forget();
        return buy({ isBundleSelected });
      },
    };
    const payment = isBundleSelected ? { payment: bundle } : { price: cost, onLack };
    if (cover === 'processing') setIsProcessing(true);
    const reply = await sendPurchase({ ...request, ...sending }, { what, ...payment, hasVeil: cover === 'veil' });
    if (cover === 'processing') setIsProcessing(false);
    if (reply) finish(reply);
  };

  const waitForReturn = (isIdramSelected: boolean) => {
    forget();
    if (!isResumed(screen)) return;
    const leftAt = Date.now();
    const goOn = () => (shown.get(what) ?? (() => run(send)))();
    stopWaiting.current = setupPaymentRedirect(screen, goOn, readWallet, {
      itemId: postId,
      isNeedToRefillBalance: true,
      isIdramSelected,
      requiredAmount: cost,
      setIsPaymentLoading: (isLoading) => {
        running.current += isLoading ? 1 : -1;
        setIsProcessing(isLoading);
      },
      setPaymentProcessingError: setError,
      isWanted: () => !wasSentSince(store.getState().purchases, what, leftAt),
    });
  };

  const topUp = async () => {
    if (!validation.getPaymentValidationResult()) return;
    const isIdramSelected = selectedPaymentOption === PaymentMethodEnum.IDRAM;
    waitForReturn(isIdramSelected);
    const amount = validation.getValidatedPaymentAmount();
    await (isIdramSelected ? idramPay : telcellPay)({ amount, screen, postId });
  };

  const payOnce = async () => {
    const visit = visits.current;
    setError('');
    setIsPaid(false);
    const booking = shortfall > 0 && !isBundleSelected && untilBooked();
    if (booking) {
      setIsProcessing(true);
      await booking;
      setIsProcessing(false);
      if (visit !== visits.current) return;
    }
    let missing = 0;
    await send((lack) => {
      missing = lack;
    });
    // People first see what lacks, and leave for no other amount than that.
    if (missing && missing === shortfall && !isPaid && visit === visits.current) await topUp();
  };

  const leave = useEffectEvent(() => {
    visits.current += 1;
    forget();
    setError('');
    setIsPaid(false);
    validation.clearError();
  });

  const sendLatest = useEffectEvent(() => run(send));

  useEffect(() => {
    const goOn = () => void sendLatest();
    shown.set(what, goOn);
    return () => {
      if (shown.get(what) === goOn) shown.delete(what);
    };
  }, [what]);

  useEffect(() => () => leave(), [chosen]);
  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);

  // Money may have come without a word, and a purchase been made.
  useReturnToForeground(readWallet);

  const isOver = useMadePurchase(what, () => finish({})) || isPaid;

  return {
    pay: () => {
      if (!running.current) run(payOnce);
    },
    /** What the wallet lacks; not a number until that is read. */
    shortfall: isOver ? 0 : shortfall,
    isBundleSelected,
    /** Cover the screen with `PaymentProcessing`. */
    isProcessing,
    /** Belongs under the price. */
    error,
    /** For the `PurchaseOptionsBlock`. */
    options: {
      price,
      chosen,
      isPaid: isOver,
      amountError: validation.amountError,
      onPaymentMethodChange: (next: PaymentChoice) => {
        if (next.isBundleSelected) forget();
        setPaymentChoice(next);
      },
      onAmountValidationChange: (amount: number) => {
        validation.setEnteredAmount(amount);
        validation.clearError();
      },
    },
  };
}
