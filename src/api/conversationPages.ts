import type { ConversationPage } from './endpoints/ConversationPage';

/**
 * The cache entry of page 1 holds all conversations loaded so far. A refresh keeps the older ones that the new page 1
 * lacks, unless the new page is the last one or empty.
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
