import { nanoid } from '@reduxjs/toolkit';
import { messagesApi } from '@/api/endpoints/messages';
import { refusalOf } from '@/api/refusalOf';
import { editConversation } from '@/store/conversationEdits';
import { countWritten } from '@/store/outboxRules';
import { type OutgoingReply, replyEnded, replyQueued } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import { sameSession } from '@/store/sameSession';
import { settleReplies } from '@/store/settleReplies';
import type { AppDispatch } from '@/store/store';
import { getUserId } from '@/store/userSlice';

type Reply = Pick<OutgoingReply, 'sid' | 'name' | 'text' | 'written'>;
type GetState = () => RootState;

const { getMessageInfo, messageReply } = messagesApi.endpoints;

/** The reply that is under way in each conversation; the next one waits for it. */
const lines = new Map<string, Promise<unknown>>();

/**
 * Counts how often the same was written before. Where nobody has read the conversation, `uncounted` stands for that: 0 for
 * what has yet to go out, since another answer may follow it before the conversation is read.
 */
const queue = (reply: Reply, uncounted?: number) => (dispatch: AppDispatch, getState: GetState) => {
  const { list } = getMessageInfo.select({ sid: reply.sid })(getState()).data ?? {};
  const counted = list ? countWritten(reply.text, list, getUserId(getState().user)) : uncounted;
  const key = nanoid();
  dispatch(replyQueued({ written: counted, ...reply, key }));
  return key;
};

/** Gives what the server says against it, an empty text if it gives no answer. */
async function post(dispatch: AppDispatch, { sid, text }: Reply) {
  const body = new FormData();
  body.append('body', JSON.stringify(text));
  const { data, error } = await dispatch(messageReply.initiate({ params: { sid }, body }, { track: false }));
  return error ? '' : refusalOf(data);
}

/**
 * Sends what somebody wrote after all that they wrote before. After each that fails the conversation is read again; after
 * a yes only the open screen does so, since to the server it counts as read then.
 */
export const sendReply = (reply: Reply) => async (dispatch: AppDispatch, getState: GetState) => {
  const isSameSession = sameSession(getState);
  const key = dispatch(queue(reply, 0));

  const send = async () => {
    if (!isSameSession()) return undefined;
    const failure = await post(dispatch, reply);
    if (!isSameSession()) return undefined;
    dispatch(replyEnded({ key, failure }));
    if (failure === undefined) dispatch(editConversation(reply.sid, () => ({ preview: reply.text })));
    return failure;
  };
  const line = String(reply.sid);
  const turn = (lines.get(line) ?? Promise.resolve()).then(send);
  lines.set(line, turn);
  const failure = await turn;
  if (lines.get(line) === turn) lines.delete(line);
  if (failure !== undefined) await dispatch(settleReplies(reply.sid));
};

/** For a text that was sent elsewhere and got no answer: the conversation tells whether it arrived. */
export const settleReply = (reply: Reply) => (dispatch: AppDispatch) => {
  const key = dispatch(queue(reply));
  dispatch(replyEnded({ key, failure: '' }));
  return dispatch(settleReplies(reply.sid));
};
