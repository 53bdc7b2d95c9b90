/*
 * Checks that the unread count agrees wherever it is shown: in the cached `getAppInit` entries, in
 * the inbox row and on the app icon. The tests run the real store against the test market from
 * `startTestApp`, and only the icon's badge is mocked.
 */
import { startTestApp } from '../../test/startTestApp';
import { appApi } from '@/api/endpoints/app';
import { messagesApi } from '@/api/endpoints/messages';
import { findConversation, reloadInbox, showUnreadMessages } from './conversationEdits';
import { setUserData } from './userSlice';

/** Not the server's number at first. */
let mockBadge = 7;
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names start with "mock".
jest.mock('@/platform/appBadge', () => ({
  getAppBadge: async () => mockBadge,
  setAppBadge: async (count: number) => void (mockBadge = count),
}));

const { market, store } = startTestApp();

// The two arguments stand for two separate cache entries, and 5 must replace the 2 in either. In
// the last row the record is null and has to stay null rather than become undefined.
test.each([
  ['the entry of the messages tab', undefined, { answer: { unreadMessages: 2 } }, { unreadMessages: 5 }],
  ['the entry of the screens', {}, { answer: { unreadMessages: 2 } }, { unreadMessages: 5 }],
  ['no entry, during technical works', undefined, { text: '' }, null],
])('the count of unread messages is stored in %s', async (_, argument, reply, expected) => {
  market.plan({ method: 'App/init', ...reply });
  await store.dispatch(appApi.endpoints.getAppInit.initiate(argument));
  store.dispatch(showUnreadMessages(5));
  expect(appApi.endpoints.getAppInit.select(argument)(store.getState()).data).toEqual(expected);
});

test('a new message counts as unread until the conversation is loaded, without another request for the inbox', async () => {
  const { endpoints } = appApi;
  const sid = 'c4';
  // Reads the inbox row, the messages tab's entry and the icon, in this order.
  const seen = () => [
    findConversation(store.getState(), sid)?.unread,
    endpoints.getAppInit.select(undefined)(store.getState()).data?.unreadMessages,
    mockBadge,
  ];
  // Without a token `reloadInbox` returns at once; the token is also part of the key under which
  // the inbox is cached.
  store.dispatch(setUserData({ userToken: 't' }));
  market.state().conversations = market.state().conversations.filter((conversation) => conversation.sid === sid);
  market.state().conversations[0].unreadBy = [1];
  await store.dispatch(endpoints.getAppInit.initiate());
  await store.dispatch(reloadInbox());
  expect(seen()).toEqual([1, 1, 1]);
  await store.dispatch(messagesApi.endpoints.getMessageInfo.initiate({ sid }));
  expect(seen()).toEqual([0, 0, 0]);
  // The single request is the one from `reloadInbox`, so the zeros above came from editing the
  // cache.
  expect(market.requests('Message/getList')).toHaveLength(1);
});
