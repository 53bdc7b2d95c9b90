/*
 * Checks that a payment link either marks the stored payment as completed, for a screen that waits
 * for it, or opens a route, but not both.
 */
import { type Navigation, openRoute } from '@/routing/openRoute';
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { store } from '@/store/store';
import { handlePaymentDeepLink } from './handlePaymentDeepLink';

jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn() }));

test.each([
  ['promotion', true],
  ['add', true],
  ['AddBundleScreen', false],
  [null, false],
] as const)('back from paying for %s, somebody waits for it: %s', (screen, isWaiting) => {
  // The cases share one mock, so earlier calls would spoil the count.
  jest.mocked(openRoute).mockClear();
  store.dispatch(setLastStateBeforeAppRedirection({ screen, isPaymentCompleted: null }));
  handlePaymentDeepLink(store.dispatch, {} as Navigation, store.getState().app);
  // Without a waiting screen the flag keeps the null it was given above.
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.isPaymentCompleted).toBe(isWaiting || null);
  expect(openRoute).toHaveBeenCalledTimes(isWaiting ? 0 : 1);
});
