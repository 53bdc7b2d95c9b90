/*
 * Presses a heart against a test app, and checks both what a press returns and which ads the store
 * then holds as saved. `market.plan` makes the server refuse, drop, delay or hold back its
 * answers, which sets up the overlaps that the tests are about.
 */
import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { appApi } from '@/api/endpoints/app';
import { reloadQuery } from '@/api/reloadQuery';
import { toggleSavedAd } from '@/store/savedItemsSlice';
import { setUserData } from '@/store/userSlice';
import { toggleSaved } from './toggleSaved';

const { market, store } = startTestApp();
const ad = { id: 1000, title: 'Sofa' };
const press = () => store.dispatch(toggleSaved('ad', ad));
const savedAds = () => store.getState().savedItems.adIds;

beforeEach(() => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
});
test('a second press while the first is under way does nothing; the next one removes', async () => {
  expect(await Promise.all([press(), press()])).toEqual(['saved', undefined]);
  expect(savedAds()).toEqual(['1000']);
  expect(await press()).toBe('removed');
  expect(savedAds()).toEqual([]);
  // Two requests for three presses: the blocked one never reached the server.
  expect(market.requests().map(({ query }) => query.s)).toEqual(['1', '0']);
});

test.each([{ answer: { ok: 0 } }, { drop: true }])('nothing changes unless the server agrees: %j', async (plan) => {
  market.plan({ method: 'User/toggleSavedAd', times: 1, ...plan });
  expect(await press()).toBeUndefined();
  expect(savedAds()).toEqual([]);
  // The plan covered one request, so this one succeeds, which also proves that a failed press
  // doesn't leave the ad blocked.
  expect(await press()).toBe('saved');
});

test('the reply to an App/init sent before a press undoes neither that press nor the next one', async () => {
  // Sends an App/init whose reply waits at a gate. The function returned opens the gate and
  // resolves once the reply has been handled.
  const ask = () => {
    const { open, opened } = createGate();
    market.plan({ method: 'App/init', times: 1, until: opened });
    const asked = store.dispatch(reloadQuery(appApi.endpoints.getAppInit, {}));
    return () => {
      open();
      return asked;
    };
  };
  const late = ask();
  await press();
  await late();
  expect(savedAds()).toContain('1000');

  // The ad is saved by now, so three presses remove, save and remove it.
  const later = ask();
  await press();
  await press();
  await press();
  await later();
  expect(savedAds()).not.toContain('1000');
});

test('a late answer neither undoes a change made meanwhile nor affects the next person', async () => {
  market.plan({ method: 'User/toggleSavedAd', delay: 100 });
  const first = press();
  // Saves the ad in the store while the request is out. If the answer simply toggled again, it
  // would remove the ad.
  store.dispatch(toggleSavedAd(ad));
  await first;
  expect(savedAds()).toEqual(['1000']);

  const second = store.dispatch(toggleSaved('ad', { id: 1001 }));
  // Another person signs in before the answer arrives, so it must leave their list empty.
  store.dispatch(setUserData({ userToken: 'other', id: 2 }));
  expect(await second).toBeUndefined();
  expect(savedAds()).toEqual([]);
});
