import type { Id } from '@/api/replies';

export type ListPage = { list?: unknown[]; isLastPage?: unknown };
export type RowOf<Page extends ListPage> = NonNullable<Page['list']>[number];

/** Where lists differ. */
export type PagingRules<Page extends ListPage> = {
  /** What a row is known by; its `id` unless given. Null shows every row, also one that came before. */
  rowKey?: keyof RowOf<Page> | null;
  /** Whether a reply is the last one; `rows` are all that are shown with it. Its `isLastPage` unless given. */
  isLast?: (page: Page, at: { pg: number; rows: RowOf<Page>[] }) => boolean;
  /** After an empty later page the list has ended, or that page is asked for again at the next scroll. */
  emptyPage?: 'ends' | 'asksAgain';
  /** A later page that failed takes the list away, or is asked for again at the next scroll. */
  failedPage?: 'replaces' | 'asksAgain';
  /** A new page 1 takes the place of all rows, or those that it lacks stay below it. */
  firstPage?: 'replaces' | 'joins';
  /** What "try again" asks for after a later page has failed. */
  retry?: 'first' | 'failed';
};

/** A request under way. */
type Asked = {
  pg: number;
  why?: 'search' | 'refresh' | 'more';
  /** Of pages that are read again: how many rows the ones before it have, and where it ends. */
  again?: { above: number; lastPg: number };
  /** Nobody waits for it: it gives way to the next page, and without a reply all stays as it was. */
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
  /** The last try brought nothing: only a person's scrolling asks again. */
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

/** The rows that aren't among the known ones, each once. */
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

/** Page 1: nothing that was asked for earlier counts any more. */
export const askFirst = <Page extends ListPage>(paging: Paging<Page>, why?: Asked['why']) =>
  ask(paging, { pg: 1, why });

/** The next page, unless there is none or another request has to end first. */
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

const allThatCame = <Page extends ListPage>({ pg }: Paging<Page>) => ({ above: 0, lastPg: Math.max(pg, 1) });

/** All pages that have come, one after another, so that nobody loses their place. */
export const askAll = <Page extends ListPage>(paging: Paging<Page>) =>
  ask(paging, { pg: 1, again: allThatCame(paging) });

/** What the server has now, without a sign. Where a new page 1 joins the rows, it alone keeps all in their places. */
export const askQuietly = <Page extends ListPage>(
  paging: Paging<Page>,
  { firstPage }: PagingRules<Page>,
): Paging<Page> => ({
  ...paging,
  asked: { pg: 1, isQuiet: true, again: firstPage === 'joins' ? undefined : allThatCame(paging) },
});

/** A page that was read again stands in the place of its old rows, and the next one is due. */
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

/** A new page 1 above the rows that it lacks. Those that nothing tells apart stay unless the old page 1 had them. */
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
 * The list after a request has ended, without a reply if it failed; more may be due at once. One that no longer counts
 * changes nothing.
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

  // Pages that were to be read again are all still due.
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
 * Whether the next page is due at once, since the last one brought only known rows: the list is no longer than before,
 * so nothing else would ask. Not after the same page twice, or a server that knows no pages would be asked for ever.
 */
export function goesOn<Page extends ListPage>(before: Paging<Page>, after: Paging<Page>, rules: PagingRules<Page>) {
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

/** A page 1 that the cache brought by itself: its rows change in their place. */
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

/** A row as a person has just changed it, until its page comes anew. */
export const changeRow = <Page extends ListPage>(
  paging: Paging<Page>,
  key: Id,
  change: object,
  rules: PagingRules<Page>,
): Paging<Page> => ({
  ...paging,
  rows: paging.rows.map((row) => (getKey(row, rules) === String(key) ? Object.assign({}, row, change) : row)),
});
