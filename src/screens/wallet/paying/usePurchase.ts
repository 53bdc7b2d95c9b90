import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '@/api/replies';
import type { WalletInfo } from '@/api/endpoints/WalletInfo';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { PaymentMethodEnum } from '@/common/enums';
import { getPaymentAmount, readMoney, readPrice } from '@/common/money';
import i18n from '@/i18n/i18n';
import { addAppStateListener } from '@/platform/appState';
import type { PaymentSource } from '@/store/appSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { endAttempts, joinAttempts } from './attempts';
import { forgetHandOff } from './handOff';
import { isResumed } from './PaymentScreen';
import type { PaymentChoice } from './PurchaseOptionsBlock';
import { readWallet } from './readWallet';
import { type PurchaseRequest, sendPurchase } from './sendPurchase';
import { usePaymentAmountValidation } from './usePaymentAmountValidation';
import { usePaymentHook } from './usePaymentHook';

/** Without `buy`, pay only tops the wallet up. */
type PurchaseConfig<Reply> = Partial<PurchaseRequest<Reply>> & {
  /** In dram. What costs nothing now is bought without a look at the wallet. */
  price?: number | string;
  /** Names the purchase while people are away paying. Those of `PaymentScreen` go on by themselves afterwards. */
  screen?: PaymentSource;
  postId?: Id;
  /** All else that tells what is bought, such as a service and its duration: another choice is another purchase. */
  choice?: unknown;
  /** Pay doesn't wait until the wallet is known: the server refuses when funds lack. */
  buysUnread?: boolean;
  /** What is over the screen while the purchase is sent; "processing" raises `isProcessing`. */
  cover?: 'veil' | 'processing' | 'none';
  /** The reply is empty if it was lost on the way. */
  onBought?: (reply: Partial<Reply>) => void;
};

const refuseUnreadable = ({ balance }: WalletInfo) =>
  Number.isNaN(readMoney(balance)) ? i18n.t('server_error') : undefined;

/** The purchases on show. One whose screen was left, and opened again, goes on where people see it. */
const shown = new Map<string, () => void>();

/**
 * Sells something: from the wallet, after a top-up where that lacks money, or from a bundle. What it waits for ends with
 * the component that calls it, so that is a screen, or what a sheet holds; never a component beside its sheet.
 */
export function usePurchase<Reply extends object>({
  price,
  screen,
  postId,
  choice,
  buysUnread = false,
  cover = 'veil',
  buy,
  onBought,
  ...request
}: PurchaseConfig<Reply>) {
  const { idramPay, telcellPay, setupPaymentRedirect } = usePaymentHook();
  const navigation = use(NavigationContext);
  const { data: wallet, refetch } = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [{ isBundleSelected, selectedPaymentOption }, setPaymentChoice] = useState<PaymentChoice>({
    selectedPaymentOption: PaymentMethodEnum.IDRAM,
  });
  const [isProcessing, setIsProcessing] = useState(false);
  const [error, setError] = useState('');
  const cost = readPrice(price);
  const shortfall = cost - readMoney(wallet?.balance);
  const validation = usePaymentAmountValidation({ diffOfWalletAndPrice: shortfall });

  const purchase = JSON.stringify([screen, String(postId), choice]);
  /** How much is going on that a press must not add to. */
  const running = useRef(0);
  const hasLeftToPay = useRef(false);
  const lastTry = useRef<number>(undefined);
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

  const send = async () => {
    if (!buy) return;
    forget();
    endAttempts(purchase);
    if (cover === 'processing') setIsProcessing(true);
    const payment = { isBundleSelected: !!isBundleSelected };
    const terms = { price: isBundleSelected ? 0 : cost, lastTry, hasVeil: cover === 'veil' };
    const reply = await sendPurchase({ ...request, buy }, payment, terms);
    if (cover === 'processing') setIsProcessing(false);
    if (reply) onBought?.(reply);
  };

  const waitForReturn = (isIdramSelected: boolean) => {
    forget();
    if (!isResumed(screen)) return;
    const goOn = () => (shown.get(purchase) ?? (() => run(send)))();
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
      signal: joinAttempts(purchase),
    });
  };

  const topUp = async (missing: number) => {
    const { minAmount, getPaymentValidationResult, getValidatedPaymentAmount } = validation;
    // The field offers another amount as soon as the wallet holds another balance.
    const offered = Math.ceil(getPaymentAmount({ diffOfWalletAndPrice: missing, minAmount }));
    const amounts = missing === shortfall ? undefined : { enteredAmount: offered, diffOfWalletAndPrice: missing };
    if (!getPaymentValidationResult(amounts)) return;

    const isIdramSelected = selectedPaymentOption === PaymentMethodEnum.IDRAM;
    waitForReturn(isIdramSelected);
    hasLeftToPay.current = true;
    await (isIdramSelected ? idramPay : telcellPay)({ amount: getValidatedPaymentAmount(amounts), screen, postId });
  };

  const payOnce = async () => {
    setError('');
    if (isBundleSelected || !cost) return send();

    const isUnread = Number.isNaN(shortfall);
    let missing = shortfall;
    if (hasLeftToPay.current || (isUnread && !buysUnread)) {
      const attempt = joinAttempts(purchase);
      // The first read may still be under way, and will do; after a payment only a new one counts.
      const read = hasLeftToPay.current ? readWallet : refetch;
      const reading = await withLoadingVeil(read, { errorOf: refuseUnreadable });
      if (!reading || isUnread || attempt.aborted) return;
      missing = cost - readMoney(reading.balance);
    }
    await (missing > 0 ? topUp(missing) : send());
  };

  const leave = useEffectEvent(() => {
    forget();
    lastTry.current = undefined;
    setError('');
  });

  const sendLatest = useEffectEvent(() => run(send));

  useEffect(() => {
    const goOn = () => void sendLatest();
    shown.set(purchase, goOn);
    return () => {
      if (shown.get(purchase) === goOn) shown.delete(purchase);
      leave();
    };
  }, [purchase]);

  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);

  // Money may have come without a word.
  useEffect(() => addAppStateListener((state) => void (state === 'active' && readWallet())), []);

  return {
    pay: () => {
      if (!running.current) run(payOnce);
    },
    /** What the wallet lacks; not a number until that is read. */
    shortfall,
    isBundleSelected: !!isBundleSelected,
    /** Cover the screen with `PaymentProcessing`. */
    isProcessing,
    /** Belongs under the price. */
    error,
    /** For the `PurchaseOptionsBlock`. */
    options: {
      price,
      amountError: validation.amountError,
      onPaymentMethodChange: (chosen: PaymentChoice) => {
        if (chosen.isBundleSelected) forget();
        setPaymentChoice(chosen);
      },
      onAmountValidationChange: (amount: number) => {
        validation.setEnteredAmount(amount);
        validation.clearError();
      },
    },
  };
}
