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
import { ignoreSecondTap } from '@/ui/secondTap';
import type { PaymentChoice } from '../terms/PurchaseOptionsBlock';
import { readWallet } from './readWallet';
import { type PurchaseRequest, sendPurchase } from './sendPurchase';
import { useMadePurchase } from './useMadePurchase';
import { useTopUp } from './useTopUp';

type Answer<Reply> = ReturnType<NonNullable<PurchaseRequest<Reply>['buy']>>;

type PurchaseConfig<Reply> = Omit<PurchaseRequest<Reply>, 'buy'> & {
  /** Identifies the purchase, such as "promotion of ad 7". While one is unsettled, the same isn't sent again. */
  what: string;
  /** The options chosen for it, such as a duration. When they change, errors and the typed amount are reset. */
  choice?: unknown;
  /** What people pay for, in the words of analytics. */
  screen: PaymentSource;
  postId?: Id;
  /** Without it, `pay` only tops up the wallet. */
  buy?: (payment: { isBundleSelected: boolean }) => Answer<Reply>;
  /** In dram. */
  price?: number | string;
  /** The payment from a bundle, if people choose that. */
  bundle?: Payment;
  /** What covers the screen while the purchase is sent; "processing" sets `isProcessing`. */
  cover?: 'veil' | 'processing' | 'none';
  /** `reply` is {} if the server's reply got lost. */
  onBought?: (reply: Partial<Reply>) => void;
};

/**
 * Buys something: from the wallet, topped up first if needed, or from a bundle. It stops waiting for the payment when
 * the calling component unmounts, so call it in a screen or in a sheet's content, not beside the sheet.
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
  const [paymentChoice, setPaymentChoice] = useState<PaymentChoice>({ selectedPaymentOption: PaymentMethodEnum.IDRAM });
  const { isBundleSelected = false, selectedPaymentOption } = paymentChoice;
  const [isSending, setIsSending] = useState(false);
  const [isFinished, setIsFinished] = useState(false);
  const isPaying = useRef(false);
  /** Goes up when people change their choice or close the page. What waits for money then ends. */
  const changes = useRef(0);

  const cost = readPrice(price);
  const shortfall = cost - readMoney(wallet?.balance);
  const chosen = JSON.stringify([what, choice]);
  /** True while the purchase is being sent, even if people have closed and reopened the screen meanwhile. */
  const isSent = useAppSelector(({ purchases }) => isUnderWay(purchases, what));

  /** Sets `isFinished`, or a closing sheet would show the amount missing for a second purchase. */
  const finish = (reply: Partial<Reply>) => {
    setIsFinished(true);
    // A second tap would hit what takes the place of the button.
    ignoreSecondTap();
    onBought?.(reply);
  };

  const send = async (terms: { onLack: (missing: number) => void; isWanted?: () => boolean }) => {
    const payment = isBundleSelected ? { payment: bundle } : { price: cost };
    const sending = buy && { buy: () => buy({ isBundleSelected }) };
    setIsSending(true);
    const reply = await sendPurchase(
      { ...request, ...sending },
      { what, ...payment, ...terms, hasVeil: cover === 'veil' },
    );
    setIsSending(false);
    if (reply) finish(reply);
  };

  const topUp = useTopUp({
    what,
    chosen,
    screen,
    postId,
    price: isBundleSelected ? 0 : cost,
    shortfall,
    method: selectedPaymentOption,
    buy: () => {
      const change = changes.current;
      return send({ onLack: () => {}, isWanted: () => change === changes.current });
    },
  });
  const isOver = useMadePurchase(what, () => finish({})) || isFinished;

  const payOnce = async () => {
    const change = changes.current;
    setIsFinished(false);
    if (!isBundleSelected) await topUp.settle();
    if (change !== changes.current) return;
    let missing = 0;
    await send({
      onLack: (lack) => {
        missing = lack;
      },
    });
    // People leave to pay only if they have already seen this missing amount.
    const isSeen = missing === shortfall && !isOver;
    const isInFront = () => change === changes.current && (!navigation || navigation.isFocused());
    if (missing && isSeen && isInFront()) await topUp.leaveToPay(isInFront);
  };

  const reset = useEffectEvent(() => {
    topUp.clearErrors();
    setIsFinished(false);
  });
  useEffect(
    () => () => {
      changes.current += 1;
      reset();
    },
    [chosen],
  );
  useEffect(() => navigation?.addListener('blur', () => reset()), [navigation]);

  // Meanwhile, money may have arrived, or a purchase without a reply may have gone through.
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
    /** The amount missing in the wallet; NaN until the balance is loaded. */
    shortfall: isOver ? 0 : shortfall,
    isBundleSelected,
    /** While true, cover the screen with `PaymentProcessing`. */
    isProcessing: topUp.isProcessing || (cover === 'processing' && (isSending || isSent)),
    /** To show under the price. */
    error: topUp.error,
    /** For the `PurchaseOptionsBlock`. */
    options: {
      price,
      chosen,
      isPaid: isOver,
      amountError: topUp.amountError,
      paymentChoice,
      onPaymentMethodChange: setPaymentChoice,
      onAmountValidationChange: topUp.setAmount,
    },
  };
}
