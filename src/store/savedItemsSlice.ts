/*
 * Keeps saved ads, searches and users as three collections of one shape: a map of records and a
 * list of ids that gives their order. Toggles, notes and change counts edit single records through
 * shared helpers, while server lists replace a collection whole. Emptying a collection also marks
 * it as cleared. That mark outlasts a server list for the one collection and is lifted by the next
 * toggle in it or by `setSavedItemsData`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Saved, SavedAd, SavedSearch, SavedUser } from '@/api/endpoints/SavedRows';
import type { KeyedList } from '@/common/buildDataForItems';

type Items<Row> = Record<string, Row>;

/** Each collection holds its records by id and the ids, newest first. Ids are text throughout. */
export type SavedItemsState = {
  ads: Items<SavedAd>;
  adIds: string[];
  searches: Items<SavedSearch>;
  searchIds: string[];
  users: Items<SavedUser>;
  userIds: string[];
  /** The collection was emptied on purpose, so an older server list must not show in its place. */
  adsCleared: boolean;
  searchesCleared: boolean;
  usersCleared: boolean;
  isLoading: boolean;
};

type Note = Pick<Saved, 'id' | 'user_note'>;
type Id = Pick<Saved, 'id'>;

const initialState: SavedItemsState = {
  ads: {},
  adIds: [],
  searches: {},
  searchIds: [],
  users: {},
  userIds: [],
  adsCleared: false,
  searchesCleared: false,
  usersCleared: false,
  isLoading: false,
};

/**
 * Saves the record, or removes it if its id is there already. Saving 15, then 7, then '15' leaves
 * only '7', since the number and the text give the same key.
 */
const toggle = <Row extends Saved>(items: Items<Row>, ids: string[], record: Row) => {
  const key = String(record.id);
  if (key in items) {
    delete items[key];
    // Relies on the map and the list naming the same ids: for a key missing from the list,
    // `indexOf` gives -1 and `splice` would drop the last id instead.
    ids.splice(ids.indexOf(key), 1);
    return;
  }
  ids.unshift(key);
  items[key] = { ...record, user_note: record.user_note ?? null, num_new: 0 };
};

/**
 * A note can arrive after its record was removed. It is then ignored, as storing it would create a
 * record without an id in the list.
 */
const setNote = (items: Items<Saved>, { id, user_note }: Note) => {
  const record = items[id];
  if (record) record.user_note = user_note;
};

const clearChanges = (items: Items<Saved>, { id }: Id) => {
  const record = items[id];
  // A count of 0 stays as it is, so the state keeps its identity and nothing that depends on it
  // has to update.
  if (record && record.num_new !== 0) delete record.num_new;
};

/**
 * These replace a whole collection and leave its cleared mark alone; the caller decides about
 * that. Ids become text because `toggle` looks them up as text, and a number in the list would not
 * be found.
 */
const fill = {
  ads: (state: SavedItemsState, { ids, items }: KeyedList<SavedAd>) => {
    state.ads = items;
    state.adIds = ids.map(String);
  },
  searches: (state: SavedItemsState, { ids, items }: KeyedList<SavedSearch>) => {
    state.searches = items;
    state.searchIds = ids.map(String);
  },
  users: (state: SavedItemsState, { ids, items }: KeyedList<SavedUser>) => {
    state.users = items;
    state.userIds = ids.map(String);
  },
};

const savedItemsSlice = createSlice({
  name: 'savedItems',
  initialState,
  reducers: {
    toggleSavedAd: (state, { payload }: PayloadAction<SavedAd>) => {
      toggle(state.ads, state.adIds, payload);
      state.adsCleared = false;
    },
    toggleSavedSearch: (state, { payload }: PayloadAction<SavedSearch>) => {
      toggle(state.searches, state.searchIds, payload);
      state.searchesCleared = false;
    },
    toggleSavedUser: (state, { payload }: PayloadAction<SavedUser>) => {
      toggle(state.users, state.userIds, payload);
      state.usersCleared = false;
    },
    // Destructuring the draft still gives drafts of the inner maps, so Immer records the edits.
    // The helpers return nothing, which tells it to use the edited draft.
    setNoteSavedAd: ({ ads }, { payload }: PayloadAction<Note>) => setNote(ads, payload),
    setNoteSavedSearch: ({ searches }, { payload }: PayloadAction<Note>) => setNote(searches, payload),
    setNoteSavedUser: ({ users }, { payload }: PayloadAction<Note>) => setNote(users, payload),
    clearSavedSearchesChanges: ({ searches }, { payload }: PayloadAction<Id>) => clearChanges(searches, payload),
    clearSavedUserChanges: ({ users }, { payload }: PayloadAction<Id>) => clearChanges(users, payload),
    removeAllSavedAds: (state) => ({ ...state, ads: {}, adIds: [], adsCleared: true }),
    removeAllSavedSearches: (state) => ({ ...state, searches: {}, searchIds: [], searchesCleared: true }),
    removeAllSavedUsers: (state) => ({ ...state, users: {}, userIds: [], usersCleared: true }),
    setSavedAdsFromServer: (state, { payload }: PayloadAction<{ ads: KeyedList<SavedAd> }>) =>
      fill.ads(state, payload.ads),
    setSavedSearchesFromServer: (state, { payload }: PayloadAction<{ searches: KeyedList<SavedSearch> }>) =>
      fill.searches(state, payload.searches),
    setSavedUsersFromServer: (state, { payload }: PayloadAction<{ users: KeyedList<SavedUser> }>) =>
      fill.users(state, payload.users),
    setSavedItemsData: (
      state,
      {
        payload,
      }: PayloadAction<{
        ads: KeyedList<SavedAd>;
        searches: KeyedList<SavedSearch>;
        users: KeyedList<SavedUser>;
      }>,
    ) => {
      fill.ads(state, payload.ads);
      fill.searches(state, payload.searches);
      fill.users(state, payload.users);
      state.isLoading = false;
      // Unlike the three separate server actions, this one replaces all collections at once and
      // lifts all marks, even if a list is empty.
      state.adsCleared = state.searchesCleared = state.usersCleared = false;
    },
    // Ends every collection as cleared, not merely empty as in the initial state. `isLoading` is
    // carried over, so a load in progress still shows as one.
    removeAllSavedItems: ({ isLoading }) => ({
      ...initialState,
      adsCleared: true,
      searchesCleared: true,
      usersCleared: true,
      isLoading,
    }),
  },
});

export const {
  toggleSavedAd,
  toggleSavedSearch,
  toggleSavedUser,
  setNoteSavedAd,
  setNoteSavedSearch,
  setNoteSavedUser,
  clearSavedSearchesChanges,
  clearSavedUserChanges,
  removeAllSavedAds,
  removeAllSavedSearches,
  removeAllSavedUsers,
  setSavedAdsFromServer,
  setSavedSearchesFromServer,
  setSavedUsersFromServer,
  setSavedItemsData,
  removeAllSavedItems,
} = savedItemsSlice.actions;

export default savedItemsSlice.reducer;
