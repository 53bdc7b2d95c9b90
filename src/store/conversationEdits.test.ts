import { startTestApp } from '../../test/startTestApp';
import { appApi } from '@/api/endpoints/app';
import { takeUnreadMessages } from './conversationEdits';

const { market, store } = startTestApp();

test.each([
  ['a record', { answer: { unreadMessages: 2 } }, { unreadMessages: 5 }],
  ['none, during technical works', { text: '' }, null],
])('the count of unread messages comes to %s', async (_, reply, expected) => {
  market.plan({ method: 'App/init', ...reply });
  await store.dispatch(appApi.endpoints.getAppInit.initiate());
  store.dispatch(takeUnreadMessages(5));
  expect(appApi.endpoints.getAppInit.select()(store.getState()).data).toEqual(expected);
});
