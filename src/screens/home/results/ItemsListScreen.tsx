/*
 * Frames the search results with a search bar, a back button and a way to the filters.
 * `useSearchResults` supplies the filters, the view, the last request and the failure state, and
 * `ResultsContent` draws the ads from the same object. Changes go the other way through the store:
 * the back button may dispatch new filter values instead of leaving the screen. A failed search
 * replaces the whole screen with one that can try again.
 */
import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { layoutAnimate } from '@/common/layoutAnimate';
import { FailedScreen } from '@/frames/FailedScreen';
import { useNavBar } from '@/frames/useNavBar';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { useAppDispatch } from '@/store/hooks';
import { setSearchFilterValues } from '@/store/searchSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BeneathSuggestions } from '../search/BeneathSuggestions';
import { countFilters } from './countFilters';
import { getFilterParams } from '@/store/filterParams';
import { PriceRangeBottomSheet } from '../chips/PriceRangeBottomSheet';
import { ResultsContent } from './ResultsContent';
import { SearchBackButton } from '../search/SearchBackButton';
import { SearchNavBarView } from '../search/SearchNavBarView';
import { useSearchResults } from './useSearchResults';

/** The ads that match the current search, as a gallery, a list or a map. */
export default function ItemsListScreen() {
  const { colors } = useAppTheme();
  const { scrollNavbar } = useNavBar();
  const navigation = useNavigation<Navigation & { canGoBack: () => boolean; goBack: () => void }>();
  const params = useRouteParams<'ItemsListScreen'>();
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  // React Navigation gives each opened screen its own route key, so two result screens in the
  // stack can be told apart.
  const search = useSearchResults(useRoute().key, isFocused);
  const { filterValues, options, view, lastRequest } = search;
  const opacity = useSharedValue(1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => layoutAnimate(), []);

  // A new search starts at the top, so the header opens again.
  const showHeader = useEffectEvent(() => scrollNavbar({ nativeEvent: { contentOffset: { y: 0 } } }));
  // Depends on the identity of `filterValues`, so any new filter object opens the header, even one
  // with equal contents.
  useEffect(() => showHeader(), [filterValues, options?.initialView]);

  useEffect(() => {
    // Without this jump to 0, the animation would run from 1 to 1 and nothing would be seen.
    opacity.set(0);
    opacity.set(withTiming(1, { duration: 250 }));
  }, [filterValues?.viewType, options?.initialView, opacity]);

  // The order matters: on the map, back first returns to the ads in their former view, and only
  // outside the map does it leave the screen. With nowhere to go back to, it does nothing.
  const handleBackPress = () => {
    if (view === 'map') {
      const { __lastViewType: last } = filterValues ?? {};
      // A map opened from the gallery has 'gallery' as its last view and returns there. If no last
      // view is stored, or it is the map itself, the gallery is used, so back can't lead from the
      // map to the map.
      const viewType = last && last !== 'map' ? last : 'gallery';
      // The other filters are spread in, so that switching the view keeps the search.
      dispatch(setSearchFilterValues({ ...filterValues, viewType, __lastViewType: 'map' }));
    } else if (params?.isFromSavedSearchScreen) {
      openRoute(navigation, 'SavedSearchesScreen');
    } else if (navigation.canGoBack()) {
      navigation.goBack();
    }
  };

  const openFilters = () => {
    // Once a request has been made, the filter screen gets that request's filters, page and map
    // bounds; before that, just the current filters.
    const filterParams = lastRequest
      ? getFilterParams(lastRequest.filterValues, lastRequest.page, lastRequest.bounds)
      : getFilterParams(filterValues);
    openRoute(navigation, 'FiltersNavigator', { screen: 'ItemsListFilters', params: { filterParams } });
  };

  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (search.hasFailed) return <FailedScreen tryAgain={search.retry} />;

  // The search bar lies outside the animated view, so it stays put while the results fade in.
  return (
    <View style={[styles.fill, { backgroundColor: colors.bgPrimary }]}>
      <SearchNavBarView
        leftComponent={<SearchBackButton onPress={handleBackPress} />}
        searchBarProps={{ enableFavoriteButton: true }}
        rightComponent={
          <NavigationIconButton
            type="filtersSearch"
            tintColor={colors.text100}
            filtersCount={countFilters(filterValues)}
            onPress={openFilters}
          />
        }
        menuStripData={search.strip}
      />
      <BeneathSuggestions>
        <Animated.View style={[styles.fill, fade]}>
          <ResultsContent search={search} />
        </Animated.View>
      </BeneathSuggestions>
      <PriceRangeBottomSheet />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
