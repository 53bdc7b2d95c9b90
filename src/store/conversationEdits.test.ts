import { startTestApp } from '../../test/startTestApp';
import { appApi } from '@/api/endpoints/app';
import { takeUnreadMessages } from './conversationEdits';

const { market, store } = startTestApp();

test.each([
  ['a record', undefined, { answer: { unreadMessages: 2 } }, { unreadMessages: 5 }],
  ['the record of the screens', {}, { answer: { unreadMessages: 2 } }, { unreadMessages: 5 }],
  ['none, during technical works', undefined, { text: '' }, null],
])('the count of unread messages comes to %s', async (_, argument, reply, expected) => {
  market.plan({ method: 'App/init', ...reply });
  await store.dispatch(appApi.endpoints.getAppInit.initiate(argument));
  store.dispatch(takeUnreadMessages(5));
  expect(appApi.endpoints.getAppInit.select(argument)(store.getState()).data).toEqual(expected);
});
