/*
 * Runs the API's endpoints and the store against a local marketplace, and checks both what the
 * server was asked and what the app holds afterwards. A test plans replies with `market.plan`,
 * dispatches endpoints, and then reads the store, the cache or the recorded requests. Where timing
 * matters, a delay or a gate holds a reply back while the session, the language or a list changes.
 * A plan has to be made before its request is dispatched, and `times: 1` limits it to one request.
 */
import { waitFor } from '@testing-library/react';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { createGate } from '../../test/createGate';
import { startTestApp } from '../../test/startTestApp';
import { isNetworkError, hasRefusalStatus } from '@/common/networkErrors';
import { setUserData, userLogout, userSetLanguage } from '@/store/userSlice';
import { api } from './api';
import { appApi } from './endpoints/app';
import { itemApi } from './endpoints/item';
import { postingApi } from './endpoints/posting';
import { savedItemsApi } from './endpoints/savedItems';
import { signInApi } from './endpoints/signIn';
import { userApi } from './endpoints/user';
import { walletApi } from './endpoints/wallet';
import { reloadQuery } from './reloadQuery';

const { market, store } = startTestApp();
const token = () => store.getState().user.userToken;
const asked = (method: string) => market.requests(method);

/**
 * `forceRefetch` asks the server even if the cache holds a profile, so a planned reply is really
 * used. If the same request is already under way, RTK Query joins that one instead.
 */
const getMe = () => store.dispatch(userApi.endpoints.getUserMe.initiate({}, { forceRefetch: true }));

test('app init arrives in the chosen language and fills the lists', async () => {
  store.dispatch(setUserData({ userToken: 't' }));
  store.dispatch(userSetLanguage('ru'));
  const { data } = await store.dispatch(appApi.endpoints.getAppInit.initiate({}));
  expect(data?.categories?.[0][0].title).toBe('Транспорт');
  // The reply's `adCounts` get into the store by way of `onAppInit`, not through the cache entry
  // that `data` comes from.
  expect(store.getState().myItemsList.activeData.count).toBe(data?.adCounts?.active);
  expect(asked('App/init')[0].query).toMatchObject({ lc: '1', userToken: 't' });
});

test('a `logout` in a reply ends only the session that sent the request, and the reply still arrives', async () => {
  store.dispatch(setUserData({ userToken: 't' }));
  // `endsSession` compares by number: '0' becomes 0, which isn't 1, so the token stays although
  // the field is there.
  market.plan({ method: 'User/me', times: 1, answer: { logout: '0', x: 1 } });
  await getMe();
  expect(token()).toBe('t');

  // The request leaves with the token 't', and the delay keeps its reply away until 'newer' is
  // stored. `exchange` then finds another token than the one it sent, and dispatches no logout.
  market.plan({ method: 'User/me', times: 1, delay: 60, answer: { logout: '1' } });
  const late = getMe();
  store.dispatch(setUserData({ userToken: 'newer' }));
  await late;
  expect(token()).toBe('newer');

  market.plan({ method: 'User/me', times: 1, answer: { logout: '1', x: 5 } });
  expect((await getMe()).data).toEqual({ logout: '1', x: 5 });
  expect(token()).toBeNull();
  // The token is null by now, and `getUrl` leaves `userToken` out altogether instead of sending
  // "null".
  await getMe();
  expect(asked('User/me').at(-1)?.query.userToken).toBeUndefined();
});

test('the password sign-in goes out without a session and leaves the present one alone', async () => {
  store.dispatch(setUserData({ userToken: 't', language: 'ru' }));
  // `merge` adds the field to the marketplace's usual reply, so `data` has the person's `id` as
  // well as `logout`.
  market.plan({ method: 'User/login', times: 1, merge: { logout: 1 } });
  const login = { email: 'ani@kelvo.example', password: 'ani-local', twoFactor: true };
  const { data } = await store.dispatch(signInApi.endpoints.loginByEmail.initiate(login));
  expect(data).toMatchObject({ id: 1, logout: 1 });
  expect(token()).toBe('t');
  const [{ query }] = asked('User/login');
  expect(query).toMatchObject({ two_factor: 'true' });
  // `loginRequest` passes no token to `getUrl`, even while the store holds one.
  expect(query.userToken).toBeUndefined();
});

test('failures say what they are', async () => {
  const report = () => store.dispatch(itemApi.endpoints.reportItem.initiate({ body: {} }));
  // An empty body is parsed as null. For a POST, `exchange` makes that an error, while a GET would
  // go on with null as its data.
  market.plan({ method: 'Item/reportItem', times: 1, text: '' });
  expect((await report()).error).toMatchObject({ name: 'NullResponseError' });
  // Each row holds a plan, whether its failure counts as a network error, and whether it counts as
  // a refusal by status. A 502 with a page of HTML is a network error, a 504 with JSON is neither,
  // and 500 and 404 are refusals. The cause survives in the message: `normalizeError` turns a 504
  // with `{}` into an Error that reads `{"status":504,"data":{}}`.
  for (const [plan, isNetwork, refuses] of [
    [{ drop: true }, true, false],
    [{ text: '<html>' }, true, false],
    [{ text: '<html>', status: 502 }, true, false],
    [{ answer: {}, status: 504 }, false, false],
    [{ answer: {}, status: 500 }, false, true],
    [{ answer: {}, status: 404 }, false, true],
  ] as const) {
    market.plan({ method: 'User/me', times: 1, ...plan });
    const error = (await getMe()).error as Error;
    expect([isNetworkError(error), hasRefusalStatus(error)]).toEqual([isNetwork, refuses]);
  }
});

test('after a refused or empty refresh the last good reply stays; a reply without a body counts as a success', async () => {
  const refresh = () => store.dispatch(appApi.endpoints.getAppInit.initiate({}, { forceRefetch: true }));
  const { data: good } = await refresh();
  // `readReply` returns an error for all three, and RTK Query keeps the `data` of the last success
  // beside an error. If they passed as data, they would replace the good reply.
  for (const answer of [{ error_msg: 'Closed' }, {}, []]) {
    market.plan({ method: 'App/init', times: 1, answer });
    expect(await refresh()).toMatchObject({ isError: true, data: good });
  }
  // The empty body becomes null, which this endpoint accepts as silence, so here the good reply
  // does give way.
  market.plan({ method: 'App/init', times: 1, text: '' });
  expect(await refresh()).toMatchObject({ isSuccess: true, data: null });
});

test('the current user is loaded once, and only while signed in', async () => {
  const outdated = async () => {
    store.dispatch(api.util.invalidateTags(['UserData', 'AppInit']));
    await Promise.all(store.dispatch(api.util.getRunningQueriesThunk()));
    // Waiting for the running queries misses one that starts a little later; the pause gives such
    // a request time to show up in the count.
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  store.dispatch(setUserData({ userToken: 't' }));
  await outdated();
  expect(asked('User/me')).toHaveLength(1);
  store.dispatch(setUserData({ userToken: null }));
  await outdated();
  // Still the one request from before: the second round, without a token, added none.
  expect(asked('User/me')).toHaveLength(1);
});

// `onUserMe` wraps a single record into a list and compares `type` as text, so '1' and 1 are both
// a full ban, while 2 is not. An empty list leaves `isUserBanned` false.
test.each([
  { bans: 'none', banData: [], isUserBanned: false },
  { bans: 'a list with a full ban', banData: [{ type: 2 }, { type: '1' }], isUserBanned: true },
  { bans: 'a single record', banData: { type: 1 }, isUserBanned: true },
])('the current user reaches the store; bans: $bans', async ({ banData, isUserBanned }) => {
  // `isVerified` arrives beside `verification_status`, and the store holds it inside that record.
  const verification_status = { imid_verification_status: { description: 'imID' } };
  const user = { name: 'Ani', banData, verification_status, isVerified: true };
  market.plan({ method: 'User/me', times: 1, answer: { user, payments: { minAmount: 5, maxAmount: 9 } } });
  await getMe();
  expect(store.getState().user).toMatchObject({
    name: 'Ani',
    isUserBanned,
    verification_status: { ...verification_status, isVerified: true },
    payments: { minAmount: 5, maxAmount: 9 },
  });
});

test('the reply with the account’s menu updates the account type', async () => {
  store.dispatch(setUserData({ userToken: 't', account_type: 2 }));
  const readMenu = () => store.dispatch(userApi.endpoints.getAccountMenu.initiate({}, { forceRefetch: true }));
  // A reply without `accountType` must leave the 2 alone, but 0 must be stored: `onAccountMenu`
  // tests for undefined, and a test for truth would lose the 0.
  for (const [personalData, expected] of [
    [{ name: 'Ani' }, 2],
    [{ accountType: 0 }, 0],
  ] as const) {
    market.plan({ method: 'User/getProfileData', times: 1, answer: { personalData } });
    await readMenu();
    // The handler acts on its own once the reply is there, perhaps after `readMenu` has resolved,
    // hence the wait.
    await waitFor(() => expect(store.getState().user.account_type).toBe(expected));
  }
});

test('a profile that arrives after the sign-out is not stored', async () => {
  store.dispatch(setUserData({ userToken: 't' }));
  market.plan({ method: 'User/me', times: 1, delay: 60 });
  // `onReply` notes the session when the request starts and compares it when the reply comes. The
  // sign-out falls in between, so the profile is dropped.
  const late = getMe();
  store.dispatch(userLogout());
  await late;
  expect(store.getState().user.name).toBeFalsy();
});

test('the messages tab has its own cache entry of app init, and a local change to it sends nothing', async () => {
  const { initiate, select } = appApi.endpoints.getAppInit;
  // The arguments `{}` and undefined make two cache keys, so these are two requests, not one
  // shared.
  await Promise.all([store.dispatch(initiate({})), store.dispatch(initiate())]);
  // `void` keeps the recipe from returning 7: Immer throws if a recipe both changes its draft and
  // returns another value.
  store.dispatch(appApi.util.updateQueryData('getAppInit', undefined, (draft) => void (draft.unreadMessages = 7)));
  expect(select()(store.getState()).data?.unreadMessages).toBe(7);
  expect(select({})(store.getState()).data?.unreadMessages).toBe(0);
  expect(asked('App/init')).toHaveLength(2);
});

test('a double tap buys once, a later press or another content buys again', async () => {
  const top = () => store.dispatch(walletApi.endpoints.payItemWallet.initiate({ type: 'top', id: 5 }));
  await Promise.all([top(), top()]);
  expect(asked('Item/payItemWallet')).toHaveLength(1);
  // The first purchase has ended, so its key is gone from `underWay` and the same content is sent
  // anew.
  await top();
  expect(asked('Item/payItemWallet')).toHaveLength(2);

  const publish = (title: string, photo: string) => {
    const body = new FormData();
    body.append('title', title);
    body.append('photo', new Blob([photo]));
    return store.dispatch(postingApi.endpoints.itemAddSubmit.initiate({ body }));
  };
  // Four calls make three requests. The first two build separate forms with equal content, so they
  // join; 'Boat' differs by its title, and 'abc' by its photo.
  await Promise.all([publish('Bike', 'a'), publish('Bike', 'a'), publish('Boat', 'a'), publish('Bike', 'abc')]);
  expect(asked('User/itemAddSubmit')).toHaveLength(3);
});

test('a read that was under way during a change is sent again, even if the change got no answer', async () => {
  store.dispatch(setUserData({ userToken: 't' }));
  // `reloadQuery` goes past the cache, so each call here that finds no read under way adds a
  // request to the count.
  const saved = () => store.dispatch(reloadQuery(savedItemsApi.endpoints.getFavoriteAds, {}));
  await store.dispatch(savedItemsApi.endpoints.getToggleSavedAd.initiate({ id: 1000, s: 1 }));
  expect((await saved()).data?.list).toHaveLength(1);

  const reply = createGate();
  market.plan({ method: 'User/getFavoriteAds', times: 1, until: reply.opened });
  // With `lose`, the marketplace carries out the removal but its answer never arrives: the change
  // ends in a network error, yet the list is empty afterwards.
  market.plan({ method: 'User/clearSavedAds', times: 1, lose: true });
  const late = saved();
  const upload = () => store.dispatch(postingApi.endpoints.uploadItemImage.initiate({ body: new FormData() }));
  const [cleared] = await Promise.all([
    store.dispatch(savedItemsApi.endpoints.removeSavedAds.initiate({})),
    // An upload doesn't cause any read to be sent again.
    upload(),
  ]);
  expect(isNetworkError(cleared.error as Error)).toBe(true);
  reply.open();
  expect((await late).data?.list).toEqual([]);
  // One read after saving, the one held at the gate, and its repeat after the removal make three.
  expect(asked('User/getFavoriteAds')).toHaveLength(3);

  const next = createGate();
  market.plan({ method: 'User/getFavoriteAds', times: 1, until: next.opened });
  // The gate opens once the upload is done, so the read is under way throughout. Only this read is
  // added, which gives 4; a repeat would give 5.
  await Promise.all([saved(), upload().then(next.open)]);
  expect(asked('User/getFavoriteAds')).toHaveLength(4);
});

test('`reloadQuery` waits for a request under way, and then sends one for all its callers', async () => {
  const read = () => store.dispatch(reloadQuery(userApi.endpoints.getUserMe, {}));
  // `getMe` sends the first request and both readers wait for it. Then one of them starts the
  // second, and the other joins that.
  await Promise.all([getMe(), read(), read()]);
  expect(asked('User/me')).toHaveLength(2);
});

test('choosing a language while app init and a list are under way ends with both in that language', async () => {
  const { open, opened } = createGate();
  market.plan({ method: 'App/init', times: 1, until: opened });
  market.plan({ method: 'User/getFavoriteAds', times: 1, until: opened });
  const subscription = store.dispatch(appApi.endpoints.getAppInit.initiate({}));
  store.dispatch(savedItemsApi.endpoints.getFavoriteAds.initiate({}));
  // Both requests have to leave in the old language before it changes; otherwise there would be
  // nothing outdated to repeat.
  await waitFor(() => expect(market.requests()).toHaveLength(2));
  store.dispatch(userSetLanguage('ru'));
  store.dispatch(api.util.invalidateTags(['AppInit']));
  open();
  await subscription;
  await Promise.all(store.dispatch(api.util.getRunningQueriesThunk()));
  // Reads the cache entry instead of the subscription's result, since the entry is what a screen
  // shows once the repeats are done.
  const { data } = appApi.endpoints.getAppInit.select({})(store.getState());
  expect(data?.categories?.[0][0].title).toBe('Транспорт');
  for (const method of ['App/init', 'User/getFavoriteAds'])
    expect(asked(method).map(({ query }) => query.lc)).toEqual(['2', '1']);
});

test('the local marketplace answers every endpoint', async () => {
  // Importing an endpoint file adds its endpoints to `api`; without this, the loop below would see
  // just those that the imports above bring in.
  for (const file of readdirSync(join(__dirname, 'endpoints'))) await import(`./endpoints/${file}`);
  type Endpoint = { initiate: (argument: object) => Parameters<typeof store.dispatch>[0] };
  const endpoints = Object.entries(api.endpoints as Record<string, Endpoint>);
  for (const [name, { initiate }] of endpoints) {
    // Every endpoint gets `{}` whatever argument it expects. The name is compared along with the
    // error so that a failure tells which endpoint it was.
    const { error } = (await store.dispatch(initiate({}))) as { error?: Error };
    // An empty reply is an answer, too.
    expect([name, error?.name === 'UnusableReplyError' ? undefined : error]).toEqual([name, undefined]);
  }
});
