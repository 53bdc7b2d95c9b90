import type { Call } from '../common/call';
import type { Conversation } from '../common/state';

/** What somebody still has of a conversation: all that was written since they deleted it. */
export const messagesFor = ({ messages, deleted }: Conversation, userId: number) => messages.slice(deleted?.[userId]);

/** Those that whoever calls takes part in and still has. */
export const conversationsOf = ({ state, userId }: Call) =>
  userId === undefined
    ? []
    : state.conversations.filter(
        (conversation) => conversation.between.includes(userId) && messagesFor(conversation, userId).length,
      );

export const countUnread = (call: Call) =>
  conversationsOf(call).filter(({ unreadBy }) => unreadBy.includes(call.userId ?? 0)).length;
