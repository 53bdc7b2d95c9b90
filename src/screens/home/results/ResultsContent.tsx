/*
 * Chooses what to show for a search: a spinner, a map, a gallery, a sectioned list or a notice.
 * The checks run in order, and the later ones rely on the earlier: past the loading check
 * `options` is known, and past the map branch only the gallery and the list remain. The search
 * state comes in from `useSearchResults`; the only state kept here is the key of the selected
 * marker. `openAd` serves all three views, so an ad opens the same way from each.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { getMapMarkerKey } from '@/common/getMapMarkerKey';
import { EmptyElement } from '@/frames/EmptyElement';
import { Page } from '@/frames/Page';
import { useTabBar } from '@/frames/useTabBar';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { EmptySearchResultsIcon } from '@/frames/EmptySearchResultsIcon';
import type { RootState } from '@/store/rootReducer';
import { KButton } from '@/ui/buttons/KButton';
import { EmptyMapNotice } from './EmptyMapNotice';
import { EmptySearchFilterIcon } from './EmptySearchFilterIcon';
import { MapItemListButtonComponent } from './MapItemListButtonComponent';
import { ResultGallery } from './ResultGallery';
import { ResultList } from './ResultList';
import { ResultMap } from './ResultMap';
import { isSection } from './searchResults';
import type { useSearchResults } from './useSearchResults';

type ResultsContentProps = { search: ReturnType<typeof useSearchResults> };

/** The search results in the chosen view, or a spinner or a notice in their place. */
export function ResultsContent({ search }: ResultsContentProps) {
  const navigation = useNavigation<Navigation>();
  const store = useStore<RootState>();
  const [selectedKey, setSelectedKey] = useState<string>();
  const { view, options, list, top, markers, isFetching, isRefreshing, isLoadingMore } = search;
  // Only the key is stored, so the marker is always taken from the current `markers`. If a new
  // search drops it, `selected` becomes undefined and the cards close without a reset.
  const selected = markers.find((marker) => getMapMarkerKey(marker) === selectedKey);

  // Read from the store at the press, so that this isn't drawn again at each typed letter.
  const openAd = (item: ItemCardData) =>
    showPost(navigation, item, { searchKeyword: store.getState().search.searchAutocompleteValue ?? undefined });

  // True while a first page loads, but not during a refresh or a later page, where the old results
  // stay on screen.
  const isLoading = isFetching && !isRefreshing && !isLoadingMore;
  // A map that has its `zoom` stays mounted while loading; replacing it with the spinner would
  // lose the region that people have moved to.
  if (!options || (isLoading && !(view === 'map' && options.zoom))) return <Page type="loading" color="content" />;

  // False, and so not drawn, while anything loads or while a marker's cards are open on the map.
  const toggle = !!options.mapView && !isFetching && !(view === 'map' && selected) && (
    <MapItemListButtonComponent viewType={view} />
  );

  if (view === 'map') {
    // `isEmpty` tells only about the first page. Parts of the map loaded later may have brought
    // markers, so both are checked.
    const isEmpty = search.isEmpty && !markers.length;
    // Loading another part of the map doesn't change that the search has found nothing.
    const isAnswered = search.pending.every(({ bounds }) => bounds);
    // If the server sends no `zoom`, there is no map, and `useSearchResults` switches to the gallery.
    return (
      !!options.zoom && (
        <>
          <ResultMap
            markers={markers}
            options={options}
            selected={selected}
            onSelect={setSelectedKey}
            onPress={openAd}
            onRegionChange={search.handleRegionChange}
          />
          {isEmpty ? isAnswered && <EmptyMapNotice /> : toggle}
        </>
      )
    );
  }
  // A refresh of an empty search counts as fetching, so the notice is gone until the reply
  // arrives.
  if (search.isEmpty && !isFetching) return <NothingFound search={search} />;

  // The list view draws only sections. If `list` holds plain ads, nothing is left and `ResultList`
  // isn't mounted.
  const sections = list.filter(isSection);
  return (
    <>
      {view === 'gallery' ? (
        <ResultGallery {...search} ads={list as ItemCardData[]} top={top} options={options} onPress={openAd} />
      ) : (
        sections.length > 0 && <ResultList {...search} sections={sections} onPress={openAd} />
      )}
      {toggle}
    </>
  );
}

/**
 * Offers a reset only if there is something to reset. With `{ q: 'sofa', c: 12 }` people get the
 * plain notice, with a description because `q` is set; with `{ c: 12, viewType: 'gallery' }` they
 * get the one with the button.
 */
function NothingFound({ search: { filterValues, resetFilters } }: ResultsContentProps) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  // `viewType` counts too, as the reset removes it.
  const hasFilters = Object.keys(filterValues ?? {}).some((name) => name !== 'q' && name !== 'c');

  if (!hasFilters) {
    return (
      <EmptyElement
        icon={<EmptySearchResultsIcon />}
        title={t('empty_search_results_title')}
        description={filterValues?.q ? t('empty_search_results_description') : undefined}
      />
    );
  }
  return (
    <View style={[styles.filtered, { paddingBottom: tabBarHeight + 20 }]}>
      <EmptyElement
        icon={<EmptySearchFilterIcon />}
        title={t('empty_ad_filter_title')}
        description={t('empty_ad_filter_description')}
      />
      <KButton type="secondary" title={t('reset_filters_button')} onPress={resetFilters} style={styles.reset} />
    </View>
  );
}

const styles = StyleSheet.create({
  filtered: { flex: 1, gap: 8 },
  reset: { marginHorizontal: 20 },
});
