/*
 * Checks `usePagedList` against a planned server, through a Redux store and its cache. A test
 * plans the replies for a method, opens a list, acts on it and compares two things: the rows on
 * show, one letter each, and the pages asked for, in order. Where a gate holds a reply back, the
 * list can change before that reply arrives. `open` mounts each list on the same store, so what
 * one list leaves in the cache is there for another mounted later in the test.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createGate } from '../../../test/createGate';
import { startTestApp } from '../../../test/startTestApp';
import { api } from '@/api/api';
import { messagesApi } from '@/api/endpoints/messages';
import { myItemsApi } from '@/api/endpoints/myItems';
import { searchApi } from '@/api/endpoints/search';
import { deactivateItem, setActiveItemsData } from '@/store/myItemsListSlice';
import { usePagedList } from './usePagedList';

/**
 * The name has to start with `mock`: Jest lifts `jest.mock` above the other code and lets its
 * factory use outside variables only with that prefix. The mocked hook reads the value at each
 * call, so a change shows with the next render.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

const { market, store } = startTestApp();

beforeEach(() => {
  mockIsFocused = true;
});
const open = <State, Props>(useList: (props: Props) => State, initialProps: Props) =>
  renderHook(useList, {
    initialProps,
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

const askedPages = () => market.requests().map(({ query }) => query.pg);
/**
 * `rows('ab')` gives two rows whose `id` and `sid` are the same letter, so it fits a list
 * whichever of the two is its key.
 */
const rows = (ids: string) => [...ids].map((id) => ({ id, sid: id }));
const ids = (list: { id?: unknown }[]) => list.map(({ id }) => id).join('');

/** One reply after the other. */
const answer = (method: string, ...replies: object[]) => {
  // Of several plans for a method the newest is used first, so the replies are planned from last
  // to first, each for one request.
  for (const reply of replies.reverse()) market.plan({ method, times: 1, ...reply });
};

test('a refresh that overtakes a later page leaves no row out and none twice', async () => {
  const { open: reply, opened } = createGate();
  answer(
    'Business/getDirectory',
    { answer: { list: rows('ab') } },
    { answer: { list: rows('cd') }, until: opened },
    { answer: { list: rows('xa') } },
    { answer: { list: rows('bc') } },
  );
  const { result } = open(() => usePagedList(searchApi.endpoints.getBusinessDirector), {});
  expect(result.current.isLoading).toBe(true);
  await waitFor(() => expect(ids(result.current.rows)).toBe('ab'));
  act(() => result.current.loadMore());
  expect(result.current.isLoadingMore).toBe(true);
  // The refresh takes the place of the pending request for page 2. When `cd` arrives, it is no
  // longer the reply the hook waits for and is dropped.
  act(() => void result.current.refresh());
  expect(result.current.isRefreshing).toBe(true);
  await waitFor(() => expect(ids(result.current.rows)).toBe('xa'));
  reply();
  // Gives the late `cd` time to arrive. The rows already read `xa`, so a `waitFor` would pass at
  // once and prove nothing.
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(ids(result.current.rows)).toBe('xa');

  // The refresh set the list back to page 1, so page 2 is asked for again and its `bc` joins `xa`.
  act(() => result.current.loadMore());
  await waitFor(() => expect(ids(result.current.rows)).toBe('xabc'));
  expect(askedPages()).toEqual(['1', '2', '1', '2']);
});

test('another search empties the list at once or with its reply; a cached one shows while it reloads', async () => {
  const { result, rerender, unmount } = open(
    ({ q, emptiesAtOnce }) => usePagedList(searchApi.endpoints.getBusinessDirector, { search: { q }, emptiesAtOnce }),
    { q: '', emptiesAtOnce: false },
  );
  await waitFor(() => expect(result.current.rows).toHaveLength(5));
  rerender({ q: 'lori', emptiesAtOnce: false });
  expect(result.current).toMatchObject({ isSearching: true, rows: { length: 5 } });
  await waitFor(() => expect(result.current).toMatchObject({ isSearching: false, rows: { length: 1 } }));
  // Here the old row goes as soon as the search changes, so the next check doesn't wait. Above,
  // the five old rows stayed until the reply.
  rerender({ q: 'nairi', emptiesAtOnce: true });
  expect(result.current).toMatchObject({ isSearching: true, rows: [] });
  await waitFor(() => expect(result.current.rows).toHaveLength(1));
  unmount();

  const { result: later } = open(
    () => usePagedList(searchApi.endpoints.getBusinessDirector, { search: { q: '' } }),
    {},
  );
  // Also checked without waiting: the reply that the first search left in the cache shows on
  // mounting.
  expect(later.current).toMatchObject({ isLoading: false, rows: { length: 5 } });
  // One request for each of the three searches, and a fourth that reloads the cached page.
  await waitFor(() => expect(askedPages()).toHaveLength(4));
});

test('when the cache refreshes by itself, rows change in place and a failure stays silent', async () => {
  answer(
    'Message/getList',
    { answer: { list: rows('ab') } },
    { answer: { list: rows('cd') } },
    { status: 500 },
    { answer: { list: rows('xa') } },
  );
  const { result } = open(() => usePagedList(messagesApi.endpoints.messagesFetchData), {});
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.rows).toHaveLength(4));

  // Only page 1 is subscribed to in the cache, so this sends one request, not one for each loaded
  // page. It is the third in all and gets the 500.
  act(() => void store.dispatch(api.util.invalidateTags(['Messages'])));
  await waitFor(() => expect(askedPages()).toHaveLength(3));
  // The four rows are there before the failure too, so it needs time to arrive before the check
  // means something.
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(result.current).toMatchObject({ hasFailed: false, rows: { length: 4 } });
  act(() => void store.dispatch(api.util.invalidateTags(['Messages'])));
  await waitFor(() => expect(ids(result.current.rows)).toBe('xabcd'));
});

/** The inbox, whose rows are stored in the cache. */
const openInbox = () => {
  // The cache entry of page 1 holds the rows of all pages. `select` and `keep` have to name it
  // with the same argument, or the hook would read one entry and write another.
  const entry = { pg: 1, userToken: 'token' };
  const { messagesFetchData } = messagesApi.endpoints;
  const inbox = open(
    () =>
      usePagedList(messagesFetchData, {
        search: { userToken: 'token' },
        rowKey: 'sid',
        firstPage: 'joins',
        reloadsOnFocus: true,
        home: {
          select: (state) => messagesFetchData.select(entry)(state).data?.list,
          // `list` comes last because it has all rows, while the list inside `reply` has only
          // those of its page.
          keep: (list, reply) =>
            messagesApi.util.updateQueryData('messagesFetchData', entry, (held) => ({ ...held, ...reply, list })),
        },
      }),
    {},
  );
  // Takes one letter for each row to remove. It changes only the cache entry, so the hook learns
  // of it through `select`, not through a call.
  const remove = (sids: string) =>
    act(() => {
      store.dispatch(
        messagesApi.util.updateQueryData('messagesFetchData', entry, (held) => {
          held.list = held.list?.filter(({ sid }) => !sids.includes(String(sid)));
        }),
      );
    });
  return { ...inbox, remove };
};

test('a return to the screen reloads only page 1 and keeps the other rows; rows removed from the cache are gone', async () => {
  answer(
    'Message/getList',
    { answer: { list: rows('ab') } },
    { answer: { list: rows('cd') } },
    { answer: { list: rows('da') } },
    { answer: { list: rows('db') } },
    { answer: { list: rows('bc') } },
    { answer: { list: rows('ef'), isLastPage: 1 } },
  );
  const { result, rerender, remove } = openInbox();
  await waitFor(() => expect(ids(result.current.rows)).toBe('ab'));
  act(() => result.current.loadMore());
  await waitFor(() => expect(ids(result.current.rows)).toBe('abcd'));

  // Leaving and returning each need their own render: the reload starts when focus goes from false
  // to true.
  mockIsFocused = false;
  rerender({});
  mockIsFocused = true;
  rerender({});
  // The new page 1, `da`, comes first, followed by the known rows that it lacks, `b` and `c`.
  await waitFor(() => expect(ids(result.current.rows)).toBe('dabc'));
  expect(askedPages()).toEqual(['1', '2', '1']);

  remove('a');
  await waitFor(() => expect(ids(result.current.rows)).toBe('dbc'));

  // The first pages have only known rows, so page 3 follows at once.
  act(() => result.current.loadMore());
  await waitFor(() => expect(ids(result.current.rows)).toBe('dbcef'));
  // After the return the list stood at page 1 with four rows, of which three are left. That gives
  // floor(1 · 3/4) = 0 loaded pages, so the next request is for page 1 again.
  expect(askedPages()).toEqual(['1', '2', '1', '1', '2', '3']);
});

test('after a return from another app all pages reload in place, and a failure changes nothing', async () => {
  const { result } = open(
    () => usePagedList(searchApi.endpoints.getBusinessDirector, { search: { q: '' }, reloadsOnFocus: true }),
    {},
  );
  answer(
    'Business/getDirectory',
    { answer: { list: rows('ab') } },
    { answer: { list: rows('cd') } },
    { status: 500 },
    { answer: { list: rows('xa') } },
    { answer: { list: rows('bc') } },
  );
  const comeBack = () => act(async () => document.dispatchEvent(new Event('visibilitychange')));
  // Page 1 is still awaited, so this return sends nothing; the pages counted at the end confirm
  // it.
  await comeBack();
  await waitFor(() => expect(ids(result.current.rows)).toBe('ab'));
  act(() => result.current.loadMore());
  await waitFor(() => expect(ids(result.current.rows)).toBe('abcd'));

  await comeBack();
  await waitFor(() => expect(askedPages()).toHaveLength(3));
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(result.current).toMatchObject({ hasFailed: false, isRefreshing: false, rows: { length: 4 } });
  await comeBack();
  // Both pages were loaded again, so `d`, which is in neither reply, is gone.
  await waitFor(() => expect(ids(result.current.rows)).toBe('xabc'));
  expect(askedPages()).toEqual(['1', '2', '1', '1', '2']);
});

test('after rows were removed from the cache, the next page skips none, also when no row was left', async () => {
  const { open: reply, opened } = createGate();
  answer(
    'Message/getList',
    { answer: { list: rows('abcd') } },
    { answer: { list: rows('cdef') } },
    { answer: { list: rows('ghij') } },
    { answer: { list: rows('klmn') }, until: opened },
    { answer: { list: rows('opqr'), isLastPage: 1 } },
  );
  const { result, remove } = openInbox();
  const shows = (expected: string) => waitFor(() => expect(ids(result.current.rows)).toBe(expected));
  await shows('abcd');
  remove('ab');
  // Two of four rows are left, and floor(1 · 2/4) = 0, so page 1 is asked for again. Going on to
  // page 2 would skip `e` and `f`, which have moved up.
  act(() => result.current.loadMore());
  await shows('cdef');
  act(() => result.current.loadMore());
  await shows('cdefghij');
  // With no row left and more on the server, the hook asks by itself, from page 1. The gate holds
  // that reply so that the loading state can be seen.
  remove('cdefghij');
  await waitFor(() => expect(result.current.isLoading).toBe(true));
  reply();
  await shows('klmn');
  act(() => result.current.loadMore());
  await shows('klmnopqr');
  expect(askedPages()).toEqual(['1', '1', '2', '1', '2']);
});

test('a removed row doesn’t come back with a late reply, and no other row is lost', async () => {
  const { open: reply, opened } = createGate();
  answer(
    'User/getItems',
    { answer: { list: rows('abc') } },
    { answer: { list: rows('abc') }, until: opened },
    { answer: { list: rows('bcd') } },
    { answer: { list: rows('efg') } },
    { answer: { list: rows('fgh') } },
    { answer: { list: rows('ij'), isLastPage: 1 } },
  );
  const { result } = open(
    () =>
      usePagedList(myItemsApi.endpoints.getActiveItems, {
        home: {
          select: ({ myItemsList }) => myItemsList.activeData.list,
          keep: (list) => setActiveItemsData({ list, reset: true }),
        },
      }),
    {},
  );
  const removeRow = (id: string) =>
    act(async () => {
      await store.dispatch(myItemsApi.endpoints.deactivateItem.initiate({ id }));
      store.dispatch(deactivateItem({ id }));
    });
  const shows = (expected: string) => waitFor(() => expect(ids(result.current.rows)).toBe(expected));
  await shows('abc');
  act(() => void result.current.refresh());
  await waitFor(() => expect(askedPages()).toHaveLength(2));
  // The refresh is still held back, and its reply `abc` has the row that is removed here. Page 1
  // is then asked for a third time, which brings `bcd`.
  await removeRow('a');
  reply();
  await shows('bcd');

  act(() => result.current.loadMore());
  await shows('bcdefg');
  await removeRow('c');
  // Five of six rows are left, and floor(2 · 5/6) = 1, so page 2 is asked for again. Of its `fgh`
  // only `h` is new.
  act(() => result.current.loadMore());
  await shows('bdefgh');
  act(() => result.current.loadMore());
  await shows('bdefghij');
  // The requests that deactivate a row have no `pg`, so they are filtered out.
  expect(askedPages().filter(Boolean)).toEqual(['1', '1', '1', '2', '2', '3']);
});
