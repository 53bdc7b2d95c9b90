import type { Id } from '@/api/replies';
import type { WalletInfo } from '@/api/endpoints/WalletInfo';
import { TELCELL_PROCESSING_TIMEOUT } from '@/common/constants';
import { PaymentMethodEnum } from '@/common/enums';
import { readMoney } from '@/common/money';
import i18n from '@/i18n/i18n';
import { trackEvent } from '@/platform/analytics';
import { addAppStateListener, isAppInFront } from '@/platform/appState';
import { returnsByLink } from '@/platform/paymentApps';
import { type PaymentSource, setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { store } from '@/store/store';
import { claimReturn } from './handOff';
import { PostHogEvent } from './PostHogEvent';

type RedirectOptions = {
  /** The ad that is paid for; without it, any ad. */
  itemId?: Id;
  isNeedToRefillBalance?: boolean;
  isIdramSelected?: boolean;
  requiredAmount?: number;
  /** True from the return until `onPaid` or the error. */
  setIsPaymentLoading?: (isLoading: boolean) => void;
  setPaymentProcessingError?: (error: string) => void;
  /** If it returns false, a purchase that waits for money ends silently. */
  isWanted?: () => boolean;
};

/**
 * Runs `onPaid` when people are back from paying, at most once for each time that they left. The returned function
 * cancels this, unless they are back already.
 */
export function setupPaymentRedirect(
  source: PaymentSource,
  onPaid: () => void,
  refetchWallet: () => PromiseLike<{ data?: WalletInfo }>,
  {
    itemId,
    isNeedToRefillBalance,
    isIdramSelected,
    requiredAmount,
    setIsPaymentLoading,
    setPaymentProcessingError,
    isWanted = () => true,
  }: RedirectOptions = {},
) {
  const isBack = () => {
    const { screen, id, isPaymentCompleted } = store.getState().app.data.lastStateBeforeAppRedirection ?? {};
    const isMeant = screen === source && (!itemId || String(id) === String(itemId));
    return isMeant && (isPaymentCompleted || !returnsByLink);
  };

  const finish = async () => {
    const forget = isBack() && claimReturn();
    if (!forget) return;
    const method = isIdramSelected ? PaymentMethodEnum.IDRAM : PaymentMethodEnum.TELCELL;
    setIsPaymentLoading?.(true);
    await refetchWallet();
    forget();

    const awaited = isNeedToRefillBalance && !isIdramSelected ? requiredAmount : undefined;
    const isPaid = awaited === undefined || (await hasArrived(awaited));
    setIsPaymentLoading?.(false);
    if (!isWanted()) return;
    setPaymentProcessingError?.(isPaid ? '' : i18n.t('payment_processing_error'));
    if (!isPaid) return trackEvent(PostHogEvent.PAYMENT_FAILED, { method, source });
    trackEvent(PostHogEvent.PAYMENT_COMPLETED, { method, source, ...(awaited !== undefined && { amount: awaited }) });
    onPaid();
  };

  /** Gives Telcell's payment time to reach the wallet, then checks the balance. */
  const hasArrived = async (amount: number) => {
    await new Promise((resolve) => setTimeout(resolve, TELCELL_PROCESSING_TIMEOUT));
    if (!isWanted()) return false;
    const { data } = await refetchWallet();
    return readMoney(data?.balance) >= amount;
  };

  const stopWatchingState = addAppStateListener((state) => {
    if (state === 'active') finish();
  });
  // The link may arrive after the app is back in front.
  const stopWatchingLink = listenerMiddleware.startListening({
    actionCreator: setLastStateBeforeAppRedirection,
    effect: ({ payload }) => {
      if (payload.isPaymentCompleted && isAppInFront()) finish();
    },
  });

  return () => {
    stopWatchingState();
    stopWatchingLink();
  };
}
