import type { Call } from '../common/call';
import type { Conversation } from '../common/state';

/** The messages that a person still sees: all, or those since they deleted the conversation. */
export const messagesFor = ({ messages, deleted }: Conversation, userId: number) => messages.slice(deleted?.[userId]);

/** The caller's conversations. Deleted ones are back once there is a new message. */
export const conversationsOf = ({ state, userId }: Call) =>
  userId === undefined
    ? []
    : state.conversations.filter(
        (conversation) => conversation.between.includes(userId) && messagesFor(conversation, userId).length,
      );

export const countUnread = (call: Call) =>
  conversationsOf(call).filter(({ unreadBy }) => unreadBy.includes(call.userId ?? 0)).length;
