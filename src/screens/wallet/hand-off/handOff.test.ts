import { walletApi } from '@/api/endpoints/wallet';
import { store } from '@/store/store';
import { claimReturn, noteHandOff } from './handOff';

test('a return counts once for each time that people have left to pay', () => {
  // Nobody has left to pay since the app started.
  expect(claimReturn()).toBeUndefined();
  noteHandOff({ screen: 'renew' });
  const forget = claimReturn();
  expect(claimReturn()).toBeUndefined();
  forget?.();
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.screen).toBe(null);
});

test('what people leave to pay for is noted only if the wallet’s balance is known', async () => {
  const note = () => {
    noteHandOff({ screen: 'renew', what: 'renewal of ad 7' });
    return store.getState().app.unfinishedPurchase;
  };
  // Stored as JSON, an unknown balance would be null, and any money would look like a payment after a restart.
  expect(note()).toBeNull();
  await store.dispatch(walletApi.util.upsertQueryData('getWalletInfo', undefined, { balance: '300 ֏' }));
  expect(note()).toEqual({ what: 'renewal of ad 7', balance: 300 });
});
