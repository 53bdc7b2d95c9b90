import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { isNetworkError } from '@/common/networkErrors';
import { BackButton } from '@/frames/header/BackButton';
import { RequestPage } from '@/frames/RequestPage';
import { useBackButton } from '@/frames/useBackButton';
import { useReloadOnReturn } from '@/frames/useReloadOnReturn';
import { type Navigation, useOpenRoute } from '@/routing/openRoute';
import { showOnlyRoute } from '@/routing/showOnlyRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAutocompleteValue, setSearchActive, setShowSearchContent } from '@/store/searchSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BeneathSuggestions } from './search/BeneathSuggestions';
import { HomeFeed } from './feed/HomeFeed';
import { HomeTitle } from './HomeTitle';
import { SearchNavBarView } from './search/SearchNavBarView';
import { useCategoryTitle } from './search/useCategoryTitle';
import { useHomeStart } from './prompts/useHomeStart';
import { useRateBottomSheet } from './prompts/useRateBottomSheet';

/** The first screen: the search field, and a feed of stories, business pages and ads. */
export default function HomeScreen() {
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  // `isForAll`: also reloads behind another screen, since other screens use this reply, too.
  const request = useReloadOnReturn(useGetAppInitQuery({}), { isForAll: true });
  const { data, error, isFetching, isQuiet, refetch } = request;
  const isFocused = useIsFocused();
  // If a reload in the background reports maintenance, people on another screen aren't interrupted.
  const isDown = data === null && !error && !isFetching && (isFocused || !isQuiet);
  useHomeStart(request);
  useCategoryTitle(data?.categories);
  useRateBottomSheet();
  // A reload may have failed while another screen was in front.
  useWhenFocused(() => {
    if (request.isError) request.reloadQuietly();
  });

  useEffect(() => {
    if (isDown) showOnlyRoute(navigation, 'TechnicalWorksScreen');
  }, [isDown, navigation]);

  return (
    <View style={[styles.fill, { backgroundColor: colors.bgPrimary }]}>
      <HomeTitle />
      <RequestPage
        // Only a missing connection replaces the feed, since nothing in it could be opened.
        request={{ ...request, error: isNetworkError(error as Error) }}
        keepsContent={false}
      >
        {({ strip, featured, stories }) => (
          <>
            <SearchNavBarView leftComponent={<SideButton />} menuStripData={strip} />
            <BeneathSuggestions>
              <HomeFeed featured={featured} stories={stories} onRefresh={refetch} />
            </BeneathSuggestions>
          </>
        )}
      </RequestPage>
    </View>
  );
}

/** Opens the categories; while people search, it closes the search. */
function SideButton() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isSearching = useAppSelector(({ search }) => search.showSearchContent);

  const leaveSearch = () => {
    dispatch(setAutocompleteValue(''));
    dispatch(setShowSearchContent(false));
    dispatch(setSearchActive(false));
    Keyboard.dismiss();
  };

  useBackButton(() => {
    if (isSearching) leaveSearch();
    return isSearching;
  });

  if (isSearching) return <BackButton onPress={leaveSearch} />;
  return (
    <NavigationIconButton
      type="menu"
      accessibilityLabel={t('categories')}
      tintColor={colors.text100}
      onPress={() => openRoute('CategoryMenuScreen')}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
