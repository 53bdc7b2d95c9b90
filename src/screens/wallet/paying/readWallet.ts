import { walletApi } from '@/api/endpoints/wallet';
import { reloadQuery } from '@/api/reloadQuery';
import { store } from '@/store/store';

/** Reloads the wallet for all screens that show it. */
export const readWallet = () => store.dispatch(reloadQuery(walletApi.endpoints.getWalletInfo, undefined));
