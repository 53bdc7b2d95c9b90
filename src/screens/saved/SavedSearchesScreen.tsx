/*
 * Shows the saved searches and starts one when its row is pressed. `options` connects
 * `useSavedList` to the searches in the store and to their endpoints, and `SavedList` draws the
 * result. A press first resets the number of new ads, if there is one, then turns the saved
 * `params` into filters and hands the start of the search to `leaveFor`.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import { reloadQuery } from '@/api/reloadQuery';
import type { SavedSearch } from '@/api/endpoints/SavedRows';
import { EmptyElement } from '@/frames/EmptyElement';
import type { Navigation } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { clearSavedSearchesChanges, setNoteSavedSearch, setSavedSearchesFromServer } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { EmptySavedSearchesIcon } from './EmptySavedSearchesIcon';
import { restoreSearch } from './restoreSearch';
import { SavedList } from './SavedList';
import { SearchItem } from './SearchItem';
import { type SavedListOptions, useSavedList } from './useSavedList';

const { getFavoriteSearches, resetSavedSearch, setSearchSavedNote } = savedItemsApi.endpoints;

/**
 * One object for the whole life of the app, so its identity does not change between renders.
 */
const options: SavedListOptions<SavedSearch> = {
  getStoredItems: ({ searches, searchIds, searchesCleared }) => ({
    rows: searches,
    ids: searchIds,
    isCleared: searchesCleared,
  }),
  storeItems: (searches) => setSavedSearchesFromServer({ searches }),
  filterName: 'category',
  ask: (query) => store.dispatch(reloadQuery(getFavoriteSearches, query)),
  storeNote: setNoteSavedSearch,
  sendNote: (params) => store.dispatch(setSearchSavedNote.initiate({ params }, { track: false })),
  showsNews: true,
};

/** The server's number for the order "newest first". */
const NEWEST = 3;

export function SavedSearchesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  const list = useSavedList(options);
  const { leaveFor } = list;

  // `real_id` is used for the server and `id` for the store. If `real_id` is undefined, `id`
  // serves for both; the default does not replace null.
  const showSearch = ({ id, real_id: realId = id, num_new: news, params }: SavedSearch) => {
    // The request is not awaited, so the search opens without delay and the number in the store
    // goes at once, whatever the server answers.
    if (news) {
      store.dispatch(resetSavedSearch.initiate({ id: realId }, { track: false }));
      store.dispatch(clearSavedSearchesChanges({ id }));
    }
    // `srt` comes last, so it replaces an order saved with the search: with 4 new ads the newest
    // are on top. Without news the saved order stays, since spreading 0 or undefined adds nothing.
    // `news` is the value from before the reset above.
    const search = { ...restoreSearch(params), ...(news && { srt: NEWEST }) };
    leaveFor(() => startSearch(navigation, search, { params: { isFromSavedSearchScreen: true } }));
  };

  return (
    <SavedList
      list={list}
      renderRow={(search) => <SearchItem item={search} onPress={() => showSearch(search)} />}
      empty={
        <EmptyElement
          icon={<EmptySavedSearchesIcon />}
          title={t('empty_saved_searches_title')}
          description={t('empty_saved_searches_description')}
        />
      }
    />
  );
}
