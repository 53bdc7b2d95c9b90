/*
 * Checks how the store's slices are written to a key-value storage and restored from it, each
 * under its own name such as `root7/user`. `start` builds a real store and persistor over a map,
 * and a test then dispatches actions and looks at the map, or at the state after a start with
 * given values. Timers are fake: `settle` lets pending promises finish, and `pause` also lets the
 * delayed write happen. The later tests replace the opening of the storage, to see what happens
 * when it is late or fails.
 */
import type { KeyValueStorage } from '@/platform/keyValueStorage';
import { setUnfinishedPurchase } from './appSlice';
import { createPersistor } from './createPersistor';
import { setItemDraftData, type ItemDraft } from './itemSlice';
import { writingKept } from './outboxSlice';
import { fromCopy, purchaseSent } from './purchasesSlice';
import { setAutocompleteValue } from './searchSlice';
import { createStore } from './store';
import { setAwaitingSavedItem } from './temporaryConfigSlice';
import { increaseSessionCount, setUserData, userSetLanguage } from './userSlice';

const draft: ItemDraft = { formValues: { title: 'Bicycle' }, data: {}, userToken: 'token' };

/**
 * jsdom never hides its page by itself, so the state is overridden and the event sent by hand. The
 * state has to change first, because listeners read it during the event.
 */
function show(isInFront: boolean) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: isInFront ? 'visible' : 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
}

/**
 * Moves the clock by 0 ms, so a write seen after this didn't wait for the usual delay.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const pause = () => jest.advanceTimersByTimeAsync(1000);

/**
 * `values` is what an earlier run left behind. With an `open` of its own a test doesn't use the
 * storage built here, so `values`, `stored` and `storeInOtherTab` have no effect on it.
 */
async function start(values: Record<string, string> = {}, open?: () => Promise<KeyValueStorage>) {
  const stored = new Map(Object.entries(values));
  // The callbacks by which the persistor hears of changes from other tabs, one for each name.
  const watched = new Map<string, (value: string, reload: () => void) => void>();
  const storage = {
    get: (name: string) => stored.get(name),
    set: jest.fn((name, value) => void stored.set(name, value)),
    // Lets the persistor notice that a value was deleted from outside, as when people clear the
    // site's data.
    isGone: (name: string) => !stored.has(name),
    watch: (name: string, take: (value: string, reload: () => void) => void) => void watched.set(name, take),
  };
  const store = createStore();
  const persistor = createPersistor(store, open ?? (async () => storage));
  await settle();
  // Goes past `storage.set`, so that the mock counts only writes by the persistor itself.
  const storeInOtherTab = (name: string, value: string) => {
    stored.set(name, value);
    watched.get(name)?.(value, () => {});
  };
  return { store, persistor, storage, stored, storeInOtherTab };
}

beforeEach(() => {
  jest.useFakeTimers();
  show(true);
});

afterEach(() => jest.useRealTimers());

test('a restart brings back what is kept, with the initial values of fields that are new', async () => {
  const first = await start();
  first.store.dispatch(userSetLanguage('ru'));
  first.store.dispatch(setAwaitingSavedItem({ kind: 'ad', item: { id: 1 } }));
  await pause();

  // The stored search has no `filterValues`, as if the field were newer than the value. It must
  // come from the initial state and not be undefined.
  const second = await start({
    ...Object.fromEntries(first.stored),
    'root7/search': '{"searchHistory":[{"q":"fridge"}]}',
  });
  const { user, search, temporaryConfig } = second.store.getState();
  expect(user.language).toBe('ru');
  expect(search).toMatchObject({ searchHistory: [{ q: 'fridge' }], filterValues: {} });
  // It was set before the restart, but a save being waited for doesn't outlive the app.
  expect(temporaryConfig.awaitingSavedItem).toBeNull();
});

// The token is put into the JSON as it stands, hence the quotes inside the first string. The
// waiting reply comes back as failed, because nothing is sending it any more, while the sent one
// stays as it was.
test.each(['"token"', 'null'])('what was being sent is kept, with a session and without: %s', async (userToken) => {
  const outbox = { unsent: { c2: 'At s' }, returned: { c1: 'Hi' }, firstMessages: { seller: {} } };
  const { store } = await start({
    'root7/user': `{"userToken":${userToken}}`,
    'root7/outbox': JSON.stringify({ ...outbox, replies: [{ state: 'waiting' }, { state: 'sent' }] }),
  });
  expect(store.getState().outbox).toEqual({
    ...outbox,
    replies: [{ state: 'failed', failure: '' }, { state: 'sent' }],
  });
});

// Keys that start with "{" mark first messages. The one for id 5 only gets its new shape; the one
// for id 7 also moves from `returned` to `unsent`, marked as possibly arrived. The plain keys c1
// and c2 keep their strings.
test('a first message of an earlier version is still in its form, and known to have been sent', async () => {
  const { store } = await start({
    'root7/outbox': JSON.stringify({
      unsent: { '{"id":5}': 'Half', c1: 'Hi' },
      returned: { '{"id":7}': 'Sent', c2: 'Yes' },
    }),
  });
  expect(store.getState().outbox).toMatchObject({
    unsent: { '{"id":5}': { text: 'Half' }, '{"id":7}': { text: 'Sent', mayHaveArrived: true }, c1: 'Hi' },
    returned: { c2: 'Yes' },
  });
});

// Only 5 has both an entry in `adIds` and a record with an id. The record of 7 has no id, 9 has no
// record, and 11 isn't listed.
test('viewed ads without a usable record are not restored', async () => {
  const recentAds = {
    adIds: [5, 7, 9],
    ads: { 5: { id: 5 }, 7: { title: 'No id' }, 11: { id: 11 } },
    categoryIds: [3],
  };
  const { store } = await start({ 'root7/recentAds': JSON.stringify(recentAds) });
  expect(store.getState().recentAds).toEqual({ adIds: [5], ads: { 5: { id: 5 } }, categoryIds: [3] });
});

test('only what has changed is written, once for a burst of changes', async () => {
  const { store, storage } = await start();
  for (const text of ['b', 'bi', 'bik']) store.dispatch(setAutocompleteValue(text));
  // Nothing is written in the dispatch itself; the three changes wait for the pause and end in one
  // write.
  expect(storage.set).not.toHaveBeenCalled();
  await pause();
  expect(storage.set.mock.calls.map(([name]) => name)).toEqual(['root7/search']);
});

test('going to the background writes at once, with the draft that is stored in that moment or right after', async () => {
  const { store, stored } = await start();
  const saveDraft = () => store.dispatch(setItemDraftData(draft));
  // The draft is stored while the event is still being handled, as a screen would do it. Writing
  // only what had changed before the event would lose it.
  document.addEventListener('visibilitychange', saveDraft, { once: true });
  show(false);
  await settle();
  expect(stored.get('root7/item')).toContain('Bicycle');

  // The app is still in the background here, where it may be ended soon, so this change too must
  // be written without the delay.
  store.dispatch(setItemDraftData(null));
  await settle();
  expect(stored.get('root7/item')).not.toContain('Bicycle');
});

test('what people leave to pay for is written before the payment app opens, until it is bought', async () => {
  const { store, stored } = await start();
  store.dispatch(setUnfinishedPurchase({ what: 'promotion of ad 7', balance: 300 }));
  // A purchase of something else leaves the note alone, as `what` doesn't match. Only the second
  // `purchaseSent` removes it.
  store.dispatch(purchaseSent({ what: 'ad 8', ...fromCopy(8) }));
  // There is no wait before the check: the write must be done when `dispatch` returns, since the
  // phone may end the app once another one opens.
  expect(stored.get('root7/app')).toContain('promotion of ad 7');
  store.dispatch(purchaseSent({ what: 'promotion of ad 7', purse: 'wallet', price: 600, balance: 600 }));
  expect(stored.get('root7/app')).not.toContain('promotion of ad 7');
});

test('what people write or send in another tab of the browser stays as it is there', async () => {
  const { store, storage, stored, storeInOtherTab } = await start({ 'root7/outbox': '{"unsent":{"c1":"Sent there"}}' });
  const inOtherTab = { unsent: { c2: 'Half an answer' }, returned: { c4: 'Lost' }, sentReview: { keptAs: 'review7' } };
  storeInOtherTab('root7/outbox', JSON.stringify(inOtherTab));
  await pause();
  // Taking over the other tab's value changes the state too, but must not count as a change of
  // this tab, or the tabs would write back and forth.
  expect(storage.set).not.toHaveBeenCalled();
  store.dispatch(writingKept(['c3', 'Here']));
  await pause();
  const unsent = { c2: 'Half an answer', c3: 'Here' };
  // The write holds this tab's c3 together with everything taken over, so neither tab's text is
  // lost.
  expect(JSON.parse(stored.get('root7/outbox')!)).toMatchObject({ ...inOtherTab, unsent });
});

test('a damaged value costs only its own slice and is set aside before a new one is written', async () => {
  const { store, stored } = await start({
    'root7/user': '{"language":"r',
    'root7/search': '{"searchHistory":[{"q":"fridge"}]}',
  });
  // The cut-off JSON can't be parsed, so this slice starts with its initial language while the
  // search is restored as usual.
  expect(store.getState().user.language).toBe('am');
  expect(store.getState().search.searchHistory).toHaveLength(1);
  store.dispatch(userSetLanguage('en'));
  await pause();
  expect(stored.get('root7/user/damaged')).toBe('{"language":"r');
  expect(stored.get('root7/user')).toContain('"en"');
});

test('a failed write leaves the old value and is repeated later', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { store, storage, stored } = await start({ 'root7/user': '{"language":"ru"}' });
  // Throws for the first write only; the next call reaches the map again.
  storage.set.mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  store.dispatch(userSetLanguage('en'));
  await pause();
  expect(stored.get('root7/user')).toBe('{"language":"ru"}');
  // Changes a different slice on purpose: the user slice must still count as unwritten and go
  // along with this write.
  store.dispatch(setAutocompleteValue('b'));
  await pause();
  expect(stored.get('root7/user')).toContain('"en"');
  warn.mockRestore();
});

test('a session that people delete is not stored again, but the next one is', async () => {
  const { store, stored } = await start({ 'root7/user': '{"userToken":"token"}' });
  // Clears the map directly, as if the data had been deleted outside the app, so `isGone` is now
  // true for each name.
  stored.clear();
  store.dispatch(increaseSessionCount());
  store.dispatch(setItemDraftData(draft));
  await pause();
  expect([...stored]).toEqual([]);

  // A new token begins a new session, which ends the ban on writing.
  store.dispatch(setUserData({ userToken: 'next' }));
  await pause();
  expect(stored.get('root7/user')).toContain('"next"');
});

test('a session that the full storage refused is stored once there is room', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { store, storage, stored } = await start();
  storage.set.mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  store.dispatch(setUserData({ userToken: 'token' }));
  await pause();
  // The name is missing here as well, but because the write failed. The persistor must not take
  // this for a deleted session, or the sign-in would never be stored.
  expect(stored.has('root7/user')).toBe(false);
  store.dispatch(increaseSessionCount());
  await pause();
  expect(stored.get('root7/user')).toContain('"token"');
  warn.mockRestore();
});

test('on a locked phone nothing is shown or written until the app comes to the front', async () => {
  show(false);
  let isLocked = true;
  const set = jest.fn();
  const open = async () => {
    if (isLocked) throw new Error('The key is out of reach');
    // Has neither `isGone` nor `watch`, so the persistor must manage without them.
    return { get: (name: string) => (name === 'root7/user' ? '{"userToken":"token"}' : undefined), set };
  };
  const { store, persistor } = await start({}, open);
  store.dispatch(increaseSessionCount());
  await pause();
  // A failed opening in the background isn't final: showing the app now would present a signed-in
  // person as signed out.
  expect(persistor.isRestored()).toBe(false);

  isLocked = false;
  // Coming to the front is what triggers the next try.
  show(true);
  await settle();
  expect(persistor.isRestored()).toBe(true);
  expect(store.getState().user.userToken).toBe('token');
  // The session count raised before the restore isn't written over the stored user.
  expect(set).not.toHaveBeenCalled();
});

// Each row gives who signed in, the session, the expected user and the number of saved ads. Id 5
// matches the stored id, so name and session count return under the new token. Id 6 doesn't, so
// Ani's data and saved ad stay out.
test.each([
  ['nobody', {}, { userToken: 'old', name: 'Ani', sessionCount: 7 }, 1],
  ['the same person', { userToken: 'new', id: 5 }, { userToken: 'new', name: 'Ani', sessionCount: 7 }, 1],
  ['somebody else', { userToken: 'new', id: 6 }, { userToken: 'new', id: 6, sessionCount: 0 }, 0],
])('when the storage opens at the second try and %s has signed in meanwhile', async (_, session, user, savedAds) => {
  const values: Record<string, string> = {
    'root7/user': '{"userToken":"old","id":5,"name":"Ani","sessionCount":7}',
    'root7/search': '{"searchHistory":[{"q":"fridge"}]}',
    'root7/savedItems': '{"ads":{"1":{"id":1}},"adIds":["1"]}',
    'root7/outbox': '{"returned":{"c1":"For Ani"}}',
  };
  const open = jest.fn().mockRejectedValueOnce(new Error('Out of reach'));
  open.mockResolvedValue({ get: (name: string) => values[name], set: jest.fn() });
  const { store, persistor } = await start({}, open);
  // The app is in front this time, so the failed first try lets it show with the initial state.
  expect(persistor.isRestored()).toBe(true);
  store.dispatch(setUserData(session));

  show(true);
  await settle();
  const state = store.getState();
  expect(state.user).toMatchObject(user);
  // The search history comes back in each case, even for somebody else.
  expect(state.search.searchHistory).toHaveLength(1);
  expect(state.savedItems.adIds).toHaveLength(savedAds);
  // Any sign-in in the meantime keeps the stored outbox out, even one by the same person.
  expect(state.outbox.returned).toEqual('userToken' in session ? {} : { c1: 'For Ani' });
});

test('the app shows once the storage was read, even if that takes long or fails', async () => {
  // The promise stays open until the test calls `fail`, which gets its real body when `open` runs.
  let fail = () => {};
  const open = () => new Promise<KeyValueStorage>((_, reject) => (fail = () => reject(new Error('No storage'))));
  const { persistor } = await start({}, open);
  await jest.advanceTimersByTimeAsync(60_000);
  // A full minute has passed and no timeout has given up on the storage. Only the failure, with
  // the app in front, lets it show.
  expect(persistor.isRestored()).toBe(false);
  fail();
  await settle();
  expect(persistor.isRestored()).toBe(true);
});
