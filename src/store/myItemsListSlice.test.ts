/*
 * Checks the reducer alone, without a store: each test folds a series of actions into a state and
 * compares the lists and counts that come out. Counts are checked beside the lists because the two
 * can differ on purpose.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import reducer, {
  activateItem,
  deactivateItem,
  deleteItem,
  setActiveItemsCount,
  setActiveItemsData,
  setInactiveItemsCount,
  setInactiveItemsData,
  setRejectedItemsData,
  updateActiveItemValue,
  updateRejectedItemsData,
  type MyItemsListState,
} from './myItemsListSlice';

/**
 * Starting from undefined makes the reducer begin with its own initial state, so no test inherits
 * the state of another.
 */
const after = (...actions: UnknownAction[]) =>
  actions.reduce<MyItemsListState | undefined>(reducer, undefined) as MyItemsListState;

const ads = (...ids: number[]) => ids.map((id) => ({ id }));

/**
 * Ads 1 and 2 are active and 3 is inactive, with counts that match. The pages are sent without
 * `reset`, so they are added to empty lists.
 */
const start = [
  setActiveItemsData({ list: ads(1, 2) }),
  setActiveItemsCount(2),
  setInactiveItemsData({ list: ads(3) }),
  setInactiveItemsCount(1),
];

// Columns after the action: active ids, active count, inactive ids, inactive count. In the last
// row ad 9 is in no loaded list, so [3] stays while the count falls from 1 to 0.
test.each([
  ['an activated ad moves to the front', activateItem({ id: 3 }), [3, 1, 2], 3, [], 0],
  ['a deactivated ad too', deactivateItem({ id: 2 }), [1], 1, [2, 3], 2],
  ['an unknown ad moves nowhere', activateItem({ id: 9 }), [1, 2], 2, [3], 1],
  ['an ad deleted before its page was loaded still counts', deleteItem({ id: 9 }), [1, 2], 2, [3], 0],
])('%s', (_, action, active, activeCount, inactive, inactiveCount) => {
  const { activeData, inactiveData } = after(...start, action);
  expect([activeData.list.map(({ id }) => id), activeData.count]).toEqual([active, activeCount]);
  expect([inactiveData.list.map(({ id }) => id), inactiveData.count]).toEqual([inactive, inactiveCount]);
});

test('pages are added up until a new first page; one without a list is empty', () => {
  const categoryList = { Cars: 1 };
  const pages = [setActiveItemsData({ list: ads(1), categoryList, reset: true }), setActiveItemsData({ list: ads(2) })];
  // The page without a list adds nothing, and the categories of the first page outlast the later
  // pages that bring none.
  expect(after(...pages, setActiveItemsData({})).activeData).toMatchObject({ list: ads(1, 2), categoryList });
  expect(after(...pages, setActiveItemsData({ list: ads(3), reset: true })).activeData.list).toEqual(ads(3));
});

test('a renewal is counted', () => {
  // Only `can_renew` raises `bump_count`, from 3 to 4; setting `top` afterwards leaves it at 4.
  const renewed = updateActiveItemValue({ id: 1, paramName: 'can_renew', value: 0 });
  const promoted = updateActiveItemValue({ id: 1, paramName: 'top', value: 1 });
  const { list } = after(setActiveItemsData({ list: [{ id: 1, bump_count: 3 }] }), renewed, promoted).activeData;
  expect(list).toEqual([{ id: 1, bump_count: 4, can_renew: 0, top: 1 }]);
});

test('an edited ad is found by an id that came as text', () => {
  const { rejectedData } = after(setRejectedItemsData({ list: ads(14, 15) }));
  const data = { id: 15, title: 'Corrected' };
  const update = updateRejectedItemsData({ id: '15', data, rejectedData });
  // The reducer starts from undefined here, so ad 14 can only come from the `rejectedData` in the
  // payload.
  expect(reducer(undefined, update).rejectedData.list).toEqual([{ id: 14 }, data]);
});
