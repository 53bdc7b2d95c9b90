/*
 * Shows the saved ads by giving `useSavedList` the parts that are specific to ads and passing its
 * result on to `SavedList`. `options` ties the hook to the ads in the store and to their
 * endpoints: where rows are read, how a reply is stored, and how a note is kept and sent. Pressing
 * a row hands the opening of the ad to `leaveFor`.
 */
import { useTranslation } from 'react-i18next';
import { savedItemsApi } from '@/api/endpoints/savedItems';
import { reloadQuery } from '@/api/reloadQuery';
import type { SavedAd } from '@/api/endpoints/SavedRows';
import { EmptyElement } from '@/frames/EmptyElement';
import { useOpenRoute } from '@/routing/openRoute';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { setNoteSavedAd, setSavedAdsFromServer } from '@/store/savedItemsSlice';
import { store } from '@/store/store';
import { EmptySavedIcon } from './EmptySavedIcon';
import { SavedList } from './SavedList';
import { type SavedListOptions, useSavedList } from './useSavedList';

const { getFavoriteAds, setSavedNoteAd } = savedItemsApi.endpoints;

/**
 * Kept outside the component, so that the hook gets the same object at each render.
 */
const options: SavedListOptions<SavedAd> = {
  getStoredItems: ({ ads, adIds, adsCleared }) => ({ rows: ads, ids: adIds, isCleared: adsCleared }),
  storeItems: (ads) => setSavedAdsFromServer({ ads }),
  filterName: 'category',
  ask: (query) => store.dispatch(reloadQuery(getFavoriteAds, query)),
  storeNote: setNoteSavedAd,
  // `track: false` keeps the progress and result of the request out of the store; they are known
  // only through the returned promise.
  sendNote: (params) => store.dispatch(setSavedNoteAd.initiate({ params }, { track: false })),
};

export function SavedAdsScreen() {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const list = useSavedList(options);
  // Taken out of `list` so that `renderRow` does not capture the whole object. The ad is opened as
  // a copy with `from_saved` added, which leaves the stored row as it was.
  const { leaveFor } = list;

  return (
    <SavedList
      list={list}
      renderRow={(ad) => (
        <ListItem
          item={ad}
          cardType="large"
          showViewedInfo={false}
          onPress={() => leaveFor(() => openRoute('ItemViewScreen', { item: { ...ad, from_saved: 1 } }))}
        />
      )}
      empty={
        <EmptyElement
          icon={<EmptySavedIcon />}
          title={t('empty_saved_title')}
          description={t('empty_saved_description')}
        />
      }
    />
  );
}
