import { appApi } from '@/api/endpoints/app';
import type { Conversation } from '@/api/endpoints/ConversationPage';
import { messagesApi } from '@/api/endpoints/messages';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id } from '@/api/replies';
import { getAppBadge, setAppBadge } from '@/platform/appBadge';
import { conversationRemoved } from './outboxSlice';
import type { RootState } from './rootReducer';
import { sameSession } from './sameSession';
import type { AppDispatch } from './store';

type Thunk = (dispatch: AppDispatch, getState: () => RootState) => void;

/** The argument under which the signed-in person's inbox is cached. */
export const getInboxArgument = ({ user }: RootState) => ({ pg: 1, userToken: user.userToken });

/** A conversation in the cached inbox. */
export const findConversation = (state: RootState, sid: Id) =>
  messagesApi.endpoints.messagesFetchData
    .select(getInboxArgument(state))(state)
    .data?.list?.find((row) => String(row.sid) === String(sid));

const editInbox =
  (edit: (list: Conversation[]) => Conversation[]): Thunk =>
  (dispatch, getState) => {
    dispatch(
      messagesApi.util.updateQueryData('messagesFetchData', getInboxArgument(getState()), (page) => {
        if (page.list) page.list = edit(page.list);
      }),
    );
  };

export const editConversation = (sid: Id, edit: (conversation: Conversation) => Partial<Conversation>) =>
  editInbox((list) => list.map((row) => (String(row.sid) === String(sid) ? { ...row, ...edit(row) } : row)));

export const removeConversation =
  (sid: Id): Thunk =>
  (dispatch) => {
    dispatch(editInbox((list) => list.filter((row) => String(row.sid) !== String(sid))));
    // The other side's next message brings the conversation back, without its deleted messages.
    dispatch(
      messagesApi.util.updateQueryData('getMessageInfo', { sid }, (conversation) => {
        conversation.list = [];
      }),
    );
    dispatch(conversationRemoved(sid));
  };

const isCount = (count: unknown): count is number => typeof count === 'number' && count >= 0;

/** Edits the number on the messages tab, unless `edit` returns no count. */
const editUnreadMessages =
  (edit: (count: number) => unknown): Thunk =>
  (dispatch) => {
    // `getAppInit` is cached twice: without an argument for the messages tab, and with `{}` for all screens. The tab
    // shows the second count until its own has loaded.
    for (const argument of [undefined, {}]) {
      dispatch(
        appApi.util.updateQueryData('getAppInit', argument, (record) => {
          // The record is null during maintenance. It has to be returned, or RTK Query would replace it by undefined.
          if (!record) return record;
          const count = edit(Number(record.unreadMessages) || 0);
          if (isCount(count)) record.unreadMessages = count;
        }),
      );
    }
  };

const logBadgeError = (error: unknown) => console.error('The number on the app icon failed:', error);

/** Shows the server's count of unread messages on the messages tab and on the app icon. */
export const showUnreadMessages =
  (count: unknown): Thunk =>
  (dispatch) => {
    dispatch(editUnreadMessages(() => count));
    if (isCount(count)) setAppBadge(count).catch(logBadgeError);
  };

/** Loads page 1 of the inbox again. */
export const reloadInbox = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const isSameSession = sameSession(getState);
  if (!getState().user.userToken) return;
  const { data, isError } = await dispatch(
    reloadQuery(messagesApi.endpoints.messagesFetchData, getInboxArgument(getState())),
  );
  if (!isError && isSameSession()) dispatch(showUnreadMessages(data?.unreadMessages));
};

/** Marks a conversation that is being opened as read, without waiting for the server. */
export const markAsRead =
  ({ sid, unread }: Conversation): Thunk =>
  (dispatch) => {
    if (!unread) return;
    getAppBadge()
      .then((count) => setAppBadge(Math.max(0, count - 1)))
      .catch(logBadgeError);
    dispatch(editUnreadMessages((count) => count && count - 1));
    dispatch(editConversation(sid, (row) => ({ unread: Math.max(0, (row.unread ?? 0) - 1) })));
  };
