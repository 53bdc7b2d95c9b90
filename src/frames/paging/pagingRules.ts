import type { Id } from '@/api/replies';

export type ListPage = { list?: unknown[]; isLastPage?: unknown };
export type RowOf<Page extends ListPage> = NonNullable<Page['list']>[number];

/** The options in which lists differ. */
export type PagingRules<Page extends ListPage> = {
  /** The field that identifies a row; `id` unless given. With null, rows are never taken for duplicates. */
  rowKey?: keyof RowOf<Page> | null;
  /** Whether a reply is the last one; `rows` are all that are shown with it. Its `isLastPage` unless given. */
  isLast?: (page: Page, at: { pg: number; rows: RowOf<Page>[] }) => boolean;
  /** What an empty later page means: the end of the list, or another try at the next scroll. */
  emptyPage?: 'ends' | 'asksAgain';
  /** After a later page has failed: an error in place of the list, or another try at the next scroll. */
  failedPage?: 'replaces' | 'asksAgain';
  /** Whether a new page 1 replaces all rows, or is put above those that it lacks. */
  firstPage?: 'replaces' | 'joins';
  /** What "try again" asks for after a later page has failed. */
  retry?: 'first' | 'failed';
};

/** A request under way. */
type Asked = {
  pg: number;
  why?: 'search' | 'refresh' | 'more';
  /** While pages are reloaded: the number of rows on the pages before this one, and the last page to reload. */
  again?: { above: number; lastPg: number };
  /** A reload in the background: the next page may interrupt it, and a failure changes nothing. */
  isQuiet?: boolean;
};

export type Paging<Page extends ListPage> = {
  rows: RowOf<Page>[];
  /** The newest replies: to page 1, and to any page. */
  first?: Page;
  latest?: Page;
  /** The page that the list has reached. */
  pg: number;
  hasEnded: boolean;
  /** The one request whose reply counts. */
  asked?: Asked;
  failedPg?: number;
  /** The last page was empty or failed: it is only requested again when a person scrolls. */
  awaitsScroll: boolean;
};

export const nothingLoaded = { rows: [], pg: 0, hasEnded: false, awaitsScroll: false };

export function getKey<Page extends ListPage>(
  row: RowOf<Page>,
  { rowKey = 'id' as keyof RowOf<Page> }: PagingRules<Page>,
) {
  const key = rowKey === null ? undefined : (row[rowKey] as Id | null | undefined);
  // Ids come as numbers and as text.
  return key === undefined || key === null ? undefined : String(key);
}

/** The rows that aren't among `known`, without duplicates. */
function getFresh<Page extends ListPage>(rows: RowOf<Page>[], known: RowOf<Page>[], rules: PagingRules<Page>) {
  const keys = new Set(known.map((row) => getKey(row, rules)));
  return rows.filter((row) => {
    const key = getKey(row, rules);
    return key === undefined || (!keys.has(key) && keys.add(key));
  });
}

const getList = <Page extends ListPage>(page?: Page): RowOf<Page>[] => page?.list ?? [];

function isEnd<Page extends ListPage>(page: Page, at: { pg: number; rows: RowOf<Page>[] }, rules: PagingRules<Page>) {
  const { isLast = ({ isLastPage }) => !!Number(isLastPage ?? 0), emptyPage } = rules;
  return isLast(page, at) || (!getList(page).length && (at.pg === 1 || emptyPage !== 'asksAgain'));
}

const ask = <Page extends ListPage>(paging: Paging<Page>, asked: Asked): Paging<Page> => ({
  ...paging,
  asked,
  failedPg: undefined,
  awaitsScroll: false,
});

/** Requests page 1; replies to earlier requests are ignored from now on. */
export const askFirst = <Page extends ListPage>(paging: Paging<Page>, why?: Asked['why']) =>
  ask(paging, { pg: 1, why });

/** Requests the next page, unless there is none or another request has to end first. */
export function askNext<Page extends ListPage>(paging: Paging<Page>, hasScrolled = false) {
  const { first, pg, asked, hasEnded, failedPg, awaitsScroll } = paging;
  const isBlocked =
    !first || (!!asked && !asked.isQuiet) || hasEnded || (awaitsScroll ? !hasScrolled : failedPg !== undefined);
  return isBlocked ? undefined : ask(paging, { pg: pg + 1, why: 'more' });
}

export function askAgain<Page extends ListPage>(paging: Paging<Page>, { retry }: PagingRules<Page>): Paging<Page> {
  const pg = (retry === 'failed' && paging.failedPg) || 1;
  // Without rows the list is loading, not empty.
  return ask(paging.rows.length ? paging : nothingLoaded, { pg, why: pg > 1 ? 'more' : undefined });
}

const allLoadedPages = <Page extends ListPage>({ pg }: Paging<Page>) => ({ above: 0, lastPg: Math.max(pg, 1) });

/** Reloads all loaded pages one after another, so that nobody loses their place. */
export const askAll = <Page extends ListPage>(paging: Paging<Page>) =>
  ask(paging, { pg: 1, again: allLoadedPages(paging) });

/** Reloads in the background: only page 1 if the other rows stay (`firstPage: 'joins'`), otherwise all loaded pages. */
export const askQuietly = <Page extends ListPage>(
  paging: Paging<Page>,
  { firstPage }: PagingRules<Page>,
): Paging<Page> => ({
  ...paging,
  asked: { pg: 1, isQuiet: true, again: firstPage === 'joins' ? undefined : allLoadedPages(paging) },
});

/** Replaces the rows of a reloaded page, and requests the next one until `lastPg`. */
function replacePage<Page extends ListPage>(
  paging: Paging<Page>,
  { pg, lastPg, above, isQuiet }: Omit<Asked, 'again'> & NonNullable<Asked['again']>,
  reply: Page,
  rules: PagingRules<Page>,
): Paging<Page> {
  const before = paging.rows.slice(0, above);
  const read = [...before, ...getFresh(getList(reply), before, rules)];
  const hasEnded = isEnd(reply, { pg, rows: read }, rules);
  const settled = { ...paging, first: pg === 1 ? reply : paging.first, latest: reply };
  if (hasEnded || pg >= lastPg) return { ...settled, rows: read, pg, hasEnded };

  const below = getFresh(paging.rows.slice(read.length), read, rules);
  return {
    ...settled,
    rows: [...read, ...below],
    asked: { pg: pg + 1, isQuiet, again: { above: read.length, lastPg } },
  };
}

/** Puts a new page 1 above the rows that it lacks. Rows without a key stay unless they were on the old page 1. */
function joinFirst<Page extends ListPage>(
  { rows, first }: Paging<Page>,
  fresh: RowOf<Page>[],
  rules: PagingRules<Page>,
) {
  const old = new Set(getList(first));
  const older = rows.filter((row) => getKey(row, rules) !== undefined || !old.has(row));
  return [...fresh, ...getFresh(older, fresh, rules)];
}

/**
 * The list after a request has ended; `reply` is missing if it failed. The result may hold the next request. Outdated
 * requests change nothing.
 */
export function applyPage<Page extends ListPage>(
  paging: Paging<Page>,
  asked: Asked,
  reply: Page | null | undefined,
  rules: PagingRules<Page>,
): Paging<Page> {
  if (paging.asked !== asked) return paging;
  const { again, isQuiet } = asked;
  if (!reply && isQuiet) return { ...paging, asked: undefined };
  const settled = { ...paging, asked: undefined, failedPg: undefined, awaitsScroll: false };
  if (again && reply) return replacePage(settled, { ...asked, ...again }, reply, rules);

  // After a failed reload, the next try starts at page 1.
  const pg = again ? 1 : asked.pg;
  if (!reply) return { ...settled, failedPg: pg, awaitsScroll: pg > 1 && rules.failedPage === 'asksAgain' };

  const list = getList(reply);
  if (pg === 1) {
    const fresh = getFresh(list, [], rules);
    const hasEnded = isEnd(reply, { pg, rows: fresh }, rules);
    const joins = rules.firstPage === 'joins' && asked.why !== 'search' && !hasEnded;
    const rows = joins ? joinFirst(paging, fresh, rules) : fresh;
    return { ...settled, rows, first: reply, latest: reply, pg, hasEnded };
  }

  const fresh = getFresh(list, paging.rows, rules);
  const rows = fresh.length ? [...paging.rows, ...fresh] : paging.rows;
  const hasEnded = isEnd(reply, { pg, rows }, rules);
  const awaitsScroll = !list.length && !hasEnded;
  return { ...settled, rows, latest: reply, pg: awaitsScroll ? paging.pg : pg, hasEnded, awaitsScroll };
}

/**
 * Whether to request the next page at once: the last one held only known rows, so the list didn't grow, and won't call
 * `onEndReached` again. Not if the same page came twice: the server may ignore `pg`, and this would never end.
 */
export function isNextPageDue<Page extends ListPage>(
  before: Paging<Page>,
  after: Paging<Page>,
  rules: PagingRules<Page>,
) {
  const keysOf = (page?: Page) =>
    getList(page)
      .map((row) => getKey(row, rules))
      .join();
  const hasOnlyKnownRows = after.pg > before.pg && after.rows.length <= before.rows.length;
  return (
    before.asked?.why === 'more' &&
    hasOnlyKnownRows &&
    !after.hasEnded &&
    keysOf(after.latest) !== keysOf(before.latest)
  );
}

/** Takes over page 1 after it has changed in the cache. The rows of later pages stay below it. */
export function refreshFirst<Page extends ListPage>(
  paging: Paging<Page>,
  page: Page,
  rules: PagingRules<Page>,
): Paging<Page> {
  const fresh = getFresh(getList(page), [], rules);
  const refreshed = { ...paging, first: page, latest: page };
  if (paging.pg > 1) return { ...refreshed, rows: joinFirst(paging, fresh, rules) };
  return { ...refreshed, rows: fresh, hasEnded: isEnd(page, { pg: 1, rows: fresh }, rules) };
}

/** Changes one row in the list, until its page is loaded again. */
export const changeRow = <Page extends ListPage>(
  paging: Paging<Page>,
  key: Id,
  change: object,
  rules: PagingRules<Page>,
): Paging<Page> => ({
  ...paging,
  rows: paging.rows.map((row) => (getKey(row, rules) === String(key) ? Object.assign({}, row, change) : row)),
});
