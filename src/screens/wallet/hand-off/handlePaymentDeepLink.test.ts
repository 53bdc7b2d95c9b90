import { type Navigation, openRoute } from '@/routing/openRoute';
import { type PaymentSource, setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { store } from '@/store/store';
import { handlePaymentDeepLink } from './handlePaymentDeepLink';
import { noteHandOff } from './handOff';

jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn() }));

const leave = (screen?: PaymentSource) => noteHandOff({ screen });
const restart = (screen: PaymentSource) =>
  store.dispatch(setLastStateBeforeAppRedirection({ screen, isPaymentCompleted: null }));

// The restart must come first: after the first `leave`, the app no longer counts as restarted.
test.each([
  ['for the promotion of an ad, in an app that has restarted', () => restart('promotion'), false],
  ['for the promotion of an ad', () => leave('promotion'), true],
  ['for a new ad', () => leave('add'), true],
  ['for a bundle', () => leave('AddBundleScreen'), true],
  ['for nothing in particular, after a new ad', () => [leave('add'), leave()], false],
])('back from paying %s', (_, begin, isAwaited) => {
  jest.mocked(openRoute).mockClear();
  begin();
  handlePaymentDeepLink(store.dispatch, {} as Navigation, store.getState().app);
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.isPaymentCompleted).toBe(isAwaited || null);
  expect(openRoute).toHaveBeenCalledTimes(isAwaited ? 0 : 1);
});
