import type { ConversationPage } from './endpoints/ConversationPage';
import { createPageBasedForceRefetch } from './pagedList';

/** Conversations of one session share an entry; a refresh from the top keeps the older ones that it doesn't repeat. */
export function mergeConversations(
  held: ConversationPage,
  reply: ConversationPage | null,
  pg?: number,
): ConversationPage {
  if (!reply) return held;
  const [old, fresh] = [held.list ?? [], reply.list ?? []];
  const without = (rows: typeof old, known: typeof old) => {
    const sids = new Set(known.map(({ sid }) => sid));
    return rows.filter(({ sid }) => !sids.has(sid));
  };
  if (pg !== 1) return { ...reply, list: [...old, ...without(fresh, old)] };
  return { ...held, ...reply, list: reply.isLastPage || !fresh.length ? fresh : [...fresh, ...without(old, fresh)] };
}

type Argument = { pg: number; userToken: string | null } | void;

export const conversationPages = {
  serializeQueryArgs: ({ endpointName, queryArgs }: { endpointName: string; queryArgs: Argument }) =>
    `${endpointName}-${queryArgs?.userToken || 'anonymous'}`,
  merge: (held: ConversationPage, reply: ConversationPage, { arg }: { arg: Argument }) =>
    mergeConversations(held, reply, arg?.pg),
  forceRefetch: createPageBasedForceRefetch(),
};
