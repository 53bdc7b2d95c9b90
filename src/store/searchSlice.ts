import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { getFilterParams } from './filterParams';

export type ViewType = 'gallery' | 'list' | 'map';

/** A category as [title, id], below the top level with its parent's title; a bare id or "-1" (all) also occurs. */
export type CategoryFilter = [title: string, id: number | string, parentTitle?: string] | number | string;

/** The current search. Any filter that the server describes may stand beside the listed ones. */
export type FilterValues = {
  c?: CategoryFilter;
  q?: number | string;
  qtitle?: string;
  viewType?: ViewType;
  __lastViewType?: ViewType;
  [name: string]: unknown;
};

export type SearchState = {
  searchActive: boolean;
  showSearchContent: boolean;
  /** The text of the current search. Null asks for the server's suggestions, empty text for the history. */
  searchAutocompleteValue: string | null;
  /** What people have typed since; null if nothing. */
  typedText: string | null;
  searchHistory: SearchEntry[];
  /** Null reads as no filters. */
  filterValues: FilterValues | null;
  /** The saved search that the current results belong to. */
  savedSearch: { id: number | string; [field: string]: unknown } | '';
  /**
   * The route key of the results screen that this search belongs to. Empty for the home screen; null for a new search,
   * which the results screen in front takes over.
   */
  owner: string | null;
};

/** What each results screen keeps for itself. */
export type CurrentSearch = Pick<SearchState, 'filterValues' | 'searchAutocompleteValue' | 'savedSearch' | 'owner'>;

const MAX_HISTORY = 30;

const initialState: SearchState = {
  searchActive: false,
  showSearchContent: false,
  searchAutocompleteValue: null,
  typedText: null,
  searchHistory: [],
  filterValues: {},
  savedSearch: '',
  owner: '',
};

const fieldsOf = (entry: SearchEntry) => JSON.stringify(entry, Object.keys(entry).sort());

const isEmptyFilter = (value: unknown) =>
  value === '' || value == null || value === false || Number.isNaN(value) || (Array.isArray(value) && !value.length);

/** The filters that a suggestion's name describes: category, brand and sub-type. */
function getNamed(filterValues: FilterValues | null) {
  const { c, bid, sid } = getFilterParams(filterValues);
  return [c, bid, sid].join();
}

/** When category, brand or sub-type changes, the search field shows the searched words instead of a suggestion. */
function changeFilters(state: SearchState, change: () => void) {
  const named = getNamed(state.filterValues);
  change();
  if (getNamed(state.filterValues) !== named) state.searchAutocompleteValue = String(state.filterValues?.q ?? '');
}

/** What the search field shows. */
export const getFieldText = ({ typedText, searchAutocompleteValue }: SearchState) =>
  typedText ?? searchAutocompleteValue;

const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    saveSearch: (state, { payload }: PayloadAction<SearchEntry | undefined>) => {
      state.searchActive = false;
      if (!payload) return;
      const fields = fieldsOf(payload);
      if (state.searchHistory.some((entry) => fieldsOf(entry) === fields)) return;
      state.searchHistory = [payload, ...state.searchHistory].slice(0, MAX_HISTORY);
    },
    setSearchActive: (state, { payload }: PayloadAction<boolean>) => {
      state.searchActive = payload;
      // Results show the text of their search again; on the home screen the typed text stays.
      if (!payload && state.owner !== '') state.typedText = null;
    },
    setShowSearchContent: (state, { payload }: PayloadAction<boolean>) => {
      state.showSearchContent = payload;
    },
    setAutocompleteValue: (state, { payload }: PayloadAction<string | null>) => {
      state.searchAutocompleteValue = payload;
      state.typedText = null;
    },
    setTypedText: (state, { payload }: PayloadAction<string>) => {
      state.typedText = payload;
    },
    resetSearchHistory: (state) => {
      state.searchHistory = [];
    },
    resetSearchHistoryItem: (state, { payload }: PayloadAction<number>) => {
      state.searchHistory = state.searchHistory.filter((_, position) => position !== payload);
    },
    resetSearchBar: ({ searchHistory }) => ({ ...initialState, searchAutocompleteValue: '', searchHistory }),
    showSearch: (state, { payload }: PayloadAction<CurrentSearch>) => {
      const { filterValues, searchAutocompleteValue, savedSearch, owner } = payload;
      // The reply to the search in front mustn't take away what people are typing.
      const typedText = owner === state.owner ? state.typedText : null;
      return { ...state, filterValues, searchAutocompleteValue, typedText, savedSearch, owner };
    },
    setSearchFilterValues: (state, { payload }: PayloadAction<FilterValues | null>) => {
      changeFilters(state, () => {
        state.filterValues = payload;
      });
      state.savedSearch = '';
    },
    changeSearchFilterValue: (
      state,
      { payload: { filterName, filterValue } }: PayloadAction<{ filterName: string; filterValue: unknown }>,
    ) => {
      // Edited in place: if nothing changes, the object stays the same and the results aren't loaded again.
      changeFilters(state, () => {
        state.filterValues ??= {};
        if (isEmptyFilter(filterValue)) delete state.filterValues[filterName];
        else state.filterValues[filterName] = filterValue;
      });
    },
    resetFiltersToDefaults: (state, { payload }: PayloadAction<{ preserveFields?: FilterValues }>) => {
      if (payload.preserveFields) state.filterValues = payload.preserveFields;
      state.savedSearch = '';
    },
  },
});

export const {
  saveSearch,
  setSearchActive,
  setShowSearchContent,
  setAutocompleteValue,
  setTypedText,
  resetSearchHistory,
  resetSearchHistoryItem,
  resetSearchBar,
  showSearch,
  setSearchFilterValues,
  changeSearchFilterValue,
  resetFiltersToDefaults,
} = searchSlice.actions;

export default searchSlice.reducer;
