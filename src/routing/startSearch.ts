import { type FilterValues, showSearch } from '@/store/searchSlice';
import { store } from '@/store/store';
import { type Navigation, openRoute } from './openRoute';
import type { RouteParams } from './routeParams';

type Results = {
  /** What the search field shows: the text searched for, unless given. */
  text?: string;
  params?: RouteParams['ItemsListScreen'];
  /** Shows the results there, whatever tab the person is in. */
  inHomeTab?: boolean;
};

/** Replaces the current search by another one, and shows its results. */
export function startSearch(
  navigation: Navigation,
  filterValues: FilterValues,
  { text = String(filterValues.q ?? ''), params, inHomeTab }: Results = {},
) {
  store.dispatch(showSearch({ filterValues, searchAutocompleteValue: text, savedSearch: '', owner: null }));
  if (inHomeTab) openRoute(navigation, 'HomeTab', { screen: 'ItemsListScreen', params, initial: false });
  else openRoute(navigation, 'ItemsListScreen', params);
}
