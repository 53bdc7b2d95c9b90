/*
 * Keeps five lists of the user's own ads, each with its loaded pages and a separate count from the
 * server. Small functions that take a list or its key do the work, and the reducers bind them to
 * particular lists. Pages are added by `setData` and counts set by `setCount`, independently of
 * each other, while moving or removing an ad adjusts both. The reducers change drafts in place,
 * which works only because `createSlice` runs them through Immer.
 */
import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import type { AdCounts } from '@/api/endpoints/AppInitData';
import type { LocationList } from '@/api/endpoints/LocationList';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import type { MyItemsSearch } from '@/api/endpoints/myItems';
import type { Id } from '@/api/replies';

/**
 * `createPersistor` fills in missing fields only at the top level of the slice, so a required
 * member added here would be absent from lists stored by an earlier run.
 */
type MyItemsListData = {
  list: MyItemCardData[];
  /** The search that the list answers; absent when it holds all ads. */
  search?: MyItemsSearch;
  /** The server's number of ads, not that of the loaded ones. */
  count: number;
  isLastPage?: boolean | number;
  /** Label to id. */
  categoryList?: Record<string, Id>;
  locationList?: LocationList;
};

type ListKey = 'activeData' | 'inactiveData' | 'pendingData' | 'rejectedData' | 'draftData';

export type MyItemsListState = Record<ListKey, MyItemsListData> & {
  appliedFiltersCount: number;
};

/**
 * A page carries no `count`: that is set by its own action.
 */
type MyItemsPage = Partial<
  Pick<MyItemsListData, 'list' | 'search' | 'isLastPage' | 'categoryList' | 'locationList'>
> & {
  /** Replaces the list instead of adding to it. */
  reset?: boolean;
  adCounts?: AdCounts;
};

type One = { id: Id };
type Replacement = One & { data: MyItemCardData };

/**
 * One object can serve as all five lists because Immer copies on write: changing `activeData`
 * leaves the others as they were.
 */
const emptyList: MyItemsListData = { list: [], count: 0 };

const initialState: MyItemsListState = {
  activeData: emptyList,
  inactiveData: emptyList,
  pendingData: emptyList,
  rejectedData: emptyList,
  draftData: emptyList,
  appliedFiltersCount: 0,
};

const setCount =
  (key: ListKey) =>
  (state: MyItemsListState, { payload }: PayloadAction<number>) => {
    state[key].count = payload;
  };

const setData =
  (key: ListKey) =>
  (state: MyItemsListState, { payload }: PayloadAction<MyItemsPage>) => {
    const data = state[key];
    const page = payload.list ?? [];
    // With [1, 2] loaded, a page [3] gives [1, 2, 3], or just [3] with `reset`. Duplicates aren't
    // filtered out, so loading a page twice shows its ads twice.
    data.list = payload.reset ? page : [...data.list, ...page];
    // The search and the last-page mark always describe the latest page, so leaving them out
    // clears them. The categories and locations below are kept instead when a page has none.
    data.search = payload.search;
    data.isLastPage = payload.isLastPage;
    data.categoryList = payload.categoryList ?? data.categoryList;
    data.locationList = payload.locationList ?? data.locationList;
  };

const lower = (data: MyItemsListData) => {
  // Stops at 0, as a list's count may still be at its initial 0 when an ad is removed.
  data.count = Math.max(data.count - 1, 0);
};

const move = (from: MyItemsListData, to: MyItemsListData, { id }: One) => {
  // The comparison is strict: the text '3' doesn't find the ad with the number 3.
  const ad = from.list.find((candidate) => candidate.id === id);
  // An ad that isn't loaded can't be shown in the other list, so both lists and both counts stay
  // as they are.
  if (!ad) return;
  from.list = from.list.filter((candidate) => candidate.id !== id);
  lower(from);
  // Puts the ad first: moving 3 into [1, 2] gives [3, 1, 2], and the count goes from 2 to 3.
  to.list.unshift(ad);
  to.count += 1;
};

/** The count follows the server, which has deleted the ad whether or not its page was loaded. */
const remove = (data: MyItemsListData, { id }: One) => {
  // An id that isn't in the list leaves its ads unchanged, but the count still falls by one.
  data.list = data.list.filter((ad) => ad.id !== id);
  lower(data);
};

/** The id may come from a route, as text. */
const replace = (data: MyItemsListData, { id, data: replacement }: Replacement): MyItemsListData => ({
  ...data,
  list: data.list.map((ad) => (String(ad.id) === String(id) ? replacement : ad)),
});

const myItemsListSlice = createSlice({
  name: 'myItemsList',
  initialState,
  reducers: {
    setActiveItemsCount: setCount('activeData'),
    setInactiveItemsCount: setCount('inactiveData'),
    setPendingItemsCount: setCount('pendingData'),
    setRejectedItemsCount: setCount('rejectedData'),
    setDraftItemsCount: setCount('draftData'),
    setActiveItemsData: setData('activeData'),
    setInactiveItemsData: setData('inactiveData'),
    setPendingItemsData: setData('pendingData'),
    setRejectedItemsData: setData('rejectedData'),
    setDraftItemsData: setData('draftData'),
    // Works on active ads only; an id that isn't among those loaded changes nothing.
    updateActiveItemValue: (
      { activeData },
      { payload: { id, paramName, value } }: PayloadAction<One & { paramName: string; value: unknown }>,
    ) => {
      const ad = activeData.list.find((candidate) => candidate.id === id);
      if (!ad) return;
      Object.assign(ad, { [paramName]: value });
      // A change of `can_renew` is taken as a renewal whatever its value, and a missing
      // `bump_count` starts from 0. Setting the field for another reason would count as well.
      if (paramName === 'can_renew') ad.bump_count = (ad.bump_count ?? 0) + 1;
    },
    activateItem: ({ activeData, inactiveData }, { payload }: PayloadAction<One>) =>
      move(inactiveData, activeData, payload),
    deactivateItem: ({ activeData, inactiveData }, { payload }: PayloadAction<One>) =>
      move(activeData, inactiveData, payload),
    deleteItem: ({ inactiveData }, { payload }: PayloadAction<One>) => remove(inactiveData, payload),
    deleteDraftItem: ({ draftData }, { payload }: PayloadAction<One>) => remove(draftData, payload),
    deleteRejectedItem: ({ rejectedData }, { payload }: PayloadAction<One>) => remove(rejectedData, payload),
    updatePendingItemsData: (state, { payload }: PayloadAction<Replacement & { pendingData: MyItemsListData }>) => {
      // Starts from the list in the payload, not the one in the state. The caller's copy therefore
      // replaces everything in `pendingData`, its count and search included, even when no ad has
      // the id.
      state.pendingData = replace(payload.pendingData, payload);
    },
    updateRejectedItemsData: (state, { payload }: PayloadAction<Replacement & { rejectedData: MyItemsListData }>) => {
      state.rejectedData = replace(payload.rejectedData, payload);
    },
    updateAppliedFiltersCount: (state, { payload }: PayloadAction<number>) => {
      state.appliedFiltersCount = payload;
    },
    // Returning a value replaces the whole state, so the counts and the number of applied filters
    // go back to 0 too.
    resetMyItemsList: () => initialState,
  },
});

/** The numbers on the tabs of My ads. */
export const getOwnAdCounts = ({ myItemsList: lists }: { myItemsList: MyItemsListState }) => ({
  activeCount: lists.activeData.count,
  inactiveCount: lists.inactiveData.count,
  pendingCount: lists.pendingData.count,
  rejectedCount: lists.rejectedData.count,
  draftCount: lists.draftData.count,
});

export const {
  setActiveItemsCount,
  setInactiveItemsCount,
  setPendingItemsCount,
  setRejectedItemsCount,
  setDraftItemsCount,
  setActiveItemsData,
  setInactiveItemsData,
  setPendingItemsData,
  setRejectedItemsData,
  setDraftItemsData,
  updateActiveItemValue,
  activateItem,
  deactivateItem,
  deleteItem,
  deleteDraftItem,
  deleteRejectedItem,
  updatePendingItemsData,
  updateRejectedItemsData,
  updateAppliedFiltersCount,
  resetMyItemsList,
} = myItemsListSlice.actions;

/** For replies with the counts of all lists. */
export const setOwnAdCounts = (counts: AdCounts) => (dispatch: Dispatch) => {
  // Five separate actions, so subscribers can briefly see new counts beside old ones. The loaded
  // ads aren't touched.
  dispatch(setActiveItemsCount(counts.active));
  dispatch(setInactiveItemsCount(counts.inactive));
  dispatch(setPendingItemsCount(counts.pending));
  dispatch(setRejectedItemsCount(counts.rejected));
  dispatch(setDraftItemsCount(counts.draft));
};

export default myItemsListSlice.reducer;
