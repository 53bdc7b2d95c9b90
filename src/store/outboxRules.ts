import type { ConversationMessage } from '@/api/endpoints/ConversationDetail';
import type { Id } from '@/api/replies';
import type { OutgoingReply } from './outboxSlice';

export const getRepliesTo = <Reply extends Pick<OutgoingReply, 'sid'>>(replies: Reply[], sid: Id) =>
  replies.filter((reply) => String(reply.sid) === String(sid));

/** The server may have trimmed a text, and browsers send line breaks as CR LF. */
const normalize = (text?: string) => text?.trim().replaceAll('\r\n', '\n');

/** How often the user has written exactly this text. */
export const countWritten = (text: string, list: ConversationMessage[], userId?: Id) =>
  list.filter(({ user_id, body }) => String(user_id) === String(userId) && normalize(body) === normalize(text)).length;

/** The replies that the conversation doesn't contain. Failed ones may have arrived: only their answer was lost. */
export function findMissing<Reply extends Pick<OutgoingReply, 'text' | 'state' | 'written'>>(
  replies: Reply[],
  list: ConversationMessage[],
  userId?: Id,
): Reply[] {
  const last = list.findLastIndex(({ user_id }) => String(user_id) === String(userId));
  // Without `written`, the conversation hadn't been loaded before: then only the user's last message can be new.
  const getWritten = ({ text, written = countWritten(text, list.slice(0, last), userId) }: Reply) => written;

  return replies.filter((reply) => {
    const same = replies.filter(({ text }) => text.trim() === reply.text.trim());
    const arrived = countWritten(reply.text, list, userId) - Math.min(...same.map(getWritten));
    // Of equal texts, those that the server confirmed count as the ones that arrived.
    const inOrder = [...same.filter(({ state }) => state === 'sent'), ...same.filter(({ state }) => state !== 'sent')];
    return inOrder.indexOf(reply) >= arrived;
  });
}
