import type { Call } from '../common/call';
import { seeded } from '../common/random';
import { DAY, dayOf, inArmenia, now } from '../common/time';
import { shortDay } from '../common/written';

/** What is counted of an ad or a business's page, and how much of it a day brought at most before the marketplace began. */
const most = { views: 90, calls: 3, hearts: 2, page: 40 };
type Visit = keyof typeof most;

const keyOf = (what: Visit, id: number, day: number) => `${what}/${id}/${day}`;

export const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

/** Whoever comes back on the same day counts once, as far as they are known. */
export function countVisit({ state, userId }: Call, what: Visit, id: number) {
  const key = keyOf(what, id, dayOf(now()));
  const visitors = state.visits.get(key) ?? new Set();
  state.visits.set(key, visitors.add(userId ?? Symbol('guest')));
}

/** A count for each day since then, today's last. */
export const byDay = (since: number, count: (day: number) => number) =>
  Array.from({ length: Math.max(0, dayOf(now()) - dayOf(since) + 1) }, (_, i) => count(dayOf(since) + i));

/** What came of something by day; made up as far as it is older than the marketplace. */
export const visitsOf = ({ state }: Call, what: Visit, { id, created }: { id: number; created: number }) =>
  byDay(created, (day) => {
    const key = keyOf(what, id, day);
    const before = Math.min(inArmenia(state.began), (day + 1) * DAY) - Math.max(inArmenia(created), day * DAY);
    return (
      // A good day brings more of everything, and nobody calls about an ad that nobody has seen.
      Math.floor((seeded(`${id}/${day}`).next() * most[what] * Math.max(0, before)) / DAY) +
      (state.visits.get(key)?.size ?? 0)
    );
  });

/** Several counts as one chart; the app knows an empty list as no data yet. */
export function drawChart(call: Call, counts: number[][]) {
  if (!sum(counts.flat())) return [];
  const length = Math.max(...counts.map((days) => days.length));
  const days = Array.from({ length }, (_, i) => dayOf(now()) - length + 1 + i);
  return {
    x: days.map((day) => shortDay(call, (day + 0.5) * DAY)),
    y: days.map((_, i) => sum(counts.map((some) => some.at(i - length) ?? 0))),
    // Weekends, as far as both days are there; the days are counted from a Thursday.
    highlight: days.flatMap((day, i) => (day % 7 === 3 && i ? [[i - 1, i]] : [])),
  };
}
