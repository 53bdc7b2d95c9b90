/*
 * Exercises what happens to message texts whose delivery is in doubt: each must either turn up in
 * the loaded conversation or come back to the user through the outbox's `returned` map, keyed by
 * conversation. Every test logs in as user 1, prepares the server state or its failures through
 * `market`, runs the real thunks against `store`, and then reads the outcome from the store.
 */
import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { messagesApi } from '@/api/endpoints/messages';
import { reloadQuery } from '@/api/reloadQuery';
import { writingKept } from '@/store/outboxSlice';
import { setUserData } from '@/store/userSlice';
import { sendReply, settleReply } from './sendReply';

const { market, store } = startTestApp();

test('of two replies with the same text, the lost one is not mistaken for the one that arrived', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const read = () => store.dispatch(reloadQuery(messagesApi.endpoints.getMessageInfo, { sid: 'c4' }));
  const send = () => store.dispatch(sendReply({ sid: 'c4', text: 'Hello?' }));
  // With the conversation loaded first, `queue` takes `written` from the real list instead of
  // falling back to 0.
  await read();
  const loss = createGate();
  market.plan({ method: 'Message/Reply', times: 1, drop: true, until: loss.opened });
  market.plan({ method: 'Message/Reply', times: 1 });
  // Both calls queue their reply synchronously, so both take the same `written` before either is
  // sent.
  const [, second] = [send(), send()];
  while (market.requests('Message/Reply').length < 2) await new Promise((resolve) => setTimeout(resolve, 20));
  await read();
  expect(store.getState().outbox.replies).toMatchObject([{ state: 'waiting' }]);
  loss.open();
  await second;
  // By the count in `findLost`, if `written` is 0 and the list holds one copy, 1 - 0 copies
  // arrived and the accepted reply uses up that one. This leaves 0 for the failed reply, so its
  // text comes back once.
  expect(store.getState().outbox).toMatchObject({ replies: [], returned: { c4: 'Hello?' } });
});

test('a first message from a seller’s page is not mistaken for an old one with the same text', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const conversation = market.state().conversations.find(({ sid }) => sid === 'c4');
  const [{ text }] = conversation?.messages ?? [];
  // This newer message keeps the old `text` from being the user's last one. `settleReply` has no
  // `written` here, and without that number only the last message would count as arrived.
  conversation?.messages.push({ fromId: 1, text: 'At seven', time: 0 });
  await store.dispatch(settleReply({ sid: 'c4', text }));
  expect(store.getState().outbox.returned).toEqual({ c4: text });
});

test('an error box keeps the failure before, even if that has another cause', async () => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  // Only one load fails, so the two replies fail for different reasons: the first conversation
  // can't be loaded, while the second loads but lacks the text.
  market.plan({ method: 'Message/getInfo', times: 1, drop: true });
  await store.dispatch(settleReply({ sid: 'c1', name: 'Lilit', text: 'Today?' }));
  await store.dispatch(settleReply({ sid: 'c4', name: 'Aram', text: 'At six?' }));
  expect(store.getState().overlay.message?.body).toMatch(/Lilit\n.*Aram/);
});

// In the second row `written` is undefined, so the test takes a text that the conversation already
// has, and nothing may be returned.
test.each([
  ['goes to its reply field', 'Today?', { c2: 'Today?' }],
  ['is dropped if it arrived', undefined, {}],
])('the text in an ad’s form, once the ad has a conversation, %s', async (_, written, returned) => {
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  const conversation = market.state().conversations.find(({ sid }) => sid === 'c2');
  const text = written ?? conversation?.messages[0].text ?? '';
  store.dispatch(writingKept([JSON.stringify({ id: conversation?.adId }), { text }]));
  // Nothing is sent or settled here: loading the conversation must be enough to move or drop the
  // kept text.
  await store.dispatch(reloadQuery(messagesApi.endpoints.getMessageInfo, { sid: 'c2' }));
  expect(store.getState().outbox.returned).toEqual(returned);
});
