/*
 * Runs `finishSignIn` with the app's store and a test server, while the routing functions are
 * mocks. Each test first stores what awaits the sign-in, a pressed heart or a redirect, and then
 * looks at the requests, the store or the calls to the mocks. The tests share one store, so the
 * saved ads and the awaited item are set anew before each of them, and the API cache is emptied
 * afterwards.
 */
import { waitFor } from '@testing-library/react';
import { startTestApp } from '../../../../test/startTestApp';
import { api } from '@/api/api';
import { appApi } from '@/api/endpoints/app';
import type { Navigation } from '@/routing/openRoute';
import { navigateAfterLogin } from '@/routing/navigateAfterLogin';
import { replaceRoute } from '@/routing/openRoute';
import { removeAllSavedAds } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { setAwaitingSavedItem, setRedirectAfterLogin } from '@/store/temporaryConfigSlice';
import { finishSignIn } from './finishSignIn';

// Jest lifts these calls above the imports, so `finishSignIn` already gets the mocks.
jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn(), replaceRoute: jest.fn() }));
jest.mock('@/routing/navigateAfterLogin', () => ({ navigateAfterLogin: jest.fn() }));

const navigation = { getParent: () => undefined, isFocused: () => true } as unknown as Navigation;
/**
 * The `id` matters: the tests use it to tell the person's own ads and profile from those of
 * others.
 */
const session = { userToken: 't', id: 1 };
const saved = () => store.getState().savedItems.adIds;
/**
 * Read before any test changes the store; being equal to it later shows that nothing awaited is
 * left over.
 */
const { temporaryConfig: startConfig } = store.getState();
const { market } = startTestApp();
let ad: { id: number };

beforeEach(() => {
  // Takes an ad of another seller, not one of the person's own.
  [ad] = [...market.state().ads.values()].filter(({ sellerId }) => sellerId !== session.id);
  store.dispatch(removeAllSavedAds());
  store.dispatch(setAwaitingSavedItem({ kind: 'ad', item: { id: ad.id } }));
  jest.clearAllMocks();
});
afterEach(() => {
  store.dispatch(api.util.resetApiState());
});

test.each([
  ['ad', 'ads'],
  ['user', 'users'],
  ['search', 'searches'],
] as const)('the %s whose heart was pressed is saved before the rest is reloaded, once', async (kind, collection) => {
  // Keeps a subscription to `getAppInit` open, so that there is a loaded query to reload after the
  // sign-in.
  const appInit = store.dispatch(appApi.endpoints.getAppInit.initiate({}));
  await appInit;
  // Requests up to here belong to the first load and are cut off below.
  const known = market.requests().length;
  const item = kind === 'ad' ? { id: ad.id } : { id: 7 };
  store.dispatch(setAwaitingSavedItem({ kind, item }));
  await finishSignIn(navigation, { session, asksForPush: false });
  // Only counts the entries: `getAppInit` may have given a saved search another id by now.
  await waitFor(() => expect(Object.keys(store.getState().savedItems[collection])).toHaveLength(1));
  // Waits for the reloads still running; otherwise the counts below could come too early.
  await Promise.all(store.dispatch(api.util.getRunningQueriesThunk()));
  const [first, ...others] = market
    .requests()
    .slice(known)
    .map(({ method }) => method);
  // The heart has to reach the server first, so that the reloaded data already contains it.
  expect(first).toMatch(/^User\/toggleSaved/);
  for (const method of ['App/init', 'User/me']) expect(others.filter((other) => other === method)).toHaveLength(1);
  expect(market.state().accounts.get(1)?.saved[collection]).toMatchObject([{ id: String(item.id) }]);
  appInit.unsubscribe();
});

test('people who sign in as the seller whose heart they pressed don’t follow themselves', async () => {
  // The id is text here but a number in `session`, so the comparison must hold across both types.
  store.dispatch(setAwaitingSavedItem({ kind: 'user', item: { id: '1' } }));
  await finishSignIn(navigation, { session, asksForPush: false });
  expect(market.requests('User/toggleSavedUser')).toEqual([]);
  expect(store.getState().temporaryConfig).toEqual(startConfig);
});

test('an ad that couldn’t be saved still opens; a failed reload doesn’t stop the redirect', async () => {
  // The one dropped request leaves nothing saved, yet the ad is still opened through
  // `replaceRoute`.
  market.plan({ method: 'User/toggleSavedAd', times: 1, drop: true });
  await finishSignIn(navigation, { session, asksForPush: false });
  expect(saved()).toEqual([]);
  expect(replaceRoute).toHaveBeenCalledTimes(1);
  expect(navigateAfterLogin).not.toHaveBeenCalled();

  // Now a redirect is waiting, and the reload of its ad fails once with status 500.
  store.dispatch(setRedirectAfterLogin({ screen: 'SendMessageScreen', refetchItemId: ad.id }));
  market.plan({ method: 'Item/getInfo', times: 1, status: 500 });
  await finishSignIn(navigation, { session, asksForPush: false });
  expect(navigateAfterLogin).toHaveBeenCalledTimes(1);
  expect(store.getState().temporaryConfig).toEqual(startConfig);
  expect(store.getState().overlay.active).toBe(false);
});

test('only messages continue a conversation, and people who have left aren’t redirected', async () => {
  market.plan({ method: 'Item/getInfo', merge: { conversation_sid: 'c9' } });
  const follow = (screen: string, isFocused: boolean) => {
    store.dispatch(setRedirectAfterLogin({ screen, refetchItemId: ad.id }));
    return finishSignIn({ ...navigation, isFocused: () => isFocused }, { session, asksForPush: false });
  };
  // The three calls differ in screen and focus; the last one stands for people who have left.
  await follow('SendMessageScreen', true);
  await follow('WriteReviewScreen', true);
  await follow('SendMessageScreen', false);
  // Three calls leave two entries: without focus there is no redirect, and the review screen gets
  // no `conversation_sid`.
  const reloaded = jest
    .mocked(navigateAfterLogin)
    .mock.calls.map(([, { screen }, record]) => [screen, record?.conversation_sid]);
  expect(reloaded).toEqual([
    ['SendMessageScreen', 'c9'],
    ['WriteReviewScreen', undefined],
  ]);
});
