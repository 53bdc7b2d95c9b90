import type { Call } from '../common/call';
import { seeded } from '../common/random';
import { DAY, dayOf, inArmenia, now } from '../common/time';
import { shortDay } from '../common/written';

/** How many visits of each kind `visitsOf` generates at most for one day. */
const most = { views: 90, calls: 3, hearts: 2, page: 40 };
type Visit = keyof typeof most;

const keyOf = (what: Visit, id: number, day: number) => `${what}/${id}/${day}`;

export const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

/** Counts a visitor once a day. Guests are counted each time. */
export function countVisit({ state, userId }: Call, what: Visit, id: number) {
  const key = keyOf(what, id, dayOf(now()));
  const visitors = state.visits.get(key) ?? new Set();
  state.visits.set(key, visitors.add(userId ?? Symbol('guest')));
}

/** One count for each day from `since` until today. */
export const byDay = (since: number, count: (day: number) => number) =>
  Array.from({ length: Math.max(0, dayOf(now()) - dayOf(since) + 1) }, (_, i) => count(dayOf(since) + i));

/** The visits of each day; generated for the time before the marketplace started. */
export const visitsOf = ({ state }: Call, what: Visit, { id, created }: { id: number; created: number }) =>
  byDay(created, (day) => {
    const key = keyOf(what, id, day);
    const before = Math.min(inArmenia(state.began), (day + 1) * DAY) - Math.max(inArmenia(created), day * DAY);
    return (
      // The same random number for all counts of a day: more views bring more calls, and no views bring none.
      Math.floor((seeded(`${id}/${day}`).next() * most[what] * Math.max(0, before)) / DAY) +
      (state.visits.get(key)?.size ?? 0)
    );
  });

/** Adds several counts up into one chart. Without any visits, the app expects an empty list. */
export function drawChart(call: Call, counts: number[][]) {
  if (!sum(counts.flat())) return [];
  const length = Math.max(...counts.map((days) => days.length));
  const days = Array.from({ length }, (_, i) => dayOf(now()) - length + 1 + i);
  return {
    x: days.map((day) => shortDay(call, (day + 0.5) * DAY)),
    y: days.map((_, i) => sum(counts.map((some) => some.at(i - length) ?? 0))),
    // Weekends with both days in the chart; day 0 was a Thursday.
    highlight: days.flatMap((day, i) => (day % 7 === 3 && i ? [[i - 1, i]] : [])),
  };
}
