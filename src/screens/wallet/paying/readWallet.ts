import { walletApi } from '@/api/endpoints/wallet';
import { reloadQuery } from '@/api/reloadQuery';
import { readMoney } from '@/common/money';
import { store } from '@/store/store';

const { getWalletInfo } = walletApi.endpoints;

/** Reloads the wallet for all screens that show it. */
export const readWallet = () => store.dispatch(reloadQuery(getWalletInfo, undefined));

/** The balance when the wallet was last loaded; NaN before that. */
export const getBalance = () => readMoney(getWalletInfo.select()(store.getState()).data?.balance);
