import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { api } from '@/api/api';
import { appApi } from '@/api/endpoints/app';
import type { Navigation } from '@/routing/openRoute';
import { navigateAfterLogin } from '@/routing/navigateAfterLogin';
import { replaceRoute } from '@/routing/openRoute';
import { removeAllSavedAds } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { clearAwaitingSavedItem, setAwaitingSavedItem, setRedirectAfterLogin } from '@/store/temporaryConfigSlice';
import { finishSignIn } from './finishSignIn';

jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn(), replaceRoute: jest.fn() }));
jest.mock('@/routing/navigateAfterLogin', () => ({ navigateAfterLogin: jest.fn() }));

const navigation = { getParent: () => undefined, isFocused: () => true } as unknown as Navigation;
const session = { userToken: 't', id: 1 };
const saved = () => store.getState().savedItems.adIds;
const { temporaryConfig: startConfig } = store.getState();
const { market } = startTestApp();
let ad: { id: number };

beforeEach(() => {
  [ad] = [...market.state().ads.values()].filter(({ sellerId }) => sellerId !== session.id);
  store.dispatch(removeAllSavedAds());
  store.dispatch(setAwaitingSavedItem({ id: ad.id }));
  jest.clearAllMocks();
});
afterEach(() => {
  store.dispatch(api.util.resetApiState());
});

test('the ad whose heart was pressed is saved, even if a late reply to an earlier request lacks it', async () => {
  const appInit = store.dispatch(appApi.endpoints.getAppInit.initiate({}));
  await appInit;
  const nothing = { list: [] };
  const savedItems = { ads: nothing, searches: nothing, users: nothing };
  const { open, opened } = createGate();
  market.plan({ method: 'App/init', times: 1, until: opened, merge: { extra: { savedItems } } });
  await finishSignIn(navigation, { session, refresh: 'appInit', asksForPush: false });
  open();
  await Promise.all(store.dispatch(api.util.getRunningQueriesThunk()));
  expect(saved()).toEqual([String(ad.id)]);
  expect(market.state().accounts.get(1)?.saved.ads).toMatchObject([{ id: String(ad.id) }]);
  expect(replaceRoute).toHaveBeenCalledWith(navigation, 'ItemViewScreen', { item: { id: ad.id } });
  expect(store.getState().temporaryConfig).toEqual(startConfig);
  appInit.unsubscribe();
});

test('an ad that couldn’t be saved still opens; a failed reload doesn’t stop the redirect', async () => {
  store.dispatch(setRedirectAfterLogin({ screen: 'SendMessageScreen', refetchItemId: ad.id }));
  market.plan({ method: 'User/toggleSavedAd', times: 1, drop: true });
  await finishSignIn(navigation, { session, refresh: 'appInit', asksForPush: false });
  expect(saved()).toEqual([]);
  expect(replaceRoute).toHaveBeenCalledTimes(1);
  expect(navigateAfterLogin).not.toHaveBeenCalled();

  market.plan({ method: 'Item/getInfo', times: 1, status: 500 });
  await finishSignIn(navigation, { session, refresh: 'appInit', asksForPush: false });
  expect(navigateAfterLogin).toHaveBeenCalledTimes(1);
  expect(store.getState().temporaryConfig).toEqual(startConfig);
  expect(store.getState().overlay.active).toBe(false);
});

test('only messages continue a conversation, and people who have left aren’t redirected', async () => {
  store.dispatch(clearAwaitingSavedItem());
  market.plan({ method: 'Item/getInfo', merge: { conversation_sid: 'c9' } });
  const follow = (screen: string, isFocused: boolean) => {
    store.dispatch(setRedirectAfterLogin({ screen, refetchItemId: ad.id }));
    return finishSignIn(
      { ...navigation, isFocused: () => isFocused },
      { session, refresh: 'appInit', asksForPush: false },
    );
  };
  await follow('SendMessageScreen', true);
  await follow('WriteReviewScreen', true);
  await follow('SendMessageScreen', false);
  const reloaded = jest
    .mocked(navigateAfterLogin)
    .mock.calls.map(([, { screen }, record]) => [screen, record?.conversation_sid]);
  expect(reloaded).toEqual([
    ['SendMessageScreen', 'c9'],
    ['WriteReviewScreen', undefined],
  ]);
});
