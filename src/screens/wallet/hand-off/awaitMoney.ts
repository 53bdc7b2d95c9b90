import { api } from '@/api/api';
import { walletApi } from '@/api/endpoints/wallet';
import { readMoney } from '@/common/money';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { sameSession } from '@/store/sameSession';
import { store } from '@/store/store';
import { getBalance } from '../paying/readWallet';

let stop: (() => void) | undefined;

/** Whether people have left to pay, and the wallet hasn't shown the money yet. */
export const isMoneyAwaited = () => !!stop;

/** As soon as a reply about the wallet shows more money than now, reloads the account menu and calls `onArrival`. */
export function awaitMoney(onArrival?: () => void) {
  const before = getBalance();
  const isSameSession = sameSession(store.getState);

  stop?.();
  const stopListening = listenerMiddleware.startListening({
    matcher: walletApi.endpoints.getWalletInfo.matchFulfilled,
    effect: ({ payload }) => {
      if (!isSameSession()) return stop?.();
      if (!(readMoney(payload.balance) > before)) return;
      stop?.();
      store.dispatch(api.util.invalidateTags(['AccountMenu']));
      onArrival?.();
    },
  });
  stop = () => {
    stop = undefined;
    stopListening();
  };
}
