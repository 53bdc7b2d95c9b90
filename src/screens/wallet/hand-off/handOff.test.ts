import { walletApi } from '@/api/endpoints/wallet';
import { PaymentMethodEnum } from '@/common/enums';
import { store } from '@/store/store';
import { noteHandOff } from './handOff';

test('what people leave to pay for is noted only if the wallet’s balance is known', async () => {
  const note = () => {
    noteHandOff(PaymentMethodEnum.IDRAM, { screen: 'renew', what: 'renewal of ad 7' });
    return store.getState().app.unfinishedPurchase;
  };
  // Stored as JSON, an unknown balance would be null, and any money would look like a payment after a restart.
  expect(note()).toBeNull();
  await store.dispatch(walletApi.util.upsertQueryData('getWalletInfo', undefined, { balance: '300 ֏' }));
  expect(note()).toEqual({ what: 'renewal of ad 7', balance: 300 });
});
