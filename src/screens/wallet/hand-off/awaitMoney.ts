import { api } from '@/api/api';
import { walletApi } from '@/api/endpoints/wallet';
import { TELCELL_PROCESSING_TIMEOUT } from '@/common/constants';
import { PaymentMethodEnum } from '@/common/enums';
import { readMoney } from '@/common/money';
import { addAppStateListener } from '@/platform/appState';
import { sameSession } from '@/store/sameSession';
import { store } from '@/store/store';
import { readWallet } from '../paying/readWallet';

let stop = () => {};
let bookedAt = 0;

/** Resolves when a payment by Telcell has had time to reach the wallet; undefined if none is on its way. */
export function untilBooked() {
  const time = bookedAt - Date.now();
  return time > 0 ? new Promise((resolve) => setTimeout(resolve, time)) : undefined;
}

/**
 * After people have left to pay, checks the balance at each return to the app until it has grown, then reloads the
 * account menu. They may return without a link, and before the money has arrived.
 */
export function awaitMoney(method: PaymentMethodEnum, onArrival?: () => void) {
  const { data } = walletApi.endpoints.getWalletInfo.select()(store.getState());
  const before = readMoney(data?.balance);
  const isSameSession = sameSession(store.getState);
  let isWaiting = true;
  let isBack = false;

  const look = async () => {
    const { data: wallet } = await readWallet();
    if (!isWaiting || !(readMoney(wallet?.balance) > before)) return;
    stop();
    bookedAt = 0;
    store.dispatch(api.util.invalidateTags(['AccountMenu']));
    onArrival?.();
  };

  stop();
  const stopListening = addAppStateListener(async (state) => {
    if (!isSameSession()) return stop();
    if (state !== 'active') return;
    if (method === PaymentMethodEnum.TELCELL && !isBack) bookedAt = Date.now() + TELCELL_PROCESSING_TIMEOUT;
    isBack = true;
    await look();
    const booking = untilBooked();
    if (!booking) return;
    await booking;
    if (isWaiting) await look();
  });
  stop = () => {
    isWaiting = false;
    stopListening();
  };
}
