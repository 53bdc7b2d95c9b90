import type { ConversationMessage } from '@/api/endpoints/ConversationDetail';
import type { Id } from '@/api/replies';
import type { OutgoingReply } from '@/store/outboxSlice';

type Ended = Pick<OutgoingReply, 'text' | 'state' | 'written'>;

/** How often somebody has written this very text. */
export const countWritten = (text: string, list: ConversationMessage[], userId?: Id) =>
  list.filter(({ user_id, body }) => String(user_id) === String(userId) && body === text).length;

/** The replies without a yes that the conversation lacks, too: some arrive though their answer is lost. */
export function findLost(ended: Ended[], list: ConversationMessage[], userId?: Id): string[] {
  const arrived = new Map<string, number>();
  for (const { text, written, state } of ended) {
    const before = arrived.get(text) ?? countWritten(text, list, userId) - written;
    arrived.set(text, state === 'sent' ? before - 1 : before);
  }
  return ended.flatMap(({ text, state }) => {
    if (state !== 'failed') return [];
    const left = arrived.get(text) ?? 0;
    arrived.set(text, left - 1);
    return left > 0 ? [] : [text];
  });
}
