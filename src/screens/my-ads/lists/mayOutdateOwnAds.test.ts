/*
 * Checks which events make `mayOutdateOwnAds` say that the lists of own ads may be out of date.
 * Each case puts one ad into the active list, plans the server's answer, performs an action and
 * counts how often a listener with that predicate fires.
 */
import { startTestApp } from '../../../../test/startTestApp';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { walletApi } from '@/api/endpoints/wallet';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { setActiveItemsData } from '@/store/myItemsListSlice';
import { purchaseEnded, purchaseLost, purchaseSent, WALLET } from '@/store/purchasesSlice';
import { mayOutdateOwnAds } from './mayOutdateOwnAds';

const { market, store } = startTestApp();

/**
 * The id of the one ad in the active list; republishing 6 stands for an ad outside it.
 */
const SHOWN = 5;
const { deactivateItem, getItemRenewForm, republishItem } = myItemsApi.endpoints;
/**
 * Returns a function, so that nothing is dispatched while the table of cases is being built.
 */
const republish = (id: number) => () =>
  store.dispatch(republishItem.initiate({ id, isActive: true, fromWallet: true }));

const askForRenewal = () => store.dispatch(getItemRenewForm.initiate({ id: SHOWN }));

/**
 * The wallet's new balance shows how the lost purchase ended: 500 less the price of 300 is 200, so
 * '200' means it was made and '500' that it wasn't.
 */
const checkLostPurchase = (balance: string) => async () => {
  store.dispatch(purchaseSent({ what: 'republishing 5', purse: WALLET, price: 300, balance: 500 }));
  store.dispatch(purchaseLost('republishing 5'));
  await store.dispatch(walletApi.util.upsertQueryData('getWalletInfo', undefined, { balance }));
  store.dispatch(purchaseEnded('republishing 5'));
};

// The columns are the case's name, the server's raw answer, the action and whether a reload is
// expected.
test.each<[string, string, () => unknown, boolean]>([
  ['an ad of the active list is republished', '{"ok":1}', republish(SHOWN), false],
  ['another one is republished', '{"ok":1}', republish(6), true],
  ['a republishing is refused', '{"fail":1}', republish(SHOWN), true],
  ['an ad has a renewal to offer', '{"infoData":{}}', askForRenewal, false],
  ['it has none any more', '{"error":1}', askForRenewal, true],
  ['an answer is empty', '', () => store.dispatch(deactivateItem.initiate({ id: SHOWN })), true],
  ['a purchase without an answer was made', '', checkLostPurchase('200'), true],
  ['it was not made', '', checkLostPurchase('500'), false],
])('whether the lists of own ads may be out of date: %s', async (_, text, act, mayBeOutdated) => {
  const reload = jest.fn();
  // Listens before the list is filled, so filling it mustn't count as a reason to reload either.
  const stop = listenerMiddleware.startListening({ predicate: mayOutdateOwnAds, effect: reload });
  store.dispatch(setActiveItemsData({ list: [{ id: SHOWN } as MyItemCardData] }));
  market.plan({ method: 'User', text });
  await act();
  // The store is shared by the cases, so a listener left running would go on reacting in the next
  // ones.
  stop();
  expect(reload).toHaveBeenCalledTimes(mayBeOutdated ? 1 : 0);
});
