/*
 * Makes bundles for persons 2 and 3 and an empty list for anyone else. Offsets in days become
 * `expires` in milliseconds, and a negative offset gives a bundle that has already expired.
 */
import { seeded } from '../common/random';
import type { Bundle, Uses } from '../common/state';
import { DAY_IN_MS } from '../common/time';

/**
 * With one argument nothing has been used yet, while `uses(10, 0)` has none of its 10 left.
 */
const uses = (from: number, available = from): Uses => ({ available, from });

const bundle = (id: number, categoryId: number, daysLeft: number, postings: Uses, renewals: Uses): Bundle => ({
  id,
  categoryId,
  expires: Date.now() + daysLeft * DAY_IN_MS,
  postings,
  renewals,
  republishes: uses(0),
});

/** The business has two active bundles and two pages of expired ones; the professional has one active, one expired. */
export function createBundles(personId: number): Bundle[] {
  if (personId === 2) return [bundle(20, 70, 12, uses(10, 0), uses(20, 4)), bundle(21, 70, -80, uses(5, 0), uses(0))];
  if (personId !== 3) return [];
  const random = seeded('bundles');
  // Ids run from 60 down to 37 and the ends from 1 to 691 days ago, 30 days apart.
  const old = Array.from({ length: 24 }, (_, i) => {
    const from = random.pick([5, 10, 20]);
    return bundle(60 - i, random.pick([61, 70]), -1 - i * 30, uses(from, random.between(0, from)), uses(from));
  });
  return [bundle(62, 12, 75, uses(0), uses(100, 91)), bundle(61, 70, 20, uses(20, 3), uses(0)), ...old];
}
