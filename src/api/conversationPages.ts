import type { ConversationPage } from './endpoints/ConversationPage';

/**
 * The entry of page 1 holds all conversations that were loaded; a refresh keeps the older ones that it doesn't repeat,
 * unless it tells that there are none.
 */
export function mergeConversations(
  held: ConversationPage,
  reply: ConversationPage | null,
  { arg }: { arg: { pg: number } | void },
): ConversationPage {
  if (!reply) return held;
  const fresh = reply.list ?? [];
  if (arg?.pg !== 1 || reply.isLastPage || !fresh.length) return reply;
  const sids = new Set(fresh.map(({ sid }) => sid));
  return { ...held, ...reply, list: [...fresh, ...(held.list ?? []).filter(({ sid }) => !sids.has(sid))] };
}
