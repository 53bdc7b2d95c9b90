/*
 * Picks what one account has saved at the start, out of the ads that it is given. Each entry
 * carries `since` in seconds, the unit of `created`, and ads created after it count as new.
 */
import type { Query } from '../common/call';
import type { Ad, Saved } from '../common/state';
import { getSearchId } from '../search/describeSearch';

/**
 * The id follows from the query, so editing a query below can change its id too.
 */
const search = (query: Query, row: Pick<Saved, 'user_note' | 'since'>): Saved => ({
  ...row,
  id: String(getSearchId(query)),
  query,
});

/** What the professional has saved; all others start with nothing. */
export function createSaved(personId: number, ads: Ad[]): Record<'ads' | 'searches' | 'users', Saved[]> {
  // The sample data belongs to account 2 alone.
  if (personId !== 2) return { ads: [], searches: [], users: [] };
  const adsIn = (categoryId: number) => ads.filter((ad) => ad.categoryId === categoryId && !ad.status);
  /** A time just before the newest `count` ads, so that these count as new. */
  const justBefore = (count: number, found: Ad[]) =>
    (found.map(({ created }) => created).sort((a, b) => b - a)[count - 1] ?? 0) - 1;
  // Entries with `now` start with nothing new. For `justBefore(4, …)` and times 90, 80, 70, 60, 50
  // the result is 59, so four are newer; with fewer than four ads it is -1.
  const now = Date.now() / 1000;
  // The positions count ads without a status: `id` can't be read, and this throws, unless category
  // 12 has nine of them, 211 three and 50 two.
  return {
    ads: [adsIn(12)[3], adsIn(12)[8], adsIn(211)[2], adsIn(50)[1]].map(({ id }, i) => ({
      id: String(id),
      user_note: i ? null : 'Ask for a trial drive on Saturday',
      since: now,
    })),
    users: [3, 9, 4].map((id, i) => ({
      id: String(id),
      user_note: null,
      since: i
        ? now
        : justBefore(
            3,
            ads.filter(({ sellerId }) => sellerId === id),
          ),
    })),
    searches: [
      search({ c: '12', srt: '1' }, { user_note: null, since: justBefore(4, adsIn(12)) }),
      search({ c: '20', n: '101' }, { user_note: 'For the summer', since: now }),
    ],
  };
}
