/*
 * Checks what stays in the outbox once a kept text has been sent. Each case has its own store, and
 * its `change` is dispatched inside `post`, so it falls between the reading of the text and the
 * answer.
 */
import type { Action } from '@reduxjs/toolkit';
import type { ServerReply } from '@/api/replies';
import { writingKept } from '@/store/outboxSlice';
import { createStore } from '@/store/store';
import { setUserData, userLogout } from '@/store/userSlice';
import { sendKept } from './sendKept';

const accepted = { data: { message: 'Thanks' } };
const fine = { text: 'Fine' };
const other = { text: 'Something new' };

/**
 * `left` is what should remain under the key; undefined means that nothing does.
 */
type Case = [what: string, change: Action | null, answer: { data?: ServerReply; error?: unknown }, left?: object];

test.each<Case>([
  ['was accepted', null, accepted, undefined],
  ['was accepted after people had begun another', writingKept(['review7', other]), accepted, other],
  ['got no answer', null, { error: 'lost' }, fine],
  ['was refused', null, { data: { error_msg: 'Too short' } }, fine],
  ['had wrong fields', null, { data: { message: 'Look again', errors: { text: 'Too short' } } }, fine],
  ['met an ended session', userLogout(), { data: { logout: 1 } }, fine],
])('what is kept after a text %s', async (_, change, answer, left) => {
  const store = createStore();
  store.dispatch(setUserData({ userToken: 'first', id: 1 }));
  store.dispatch(writingKept(['review7', fine]));
  const post = async () => {
    // The text must still be there while the request is under way, as an answer may never come.
    expect(store.getState().outbox.unsent).toEqual({ review7: fine });
    if (change) store.dispatch(change);
    return answer;
  };
  await store.dispatch(sendKept('review7', post));
  expect(store.getState().outbox.unsent.review7).toEqual(left);
});
