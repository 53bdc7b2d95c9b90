/*
 * Drives the paging functions with made-up replies instead of a network, and checks the requested
 * page numbers and the resulting rows. The tables of steps go through `run`, which asks, applies
 * the reply and passes the new state on to the next step. Tests about overlapping requests call
 * the functions directly, since `run` settles a request before it starts another.
 */
import {
  applyPage,
  askAgain,
  askAll,
  askFirst,
  askNext,
  askQuietly,
  isNextPageDue,
  nothingLoaded,
  type Paging,
  type PagingRules,
  refreshFirst,
} from './pagingRules';

type Row = { id?: string; name?: string };
type Page = { list?: Row[]; isLastPage?: number; count?: number };
type Rules = PagingRules<Page>;

/**
 * One letter makes one row with that letter as its id, so 'abb' is a page with a duplicate.
 */
const rows = (ids: string): Row[] => [...ids].map((id) => ({ id }));
const page = (ids: string, isLastPage = 0): Page => ({ list: rows(ids), isLastPage });
/**
 * The ids in display order, as one string to compare; this also reveals wrong order and
 * duplicates.
 */
const shown = (paging: Paging<Page>) => paging.rows.map(({ id }) => id).join('');

/** Each step makes a request, and gets this reply; without one it fails. */
type Step = [what: 'first' | 'search' | 'next' | 'scroll' | 'again' | 'all' | 'quiet' | 'due', reply?: Page];

/** Runs the steps. `asked` lists the requested pages, with a 0 after a page that the next one has to follow at once. */
function run(steps: Step[], rules: Rules = {}) {
  let paging: Paging<Page> = nothingLoaded;
  const asked: number[] = [];
  for (const [what, reply] of steps) {
    // The steps are functions, so that only the chosen one runs. `due` asks for nothing itself: it
    // answers the request that `applyPage` has already put into the state, as happens while loaded
    // pages are reloaded one by one.
    const next = {
      first: () => askFirst(paging),
      search: () => askFirst(paging, 'search'),
      next: () => askNext(paging),
      scroll: () => askNext(paging, true),
      again: () => askAgain(paging, rules),
      all: () => askAll(paging),
      quiet: () => askQuietly(paging, rules),
      due: () => paging,
    }[what]();
    // A blocked `askNext` returns undefined, and a `due` step may find no request waiting. The
    // step's reply is then unused and the state stays as it was, which is how the cases prove that
    // nothing was requested.
    if (!next?.asked) continue;
    asked.push(next.asked.pg);
    // `applyPage` compares requests by identity, so it has to get the same `asked` object that the
    // state holds, not a copy.
    const after = applyPage(next, next.asked, reply, rules);
    // The state before is `next`, not `paging`: only `next` holds the request whose reason must be
    // 'more'. The 0 is just a mark; the following page is requested by the next step.
    if (isNextPageDue(next, after, rules)) asked.push(0);
    paging = after;
  }
  return { asked, shown: shown(paging), paging };
}

// Columns: name, steps, rules, expected result. For the reload up to the last page: after abc, def
// and ghi, the reply xab gives xab plus the later rows it lacks, defghi. Page 2 then starts after
// 3 rows, and its reply cdf replaces def, which gives xabcdfghi. Page 3 starts after 6 rows and
// ends the reload, so the extra `due` finds no request and `next` asks for page 4.
test.each<[string, Step[], Rules, { asked: number[]; shown: string }]>([
  [
    'pages follow each other to the last one; a row that comes again shows once',
    [
      ['first', page('abb')],
      ['next', page('bcd')],
      ['next', page('e', 1)],
      ['next', page('x')],
    ],
    {},
    { asked: [1, 2, 3], shown: 'abcde' },
  ],
  [
    'a page of known rows is followed by the next at once, the same page twice is not',
    [
      ['first', page('abc')],
      ['next', page('bc')],
      ['next', page('bc')],
      ['next', page('d')],
    ],
    {},
    { asked: [1, 2, 0, 3, 4], shown: 'abcd' },
  ],
  [
    'without a key every row shows',
    [
      ['first', page('ab')],
      ['next', page('ab')],
    ],
    { rowKey: null },
    { asked: [1, 2], shown: 'abab' },
  ],
  [
    'an empty page ends the list',
    [
      ['first', page('ab')],
      ['next', page('')],
      ['scroll', page('c')],
    ],
    {},
    { asked: [1, 2], shown: 'ab' },
  ],
  [
    'or is requested again, but only by a scroll',
    [
      ['first', page('ab')],
      ['next', page('')],
      ['next', page('x')],
      ['scroll', page('c')],
      ['next', page('d')],
    ],
    { emptyPage: 'asksAgain' },
    { asked: [1, 2, 2, 3], shown: 'abcd' },
  ],
  [
    'an empty page 1 ends it anyway',
    [
      ['first', {}],
      ['scroll', page('c')],
    ],
    { emptyPage: 'asksAgain' },
    { asked: [1], shown: '' },
  ],
  [
    'a list may count its rows too',
    [
      ['first', { ...page('ab', 1), count: 3 }],
      ['next', { ...page('c', 1), count: 3 }],
      ['next', page('x')],
    ],
    { isLast: ({ isLastPage, count = 0 }, at) => !!isLastPage && at.rows.length >= count },
    { asked: [1, 2], shown: 'abc' },
  ],
  [
    'a new page 1 replaces all rows, and the next page is the second',
    [
      ['first', page('ab')],
      ['next', page('cd')],
      ['first', page('xa')],
      ['next', page('bc')],
    ],
    {},
    { asked: [1, 2, 1, 2], shown: 'xabc' },
  ],
  [
    'or joins them',
    [
      ['first', page('ab')],
      ['next', page('cd')],
      ['first', page('xa')],
    ],
    { firstPage: 'joins' },
    { asked: [1, 2, 1], shown: 'xabcd' },
  ],
  [
    'unless it is the last one, or the answer to another search',
    [
      ['first', page('ab')],
      ['first', page('xa', 1)],
      ['search', page('yb')],
    ],
    { firstPage: 'joins' },
    { asked: [1, 1, 1], shown: 'yb' },
  ],
  [
    'a failed page blocks the next; trying again requests page 1',
    [['first', page('ab')], ['next'], ['scroll', page('x')], ['again', page('bc')]],
    {},
    { asked: [1, 2, 1], shown: 'bc' },
  ],
  [
    'or for the page that failed',
    [['first', page('ab')], ['next'], ['again', page('bc')]],
    { retry: 'failed' },
    { asked: [1, 2, 2], shown: 'abc' },
  ],
  [
    'or the next scroll requests it',
    [['first', page('ab')], ['next'], ['next', page('x')], ['scroll', page('bc')]],
    { failedPage: 'asksAgain' },
    { asked: [1, 2, 2], shown: 'abc' },
  ],
  [
    'when all pages reload, each replaces its own rows',
    [
      ['first', page('abc')],
      ['next', page('def')],
      ['all', page('acd')],
    ],
    {},
    { asked: [1, 2, 1], shown: 'acdef' },
  ],
  [
    'up to the last loaded page',
    [
      ['first', page('abc')],
      ['next', page('def')],
      ['next', page('ghi')],
      ['all', page('xab')],
      ['due', page('cdf')],
      ['due', page('ghi')],
      ['due', page('x')],
      ['next', page('j')],
    ],
    {},
    { asked: [1, 2, 3, 1, 2, 3, 4], shown: 'xabcdfghij' },
  ],
  [
    'or to the end, if there are fewer now',
    [
      ['first', page('abc')],
      ['next', page('def')],
      ['all', page('ae', 1)],
      ['due', page('x')],
      ['next', page('x')],
    ],
    {},
    { asked: [1, 2, 1], shown: 'ae' },
  ],
  [
    'or to a failure, after which only another reload goes on',
    [
      ['first', page('abc')],
      ['next', page('def')],
      ['all', page('acd')],
      ['due'],
      ['scroll', page('x')],
      ['all', page('acd')],
      ['due', page('ef')],
    ],
    { failedPage: 'asksAgain' },
    { asked: [1, 2, 1, 2, 1, 2], shown: 'acdef' },
  ],
  [
    'a failed reload in the background changes nothing more, and the list still ends where it did',
    [
      ['first', page('abc')],
      ['next', page('def', 1)],
      ['quiet', page('xab')],
      ['due'],
      ['next', page('x')],
      ['quiet'],
      ['quiet', page('yxa')],
      ['due', page('bcd', 1)],
    ],
    {},
    { asked: [1, 2, 1, 2, 1, 1, 2], shown: 'yxabcd' },
  ],
  [
    'where a new page 1 joins the rows, only that page reloads',
    [
      ['first', page('ab')],
      ['next', page('cd')],
      ['quiet', page('xa')],
      ['due', page('y')],
    ],
    { firstPage: 'joins' },
    { asked: [1, 2, 1], shown: 'xabcd' },
  ],
  [
    'a page that had failed before still waits for a scroll',
    [['first', page('ab')], ['next'], ['quiet'], ['next', page('x')], ['scroll', page('cd')]],
    { failedPage: 'asksAgain' },
    { asked: [1, 2, 1, 2], shown: 'abcd' },
  ],
])('%s', (_, steps, rules, expected) => {
  // `run` also returns the whole state, which the expected objects leave out, so only the given
  // fields are compared.
  expect(run(steps, rules)).toMatchObject(expected);
});

test('scrolling on during a reload in the background loads the next page', () => {
  const { paging } = run([['first', page('ab')]]);
  // A quiet reload leaves `pg` at 1 and doesn't block `askNext`, which puts its own request in
  // place of the reload's.
  const next = askNext(askQuietly(paging, {}));
  expect(next?.asked).toEqual({ pg: 2, why: 'more' });
});

test('replies and failures of requests older than the newest page 1 are ignored', () => {
  const next = askNext(run([['first', page('ab')]]).paging);
  // The refresh starts while page 2 is still under way and takes its place in `asked`.
  const refresh = next && askFirst(next, 'refresh');
  // `askNext` may return undefined, so this also narrows the types for the calls below.
  if (!next?.asked || !refresh?.asked) throw new Error('Nothing was asked for.');
  // A refresh isn't quiet, so even a scroll can't request the next page until it has ended.
  expect(askNext(refresh, true)).toBeUndefined();
  // Neither a late reply nor a late failure may change the state; `toBe` checks that the very same
  // object comes back.
  for (const late of [page('cd'), undefined]) expect(applyPage(refresh, next.asked, late, {})).toBe(refresh);
  const settled = applyPage(refresh, refresh.asked, page('xa'), {});
  // Once the refresh has settled, `asked` is undefined, and the old request still doesn't match
  // it.
  expect(applyPage(settled, next.asked, page('bc'), {})).toBe(settled);
  expect(shown(settled)).toBe('xa');
});

// Columns: name, steps, rules, the new page 1, expected rows. In the second case xa goes on top
// and the known a is dropped from abcd, which gives xabcd. Without keys, the rows of the old page
// 1 are recognised as objects and removed, so xa is followed by the ab of page 2.
test.each<[string, Step[], Rules, string, string]>([
  ['page 1 alone is replaced whole', [['first', page('abc')]], {}, 'xac', 'xac'],
  [
    'with later pages below, no row is lost',
    [
      ['first', page('ab')],
      ['next', page('cd')],
    ],
    {},
    'xa',
    'xabcd',
  ],
  [
    'rows without a key change in place',
    [
      ['first', page('ab')],
      ['next', page('ab')],
    ],
    { rowKey: null },
    'xa',
    'xaab',
  ],
])('a refresh by the cache: %s', (_, steps, rules, fresh, expected) => {
  // No request is made here: the new page 1 is applied straight to the state that the steps left
  // behind.
  const refreshed = refreshFirst(run(steps, rules).paging, page(fresh), rules);
  expect(shown(refreshed)).toBe(expected);
  // `latest` is the newest reply, whichever page it is.
  expect(refreshed.latest).toEqual(page(fresh));
});
