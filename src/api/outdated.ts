import type { ApiTag } from './api';

/** The changes that have ended, counted, and the last one that each kind of reads doesn't know of. */
let ended = 0;
const lastChange = new Map<ApiTag, number>();

export const countChanges = () => ended;

/** Whatever its outcome: a change without an answer may have been made all the same. */
export function changeEnded(touched: readonly ApiTag[]) {
  ended += 1;
  for (const tag of touched) lastChange.set(tag, ended);
}

/** Whether such a change has ended since there were so many. */
export const isOutdated = (tags: readonly ApiTag[], since: number) =>
  tags.some((tag) => (lastChange.get(tag) ?? 0) > since);
