/*
 * Checks what one session leaves in the store for whoever signs in next. The tests fill a store,
 * end the session with `resetUserData` (a sign-out) or `userLogout` (ended by the server), and
 * look at what remains, in all but the first test also after another `setUserData`. A sign-out
 * empties everything at once, while `userLogout` keeps data until the next sign-in shows whose it
 * is.
 */
import { api } from '@/api/api';
import { setAppBadge } from '@/platform/appBadge';
import { setUnfinishedPurchase } from './appSlice';
import { getOwnDraft, type ItemDraft, setItemDraftData } from './itemSlice';
import { setActiveItemsCount } from './myItemsListSlice';
import { writingKept } from './outboxSlice';
import { toggleSavedAd } from './savedItemsSlice';
import { createStore } from './store';
import { setRedirectAfterLogin } from './temporaryConfigSlice';
import { resetUserData, setUserData, userLogout } from './userSlice';

jest.mock('@/platform/appBadge', () => ({ setAppBadge: jest.fn(async () => {}) }));

/**
 * This query answers from `queryFn` without a request and leaves one entry in the API cache, so
 * the tests can see whether cached replies are removed.
 */
const { endpoints } = api.injectEndpoints({
  endpoints: (build) => ({ privateRecord: build.query<string, void>({ queryFn: () => ({ data: 'private' }) }) }),
});

async function signedIn(record: Parameters<typeof setUserData>[0]) {
  const store = createStore();
  store.dispatch(setUserData({ userToken: 'first', email: 'first@example.com', ...record }));
  store.dispatch(setActiveItemsCount(3));
  store.dispatch(toggleSavedAd({ id: 15 }));
  store.dispatch(writingKept(['c4', 'At six?']));
  store.dispatch(setUnfinishedPurchase({ what: 'ad 8', balance: 300 }));
  await store.dispatch(endpoints.privateRecord.initiate());
  // A function, so that each call reads the state as it is after the latest action.
  const leftovers = () => {
    const state = store.getState();
    return {
      email: state.user.email,
      ads: state.myItemsList.activeData.count,
      saved: state.savedItems.adIds.length,
      unsent: Object.values(state.outbox.unsent),
      unfinished: state.app.unfinishedPurchase?.what,
      replies: Object.keys(state.api.queries).length,
    };
  };
  return { store, leftovers };
}

const nothing = { email: undefined, ads: 0, saved: 0, unsent: [], unfinished: undefined, replies: 0 };
const everything = {
  email: 'first@example.com',
  ads: 3,
  saved: 1,
  unsent: ['At six?'],
  unfinished: 'ad 8',
  replies: 1,
};
/**
 * Saved ads are gone as soon as the server ends the session; the rest waits for the next sign-in.
 */
const allButSaved = { ...everything, saved: 0 };

test('signing out empties what came with the account', async () => {
  const { store, leftovers } = await signedIn({ id: 5 });
  store.dispatch(resetUserData());
  expect(leftovers()).toEqual(nothing);
});

// The id may stand in the record itself or under `data`, and 5 equals "5". Without an id in the
// reply, nothing shows that it is another person, so the data stays.
test.each([
  ['another person, by the id', { id: 5 }, { id: 6 }, nothing],
  ['another person, by the id of the profile', { data: { id: 5 } }, { data: { id: 6 } }, nothing],
  ['the same person, whose id comes as text', { data: { id: 5 } }, { id: '5' }, allButSaved],
  ['a person whose reply has no id', { id: 5 }, { name: 'Ani' }, allButSaved],
])('after a session that the server ended, %s signs in', async (_, first, second, left) => {
  const { store, leftovers } = await signedIn(first);
  expect(leftovers()).toEqual(everything);
  store.dispatch(userLogout());
  expect(leftovers()).toEqual(allButSaved);
  store.dispatch(setUserData({ userToken: 'second', ...second }));
  expect(leftovers()).toEqual(left);
  // Emptying the store for another person must not remove the record that has just signed in.
  expect(store.getState().user).toMatchObject({ userToken: 'second', ...second });
});

test.each([
  ['sign-out', resetUserData],
  ['end of the session by the server', userLogout],
])('the %s removes the redirect and the number on the icon; a later redirect stays', (_, end) => {
  const store = createStore();
  const redirect = () => store.getState().temporaryConfig.redirectAfterLogin?.screen;
  store.dispatch(setRedirectAfterLogin({ screen: 'SendMessageScreen' }));
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  expect(redirect()).toBe('SendMessageScreen');
  // Forgets earlier calls, so that the check below counts only those made by ending the session.
  jest.mocked(setAppBadge).mockClear();
  store.dispatch(end());
  expect(jest.mocked(setAppBadge).mock.calls).toEqual([[0]]);
  expect(redirect()).toBeUndefined();
  // Set after the session has ended, this redirect belongs to the coming sign-in and must survive
  // it, even with another id.
  store.dispatch(setRedirectAfterLogin({ screen: 'WriteReviewScreen' }));
  store.dispatch(setUserData({ userToken: 'second', id: 6 }));
  expect(redirect()).toBe('WriteReviewScreen');
});

// The first draft names its owner by id, the second only by the token of the session.
test.each<[string, ItemDraft]>([
  ['a draft', { person: '5', formValues: { title: 'Bicycle' } }],
  ['a draft of an earlier version', { userToken: 'first', formValues: { title: 'Bicycle' } }],
])('%s waits for the next session of the same person, and is deleted by others and by a sign-out', (_, draft) => {
  const openWith = () => {
    const store = createStore();
    store.dispatch(setUserData({ userToken: 'first', id: 5 }));
    store.dispatch(setItemDraftData(draft));
    expect(getOwnDraft(store.getState())).toBe(draft);
    return store;
  };
  const store = openWith();
  store.dispatch(userLogout());
  expect(getOwnDraft(store.getState())).toBeUndefined();
  store.dispatch(setUserData({ userToken: 'second', id: 5 }));
  // The token is now "second", so a draft marked with "first" can't be recognised by its token any
  // more.
  expect(getOwnDraft(store.getState())?.formValues).toEqual({ title: 'Bicycle' });

  store.dispatch(userLogout());
  store.dispatch(setUserData({ userToken: 'third', id: 6 }));
  // Looks at the stored value itself, since `getOwnDraft` also returns undefined for a draft that
  // is merely hidden.
  expect(store.getState().item.draftData).toBeNull();

  const left = openWith();
  left.dispatch(resetUserData());
  expect(left.getState().item.draftData).toBeNull();
});
