import { nanoid } from '@reduxjs/toolkit';
import { readAfresh } from '@/api/readAfresh';
import type { ConversationDetail } from '@/api/endpoints/ConversationDetail';
import { messagesApi } from '@/api/endpoints/messages';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import i18n from '@/i18n/i18n';
import { type OutgoingReply, repliesSettled, replyEnded, replyQueued } from '@/store/outboxSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { RootState } from '@/store/rootReducer';
import { sameSession } from '@/store/sameSession';
import type { AppDispatch } from '@/store/store';
import { getUserId } from '@/store/userSlice';
import { editConversation } from '../list/conversationEdits';
import { countWritten, findLost } from './outboxRules';

type GetState = () => RootState;

const { getMessageInfo, messageReply } = messagesApi.endpoints;

/** The reply that is under way in each conversation; the next one waits for it. */
const lines = new Map<string, Promise<string | undefined>>();

async function post(dispatch: AppDispatch, { sid, text }: Pick<OutgoingReply, 'sid' | 'text'>) {
  const body = new FormData();
  body.append('body', JSON.stringify(text));
  const { data, error } = await dispatch(messageReply.initiate({ params: { sid }, body }, { track: false }));
  return error ? i18n.t('server_error') : refusalOf(data);
}

const getEnded = ({ outbox }: RootState, sid: Id) =>
  outbox.replies.filter((reply) => String(reply.sid) === String(sid) && reply.state !== 'waiting');

/** Takes what a fresh conversation tells of the replies that were sent: those that it lacks go back to the field. */
export const settleReplies =
  (sid: Id, { list = [] }: ConversationDetail) =>
  (dispatch: AppDispatch, getState: GetState) => {
    const ended = getEnded(getState(), sid);
    if (ended.length) dispatch(repliesSettled({ sid, lost: findLost(ended, list, getUserId(getState().user)) }));
  };

/** Sends what somebody wrote after all that they wrote before, and reads the conversation again after the last. */
export const sendReply = (sid: Id, text: string) => async (dispatch: AppDispatch, getState: GetState) => {
  const isSameSession = sameSession(getState);
  const read = getMessageInfo.select({ sid });
  const written = countWritten(text, read(getState()).data?.list ?? [], getUserId(getState().user));
  const key = nanoid();
  dispatch(replyQueued({ key, sid, text, written }));

  const send = async (earlierFailure?: string) => {
    if (!isSameSession()) return undefined;
    const failure = await post(dispatch, { sid, text });
    if (isSameSession()) dispatch(replyEnded({ key, state: failure ? 'failed' : 'sent' }));
    return earlierFailure ?? failure;
  };
  const name = String(sid);
  const turn = (lines.get(name) ?? Promise.resolve(undefined)).then(send);
  lines.set(name, turn);
  const failure = await turn;
  if (lines.get(name) !== turn) return;
  lines.delete(name);
  if (!isSameSession()) return;

  const ended = getEnded(getState(), sid);
  const { data, isError } = await dispatch(readAfresh(getMessageInfo, { sid }));
  if (!isSameSession()) return;
  const fresh = isError ? undefined : data;
  const isLost = !fresh || findLost(ended, fresh.list ?? [], getUserId(getState().user)).length > 0;
  if (fresh) dispatch(settleReplies(sid, fresh));
  const latest = fresh?.list?.at(-1);
  if (latest) dispatch(editConversation(sid, () => ({ preview: latest.body })));
  if (failure && isLost) dispatch(openMessageOverlay({ title: failure, type: 'error' }));
};
