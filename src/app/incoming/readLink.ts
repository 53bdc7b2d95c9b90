export type LinkTarget = {
  kind: 'item' | 'user' | 'u' | 'category';
  /** An id, or for "u" a business's short name. */
  value: string;
  /** The order of the list that it opens. */
  srt?: number;
};

const isKind = (name: string): name is LinkTarget['kind'] => ['item', 'user', 'u', 'category'].includes(name);

/** What a link leads to, by its last two segments; scheme and origin don't matter. */
export function readLink(link: string): LinkTarget | undefined {
  const path = link.replace(/^.*?:\/\//s, '').replace(/[?#].*/s, '');
  const [kind = '', value = ''] = path.split('/').slice(-2);
  if (!isKind(kind) || !(kind === 'u' ? value : /^\d+$/.test(value))) return undefined;
  const order = /[?&]srt=(\d+)/.exec(link)?.[1];
  return { kind, value, ...(order && { srt: Number(order) }) };
}
