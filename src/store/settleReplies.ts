import { type ConversationDetail, isGone } from '@/api/endpoints/ConversationDetail';
import { messagesApi } from '@/api/endpoints/messages';
import { reloadAddressee } from '@/api/reloadAddressee';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id } from '@/api/replies';
import i18n from '@/i18n/i18n';
import {
  editConversation,
  findConversation,
  getInboxArgument,
  markAsRead,
  removeConversation,
} from './conversationEdits';
import { findMissing, getRepliesTo } from './outboxRules';
import {
  failuresShown,
  firstMessageEnded,
  firstMessageMoved,
  type OutgoingReply,
  getFirstMessageKey,
  repliesSettled,
} from './outboxSlice';
import { openMessageOverlay } from './overlaySlice';
import type { RootState } from './rootReducer';
import { sameSession } from './sameSession';
import type { AppDispatch } from './store';
import { getUserId } from './userSlice';

type GetState = () => RootState;

const { getMessageInfo, messagesFetchData } = messagesApi.endpoints;

const getEnded = ({ outbox }: RootState, sid: Id) =>
  getRepliesTo(outbox.replies, sid).filter(({ state }) => state !== 'waiting');

type Failure = Pick<OutgoingReply, 'key' | 'name' | 'failure'>;

/** Shows each failure once, with the addressee's name; an error box that is still open keeps its earlier lines. */
const showFailures = (replies: Failure[], title: string) => (dispatch: AppDispatch, getState: GetState) => {
  const notShown = replies.filter(({ failure }) => failure !== undefined);
  if (!notShown.length) return;
  dispatch(failuresShown(notShown.map(({ key }) => key)));
  const { title: openTitle = '', body: openBody } = getState().overlay.message ?? {};
  const isAlike = [i18n.t('message_not_sent'), i18n.t('server_error')].includes(openTitle);
  const earlierLines = isAlike && typeof openBody === 'string' ? openBody.split('\n') : [];
  const lines = notShown.flatMap(({ name, failure }) => [name && i18n.t('message_to', { name }), failure]);
  const body = [...new Set([...earlierLines, ...lines])].filter(Boolean).join('\n');
  dispatch(openMessageOverlay({ title, body, type: 'error' }));
};

/**
 * Looks in a loaded conversation for the messages sent before it was requested: missing ones go back into the field.
 */
export const applyConversation =
  (sid: Id, conversation: ConversationDetail) => (dispatch: AppDispatch, getState: GetState) => {
    const { list = [], item_id: itemId } = conversation;
    dispatch(firstMessageMoved({ key: getFirstMessageKey({ id: Number(itemId) }), sid }));
    const ended = getEnded(getState(), sid);
    if (ended.length) {
      const missing = findMissing(ended, list, getUserId(getState().user));
      const lost = missing.filter(({ state }) => state === 'failed');
      dispatch(showFailures(lost, i18n.t('message_not_sent')));
      dispatch(repliesSettled({ arrived: ended.filter((reply) => !lost.includes(reply)), lost }));
    }
    const latest = list.at(-1);
    if (latest) dispatch(editConversation(sid, () => ({ preview: latest.body })));
    const row = findConversation(getState(), sid);
    if (isGone(conversation)) dispatch(removeConversation(sid));
    // In the inbox, a message that came while the conversation was open still counts as unread.
    else if (row) dispatch(markAsRead(row));
  };

/**
 * Loads the conversation; `applyConversation` then looks for the messages in it. If loading fails, shows those that
 * failed.
 */
export const settleReplies = (sid: Id) => async (dispatch: AppDispatch, getState: GetState) => {
  const isSameSession = sameSession(getState);
  const { isError } = await dispatch(reloadQuery(getMessageInfo, { sid }));
  if (isError && isSameSession()) dispatch(showFailures(getEnded(getState(), sid), i18n.t('server_error')));
};

/** For an interrupted first message: the ad or the seller's page tells whether it has started a conversation. */
const settleFirstMessage = (key: string) => async (dispatch: AppDispatch, getState: GetState) => {
  const interrupted = getState().outbox.firstMessages[key];
  const { id: itemId, uid: userId, name } = interrupted;
  const { data, error } = await dispatch(reloadAddressee({ itemId, userId }));
  // People have sent it again meanwhile, or the session has ended.
  if (getState().outbox.firstMessages[key] !== interrupted) return;
  dispatch(firstMessageEnded(key));
  if (data?.conversation_sid) return;
  dispatch(showFailures([{ name, key, failure: '' }], i18n.t(error ? 'server_error' : 'message_not_sent')));
};

/**
 * For messages that were being sent when the app last closed. Loading a conversation marks it as read, so an unread one
 * waits until the person opens it. If the inbox lacks the conversation, an error is shown.
 */
export const settleLastRun = () => async (dispatch: AppDispatch, getState: GetState) => {
  const isSameSession = sameSession(getState);
  const { replies, firstMessages } = getState().outbox;
  for (const key of Object.keys(firstMessages)) dispatch(settleFirstMessage(key));
  const sids = new Set(replies.filter(({ failure }) => failure !== undefined).map(({ sid }) => String(sid)));
  if (!sids.size) return;
  const { data, isError } = await dispatch(
    messagesFetchData.initiate(getInboxArgument(getState()), { subscribe: false }),
  );
  if (!isSameSession()) return;
  const inbox = (!isError && data?.list) || [];
  for (const sid of sids) {
    const conversation = inbox.find((row) => String(row.sid) === sid);
    if (!conversation) dispatch(showFailures(getEnded(getState(), sid), i18n.t('server_error')));
    else if (!conversation.unread) dispatch(settleReplies(sid));
  }
};
