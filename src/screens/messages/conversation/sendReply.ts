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

/** The last reply being sent in each conversation; the next one waits for it. */
const pendingReplies = new Map<string, Promise<unknown>>();

/**
 * Adds a reply to the outbox. `written` tells it from equal texts that the user has sent before: it is their number.
 *
 * While the conversation isn't loaded, `written` is `uncounted`:
 * - 0 for a reply still to be sent, since others may follow before the conversation loads;
 * - undefined for one that was sent already: it counts as arrived only if it is the user's last message.
 */
const queue = (reply: Reply, uncounted?: number) => (dispatch: AppDispatch, getState: GetState) => {
  const { list } = getMessageInfo.select({ sid: reply.sid })(getState()).data ?? {};
  const counted = list ? countWritten(reply.text, list, getUserId(getState().user)) : uncounted;
  const key = nanoid();
  dispatch(replyQueued({ written: counted, ...reply, key }));
  return key;
};

/** Sends a reply. Returns the server's error, "" if no answer came, or undefined if the reply was accepted. */
async function post(dispatch: AppDispatch, { sid, text }: Reply) {
  const body = new FormData();
  body.append('body', JSON.stringify(text));
  const { data, error } = await dispatch(messageReply.initiate({ params: { sid }, body }, { track: false }));
  return error ? '' : refusalOf(data);
}

/**
 * Sends a reply after the earlier ones of its conversation. If it fails, reloads the conversation to see whether the
 * reply arrived. After a success, only the conversation's open screen reloads, since loading marks messages as read.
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
  const sid = String(reply.sid);
  const turn = (pendingReplies.get(sid) ?? Promise.resolve()).then(send);
  pendingReplies.set(sid, turn);
  const failure = await turn;
  if (pendingReplies.get(sid) === turn) pendingReplies.delete(sid);
  if (failure !== undefined) await dispatch(settleReplies(reply.sid));
};

/** For a first message that got no answer: loads its conversation to see whether it arrived. */
export const settleReply = (reply: Reply) => (dispatch: AppDispatch) => {
  const key = dispatch(queue(reply));
  dispatch(replyEnded({ key, failure: '' }));
  return dispatch(settleReplies(reply.sid));
};
