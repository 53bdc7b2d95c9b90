import type { ApiTag } from './api';

/** `ended` counts finished changes; `lastChange` has the number of the last one for each tag. */
let ended = 0;
const lastChange = new Map<ApiTag, number>();

export const countChanges = () => ended;

/** To be called after failed changes, too: the server may have made the change although its reply was lost. */
export function changeEnded(touched: readonly ApiTag[]) {
  ended += 1;
  for (const tag of touched) lastChange.set(tag, ended);
}

/** Whether a change to these tags has ended since `countChanges()` gave `since`. */
export const isOutdated = (tags: readonly ApiTag[], since: number) =>
  tags.some((tag) => (lastChange.get(tag) ?? 0) > since);
