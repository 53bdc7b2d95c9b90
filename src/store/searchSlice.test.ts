/*
 * Replays search actions from the initial state, in which the home screen owns the search. The
 * tests cover the history, the editing of filters, and the text in the search field, which depends
 * on what was typed, on the filters and on the screen that owns the search.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import reducer, {
  changeSearchFilterValue,
  type FilterValues,
  getFieldText,
  resetFiltersToDefaults,
  resetSearchHistoryItem,
  saveSearch,
  setSearchActive,
  setSearchFilterValues,
  setTypedText,
  showSearch,
  type SearchState,
} from './searchSlice';

const after = (...actions: UnknownAction[]) =>
  actions.reduce<SearchState | undefined>(reducer, undefined) as SearchState;

/**
 * Starts from results that belong to a saved search, so a test can see whether an action cuts that
 * link.
 */
const saved = (filterValues: FilterValues) =>
  showSearch({ filterValues, searchAutocompleteValue: '', savedSearch: { id: 1 }, owner: 'results' });

const typed = (q: string) => saveSearch({ q, c: '-1' });

test('a search that is in the history already keeps its place', () => {
  const { searchHistory, searchActive } = after(
    ...['sofa', 'lamp', 'bike'].map(typed),
    setSearchActive(true),
    saveSearch({ c: '-1', q: 'sofa' }),
  );
  // The repeated search lists its fields in another order but still counts as the same, because
  // entries are compared with sorted keys. It isn't moved to the front, yet it ends the active
  // search.
  expect(searchHistory.map(({ q }) => q)).toEqual(['bike', 'lamp', 'sofa']);
  expect(searchActive).toBe(false);
});

test('the history keeps the 30 newest, and one of them can be removed', () => {
  const searches = Array.from({ length: 31 }, (_, number) => typed(`${number}`));
  const historyAfter = (...actions: UnknownAction[]) => after(...searches, ...actions).searchHistory.map(({ q }) => q);
  // Of the searches '0' to '30', the oldest, '0', falls out, which leaves '1' at the end.
  expect([historyAfter().length, historyAfter()[0], historyAfter().at(-1)]).toEqual([30, '30', '1']);
  // Position 29 is the last of 30 and holds '1', so '2' becomes the last. Position -1 matches no
  // entry; it must not count from the end.
  expect(historyAfter(resetSearchHistoryItem(29)).at(-1)).toBe('2');
  expect(historyAfter(resetSearchHistoryItem(-1))).toHaveLength(30);
});

test.each([
  [0, { price: 0 }],
  ['', {}],
  [[], {}],
  [false, {}],
  [NaN, {}],
  [null, {}],
])('the filter value %p gives %p', (filterValue, filterValues) => {
  const change = changeSearchFilterValue({ filterName: 'price', filterValue });
  expect(after(saved({ price: 5 }), change)).toMatchObject({ filterValues, savedSearch: { id: 1 } });
  // Null filters must take a change as well: the reducer puts an empty object in their place
  // first.
  expect(after(setSearchFilterValues(null), change).filterValues).toEqual(filterValues);
  // The results are loaded again whenever this object is another one.
  const changed = after(saved({ price: 5 }), change);
  // `toBe` compares identity, not content: making the same change twice must give back the very
  // same object.
  expect(reducer(changed, change).filterValues).toBe(changed.filterValues);
});

test('a reset without fields to keep leaves the filters, but no longer a saved search', () => {
  const state = after(saved({ q: 'bike' }), resetFiltersToDefaults({}));
  expect(state).toMatchObject({ filterValues: { q: 'bike' }, savedSearch: '' });
});

test.each<[string, FilterValues, string]>([
  ['more filters', { c: ['Cars', 12, 'Vehicles'], bid: [['Tavra', 1]], price1: 5 }, 'Tavra'],
  ['another brand', { c: ['Cars', 12], bid: 2 }, ''],
  ['another category', { c: ['Motorcycles', 15], bid: 1, q: 'red' }, 'red'],
])('the search field names a suggestion as long as it holds: %s', (_, filterValues, text) => {
  // The suggestion stands for category 12 and brand 1. The first case writes both in another form
  // and adds a price, so the name holds. The other two change the brand or the category, and the
  // field falls back to `q`, or to empty text without one.
  const suggested = showSearch({
    filterValues: { c: ['Cars', 12], bid: '1' },
    searchAutocompleteValue: 'Tavra',
    savedSearch: '',
    owner: null,
  });
  expect(after(suggested, setSearchFilterValues(filterValues)).searchAutocompleteValue).toBe(text);
});

test('typed text stays in the field until typing ends on the results, or another search begins', () => {
  const phones = {
    filterValues: { q: 'phone' },
    searchAutocompleteValue: 'phone',
    savedSearch: '',
    owner: 'results',
  } as const;
  const textAfter = (...actions: UnknownAction[]) => getFieldText(after(...actions));
  const typing = [setSearchActive(true), setTypedText('sofa')];

  // The second `showSearch` has the same owner as the first, so it counts as a reply to the search
  // in front and leaves 'sofa' alone.
  expect(textAfter(showSearch(phones), ...typing, showSearch({ ...phones, savedSearch: { id: 1 } }))).toBe('sofa');
  expect(textAfter(showSearch(phones), ...typing, setSearchActive(false))).toBe('phone');
  // Without `showSearch`, the owner is still the home screen, where the end of typing keeps the
  // text.
  expect(textAfter(...typing, setSearchActive(false))).toBe('sofa');
  // Null is another owner than the home screen's empty text, so this is a new search and drops
  // what was typed.
  expect(textAfter(...typing, showSearch({ ...phones, owner: null }))).toBe('phone');
});
