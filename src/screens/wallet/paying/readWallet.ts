import { walletApi } from '@/api/endpoints/wallet';
import { readAfresh } from '@/api/readAfresh';
import { store } from '@/store/store';

/** Reloads the wallet for all screens that show it. */
export const readWallet = () => store.dispatch(readAfresh(walletApi.endpoints.getWalletInfo, undefined));
