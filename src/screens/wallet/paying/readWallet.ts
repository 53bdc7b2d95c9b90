import { walletApi } from '@/api/endpoints/wallet';
import { readMoney } from '@/common/money';
import { store } from '@/store/store';

const ask = () =>
  store.dispatch(walletApi.endpoints.getWalletInfo.initiate(undefined, { forceRefetch: true, subscribe: false }));

let next: ReturnType<typeof ask> | Promise<Awaited<ReturnType<typeof ask>>> | undefined;

async function askAfterOthers() {
  await store.dispatch(walletApi.util.getRunningQueryThunk('getWalletInfo', undefined));
  next = undefined;
  return ask();
}

/**
 * Reads the wallet afresh, for everybody who shows it. An older read that is still under way may know nothing of the
 * latest payment, so it ends first.
 */
export const readWallet = () => (next ??= askAfterOthers());

/** Not a number unless the last read has ended well: an older balance may have been spent from elsewhere. */
export function getHeldBalance() {
  const { data, isSuccess } = walletApi.endpoints.getWalletInfo.select()(store.getState());
  return isSuccess ? readMoney(data.balance) : NaN;
}
