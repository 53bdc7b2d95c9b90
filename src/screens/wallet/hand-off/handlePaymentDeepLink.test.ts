/*
 * Checks the two ways in which the return link can end: an open page with the choice that was paid
 * for gets the completed flag, and in all other rows the account opens instead. Each row's `begin`
 * sets up what people left for, while the same page stays open.
 */
import { PaymentMethodEnum } from '@/common/enums';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { setUnfinishedPurchase } from '@/store/appSlice';
import { store } from '@/store/store';
import { addPage } from './followPayments';
import { handlePaymentDeepLink } from './handlePaymentDeepLink';
import { noteHandOff } from './handOff';

jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn() }));
jest.mock('../paying/readWallet', () => ({ getBalance: () => 300 }));

const page = { what: 'top 7', chosen: 'top 7 for 3 days', buy: () => {}, showUnpaid: () => {}, wait: () => {} };
/**
 * Without a purchase, `what` is undefined and nothing is stored as unfinished, so no page can be
 * waiting.
 */
const leave = (purchase = {}) => noteHandOff(PaymentMethodEnum.IDRAM, { screen: 'promotion', ...purchase });

// The restart must come first: after the first `leave`, the app no longer counts as restarted.
test.each([
  [
    'for an ad’s promotion, in an app that has restarted',
    () => store.dispatch(setUnfinishedPurchase({ what: page.what, balance: 0 })),
    false,
  ],
  ['for what is on the page', () => leave(page), true],
  ['for what was on the page', () => leave({ ...page, chosen: 'top 7 for 9 days' }), false],
  ['for nothing in particular', () => leave(), false],
])('back from paying %s', (_, begin, isAwaited) => {
  // Leaves only this row's calls to count. The completed flag stays in the store after the second
  // row, until the next `leave` resets it.
  jest.mocked(openRoute).mockClear();
  const close = addPage(() => page);
  begin();
  handlePaymentDeepLink(store.dispatch, {} as Navigation);
  expect(!!store.getState().app.data.lastStateBeforeAppRedirection?.isPaymentCompleted).toBe(isAwaited);
  expect(openRoute).toHaveBeenCalledTimes(isAwaited ? 0 : 1);
  close();
});
