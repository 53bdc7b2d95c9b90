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

/** What was paid through Telcell takes a moment to reach the wallet, counted from the return. Nothing if that is over. */
export function untilBooked() {
  const time = bookedAt - Date.now();
  return time > 0 ? new Promise((resolve) => setTimeout(resolve, time)) : undefined;
}

/**
 * Looks into the wallet whenever people come back after they have left to pay, until there is more in it. They may come
 * without a link that says so, and earlier than the money. Then the account's menu shows the new balance.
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
