/*
 * Tests the cache settings for paged lists without a store, by calling the three functions as RTK
 * Query would. Only `serializeKey` is set, so the rows, ids and page numbers are found under the
 * defaults `list`, `id` and `pg`.
 */
import { createPaginatedListQueryConfig } from './pagedList';

const { merge, forceRefetch, serializeQueryArgs } = createPaginatedListQueryConfig({ serializeKey: 'status' });
const page = (...ids: (number | string)[]) => ({ list: ids.map((id) => ({ id })), isLastPage: 0 });

test.each([
  ['page 1 replaces the list, also by a shorter one', page(1, 2, 3), page(4), 1, [4]],
  ['a later page adds what is new; a number and its text are two rows', page(1, 5), page(5, '5', 6), 2, [1, 5, '5', 6]],
  ['a page without a list adds nothing', page(1), { isLastPage: 1 }, 3, [1]],
])('%s', (_, held, reply, pg, ids) => {
  const merged = merge(held, reply as typeof held, { arg: { pg } });
  // In the second case 1 and 5 are held, so the 5 in the reply is dropped, while '5' and 6 are
  // added at the end.
  expect(merged.list.map(({ id }) => id)).toEqual(ids);
  expect(merged.isLastPage).toBe(reply.isLastPage);
});

test('the pages of one status share an entry, yet each is asked for', () => {
  const [first, second] = [
    { status: 2, pg: 1 },
    { status: 2, pg: 2 },
  ];
  const keyOf = (queryArgs: unknown) => serializeQueryArgs({ endpointName: 'getBusinessBundles', queryArgs });
  expect([keyOf(first), keyOf(second), keyOf({ pg: 1 })]).toEqual([
    'getBusinessBundles-2',
    'getBusinessBundles-2',
    'getBusinessBundles-all',
  ]);
  // The shared entry already holds a reply, so without this page 2 would never be requested.
  expect(forceRefetch({ currentArg: second, previousArg: first })).toBe(true);
  expect(forceRefetch({ currentArg: second, previousArg: second })).toBe(false);
});
