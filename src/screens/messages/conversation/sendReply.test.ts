import { startTestApp } from '../../../../test/startTestApp';
import { messagesApi } from '@/api/endpoints/messages';
import { readAfresh } from '@/api/readAfresh';
import { setUserData } from '@/store/userSlice';
import { sendReply } from './sendReply';

const { market, store } = startTestApp();

test('the same text twice: one that got lost is not taken for the other, which was read meanwhile', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const read = () => store.dispatch(readAfresh(messagesApi.endpoints.getMessageInfo, { sid: 'c4' }));
  const send = () => store.dispatch(sendReply({ sid: 'c4', text: 'Hello?' }));
  await read();
  market.plan({ method: 'Message/Reply', times: 1, drop: true, delay: 300 });
  market.plan({ method: 'Message/Reply', times: 1 });
  const [, second] = [send(), send()];
  while (market.requests('Message/Reply').length < 2) await new Promise((resolve) => setTimeout(resolve, 20));
  await read();
  expect(store.getState().outbox.replies).toMatchObject([{ state: 'waiting' }]);
  await second;
  expect(store.getState().outbox).toEqual({ replies: [], returned: { c4: 'Hello?' } });
});
