import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '@/api/replies';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { PaymentMethodEnum } from '@/common/enums';
import { readMoney, readPrice } from '@/common/money';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { withPaymentWindow } from '@/platform/paymentApps';
import type { PaymentSource } from '@/store/appSlice';
import { useAppSelector } from '@/store/hooks';
import { isUnderWay, type Payment } from '@/store/purchasesSlice';
import type { PaymentChoice } from '../terms/PurchaseOptionsBlock';
import { readWallet } from './readWallet';
import { type PurchaseRequest, sendPurchase } from './sendPurchase';
import { useMadePurchase } from './useMadePurchase';
import { useTopUp } from './useTopUp';

type Answer<Reply> = ReturnType<NonNullable<PurchaseRequest<Reply>['buy']>>;

type PurchaseConfig<Reply> = Omit<PurchaseRequest<Reply>, 'buy'> & {
  /** What is bought, and for which ad. Of the same nobody wants a second one before the first is settled. */
  what: string;
  /** What can be chosen for it, such as a duration. With another choice, what was said and typed goes. */
  choice?: unknown;
  /** Names the purchase while people are away paying. Only those in `PaymentScreen` go on by themselves after a top-up. */
  screen?: PaymentSource;
  postId?: Id;
  /** Without it, pay only tops the wallet up. */
  buy?: (payment: { isBundleSelected: boolean }) => Answer<Reply>;
  /** In dram. */
  price?: number | string;
  /** What a bundle would pay instead. */
  bundle?: Payment;
  /** What is over the screen while the purchase is sent; "processing" raises `isProcessing`. */
  cover?: 'veil' | 'processing' | 'none';
  /** The reply is empty if it was lost on the way. */
  onBought?: (reply: Partial<Reply>) => void;
};

/**
 * Sells something: from the wallet, after a top-up where that lacks money, or from a bundle. What it waits for ends with
 * the component that calls it, so that is a screen, or what a sheet holds; never a component beside its sheet.
 */
export function usePurchase<Reply extends object>({
  what,
  choice,
  screen,
  postId,
  price,
  bundle,
  cover = 'veil',
  buy,
  onBought,
  ...request
}: PurchaseConfig<Reply>) {
  const navigation = use(NavigationContext);
  const { data: wallet } = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [{ isBundleSelected = false, selectedPaymentOption }, setPaymentChoice] = useState<PaymentChoice>({
    selectedPaymentOption: PaymentMethodEnum.IDRAM,
  });
  const [isSending, setIsSending] = useState(false);
  const [isFinished, setIsFinished] = useState(false);
  const isPaying = useRef(false);
  /** Counts how often something else was chosen, or the screen was left. */
  const changes = useRef(0);

  const cost = readPrice(price);
  const shortfall = cost - readMoney(wallet?.balance);
  const chosen = JSON.stringify([what, choice]);
  /** Also from an earlier opening. */
  const isSent = useAppSelector(({ purchases }) => isUnderWay(purchases, what));

  /** A sheet on its way out mustn't say that the wallet lacks money for a second one. */
  const finish = (reply: Partial<Reply>) => {
    setIsFinished(true);
    onBought?.(reply);
  };

  const send = async (onLack?: (missing: number) => void) => {
    const payment = isBundleSelected ? { payment: bundle } : { price: cost, onLack };
    const sending = buy && {
      buy: () => {
        topUp.forget();
        return buy({ isBundleSelected });
      },
    };
    setIsSending(true);
    const reply = await sendPurchase({ ...request, ...sending }, { what, ...payment, hasVeil: cover === 'veil' });
    setIsSending(false);
    if (reply) finish(reply);
  };

  const topUp = useTopUp({ what, chosen, screen, postId, price: cost, shortfall, onPaid: () => void send() });
  const isOver = useMadePurchase(what, () => finish({})) || isFinished;

  const payOnce = async () => {
    const change = changes.current;
    setIsFinished(false);
    if (!isBundleSelected) await topUp.settle();
    if (change !== changes.current) return;
    let missing = 0;
    await send((lack) => {
      missing = lack;
    });
    // People first see what lacks, and leave for no other amount than that.
    const isSeen = missing === shortfall && !isOver;
    if (missing && isSeen && change === changes.current) await topUp.leaveToPay(selectedPaymentOption);
  };

  const leave = useEffectEvent(() => {
    changes.current += 1;
    topUp.reset();
    setIsFinished(false);
  });
  useEffect(() => () => leave(), [chosen]);
  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);

  // Money may have come without a word, and a purchase been made.
  useReturnToForeground(readWallet);

  return {
    pay: async () => {
      if (isPaying.current || topUp.isProcessing) return;
      isPaying.current = true;
      const mayLeave = !isBundleSelected && !isOver && topUp.canLeave();
      await (mayLeave ? withPaymentWindow(payOnce) : payOnce()).finally(() => {
        isPaying.current = false;
      });
    },
    /** What the wallet lacks; not a number until that is read. */
    shortfall: isOver ? 0 : shortfall,
    isBundleSelected,
    /** Cover the screen with `PaymentProcessing`. */
    isProcessing: topUp.isProcessing || (cover === 'processing' && (isSending || isSent)),
    /** Belongs under the price. */
    error: topUp.error,
    /** For the `PurchaseOptionsBlock`. */
    options: {
      price,
      chosen,
      isPaid: isOver,
      amountError: topUp.amountError,
      onPaymentMethodChange: (next: PaymentChoice) => {
        if (next.isBundleSelected) topUp.forget();
        setPaymentChoice(next);
      },
      onAmountValidationChange: topUp.setAmount,
    },
  };
}
