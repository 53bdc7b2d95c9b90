import { walletApi } from '@/api/endpoints/wallet';
import { readAfresh } from '@/api/readAfresh';
import { store } from '@/store/store';

/** Reads the wallet afresh, for everybody who shows it. */
export const readWallet = () => store.dispatch(readAfresh(walletApi.endpoints.getWalletInfo, undefined));
