import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { messagesApi } from '@/api/endpoints/messages';
import { readAfresh } from '@/api/readAfresh';
import { textKept } from '@/store/outboxSlice';
import { setUserData } from '@/store/userSlice';
import { sendReply, settleReply } from './sendReply';

const { market, store } = startTestApp();

test('the same text twice: one that got lost is not taken for the other, which was read meanwhile', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const read = () => store.dispatch(readAfresh(messagesApi.endpoints.getMessageInfo, { sid: 'c4' }));
  const send = () => store.dispatch(sendReply({ sid: 'c4', text: 'Hello?' }));
  await read();
  const loss = createGate();
  market.plan({ method: 'Message/Reply', times: 1, drop: true, until: loss.opened });
  market.plan({ method: 'Message/Reply', times: 1 });
  const [, second] = [send(), send()];
  while (market.requests('Message/Reply').length < 2) await new Promise((resolve) => setTimeout(resolve, 20));
  await read();
  expect(store.getState().outbox.replies).toMatchObject([{ state: 'waiting' }]);
  loss.open();
  await second;
  expect(store.getState().outbox).toEqual({ replies: [], returned: { c4: 'Hello?' }, firstMessages: {} });
});

test('a text from a seller’s page is not taken for one that was written long ago', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const talk = market.state().conversations.find(({ sid }) => sid === 'c4');
  const [{ text }] = talk?.messages ?? [];
  talk?.messages.push({ fromId: 1, text: 'At seven', time: 0 });
  await store.dispatch(settleReply({ sid: 'c4', text }));
  expect(store.getState().outbox.returned).toEqual({ c4: text });
});

test('a failure is told beside the one before, though that has another cause', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  market.plan({ method: 'Message/getInfo', times: 1, drop: true });
  await store.dispatch(settleReply({ sid: 'c1', name: 'Lilit', text: 'Today?' }));
  await store.dispatch(settleReply({ sid: 'c4', name: 'Aram', text: 'At six?' }));
  expect(store.getState().overlay.message?.body).toMatch(/Lilit\n.*Aram/);
});

test.each([
  ['stands in its field', 'Today?', { c2: 'Today?' }],
  ['is gone if it arrived', undefined, {}],
])('a first message that came back, once the ad has a conversation, %s', async (_, written, returned) => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const talk = market.state().conversations.find(({ sid }) => sid === 'c2');
  const text = written ?? talk?.messages[0].text ?? '';
  store.dispatch(textKept([JSON.stringify({ id: talk?.adId }), text]));
  await store.dispatch(readAfresh(messagesApi.endpoints.getMessageInfo, { sid: 'c2' }));
  expect(store.getState().outbox.returned).toEqual(returned);
});
