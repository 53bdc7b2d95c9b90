import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { isNetworkError } from '@/common/networkErrors';
import { BackButton } from '@/frames/BackButton';
import { FailedScreen } from '@/frames/FailedScreen';
import { Page } from '@/frames/Page';
import { useBackButton } from '@/frames/useBackButton';
import { useOpenRoute } from '@/routing/openRoute';
import { NavigationIconButton } from '@/frames/NavigationIconButton';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAutocompleteValue, setShowSearchContent } from '@/store/searchSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AutoCompleteView } from './AutoCompleteView';
import { HomeFeed } from './HomeFeed';
import { SearchNavBarView } from './SearchNavBarView';
import { UpdateBottomSheet } from './UpdateBottomSheet';
import { useCategoryTitle } from './useCategoryTitle';
import { useHomeStart } from './useHomeStart';
import { useRateBottomSheet } from './useRateBottomSheet';

/** Where the app opens: a search over everything, and what the marketplace puts forward. */
export default function HomeScreen() {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const { data, error, isFetching, refetch } = useGetAppInitQuery({});
  const hasFailed = !!error && (!data || isNetworkError(error as Error));
  const isDown = data === null && !error && !isFetching;
  useHomeStart(refetch);
  useCategoryTitle(data?.categories);
  useRateBottomSheet();

  const showTechnicalWorks = useEffectEvent(() => openRoute('TechnicalWorksScreen'));
  useEffect(() => {
    if (isDown) showTechnicalWorks();
  }, [isDown]);

  const renderContent = () => {
    if (hasFailed && !isFetching) return <FailedScreen tryAgain={refetch} />;
    if (hasFailed || !data) return <Page color="content" type="loading" />;
    return (
      <>
        <SearchNavBarView leftComponent={<SideButton />} menuStripData={data.strip} />
        <View style={styles.fill}>
          <HomeFeed featured={data.featured} stories={data.stories} onRefresh={refetch} />
          {/* Over the feed, which keeps its place. */}
          <Suggestions />
        </View>
      </>
    );
  };

  return (
    <View style={[styles.fill, { backgroundColor: colors.bgPrimary }]}>
      {renderContent()}
      <UpdateBottomSheet />
    </View>
  );
}

const Suggestions = () => useIsFocused() && <AutoCompleteView />;

/** The way into the categories, or while somebody searches the way back out. */
function SideButton() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isSearching = useAppSelector(({ search }) => search.showSearchContent);

  const leaveSearch = () => {
    dispatch(setAutocompleteValue(''));
    dispatch(setShowSearchContent(false));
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
