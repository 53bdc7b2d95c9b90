import { walletApi } from '@/api/endpoints/wallet';
import { readAfresh } from '@/api/readAfresh';
import { readMoney } from '@/common/money';
import { store } from '@/store/store';

/** Reads the wallet afresh, for everybody who shows it. */
export const readWallet = () => store.dispatch(readAfresh(walletApi.endpoints.getWalletInfo, undefined));

/** Not a number unless the last read has ended well: an older balance may have been spent from elsewhere. */
export function getHeldBalance() {
  const { data, isSuccess } = walletApi.endpoints.getWalletInfo.select()(store.getState());
  return isSuccess ? readMoney(data.balance) : NaN;
}
