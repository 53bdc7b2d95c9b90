/*
 * Shows a list of businesses that can be searched and filtered, and that loads more as people
 * scroll. useBusinessDirectory holds the rows and the request parameters; the search bar in the
 * list header and the filter screen both hand their input to its updateFilterParams. A failure,
 * the loading state and a message without rows each replace the list, checked in that order.
 * Otherwise a press on a row opens that user's page.
 */
import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { FailedScreen } from '@/frames/FailedScreen';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
import { Loading } from '@/frames/Loading';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { LoadingMore } from '@/frames/LoadingMore';
import { NavigationIconButton } from '@/frames/NavigationIconButton';
import { MyListSearchBar } from '@/frames/MyListSearchBar';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BusinessDirectoryRow } from './BusinessDirectoryRow';
import { EmptyBusinessDirectoryIcon } from './EmptyBusinessDirectoryIcon';
import { useBusinessDirectory } from './useBusinessDirectory';

export default function BusinessDirectoryScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();
  const directory = useBusinessDirectory();
  const { data, filterParams, categoryList, updateFilterParams } = directory;

  // The empty dependency list limits this to the first render, so new rows or a search don't start
  // it again.
  useEffect(() => layoutAnimate(), []);

  // The filter screen receives the current parameters together with the function that changes
  // them, so its choice reaches this screen's hook directly.
  const showFiltersPopup = () =>
    openRoute(navigation, 'FiltersNavigator', {
      screen: 'BusinessDirectoryFilters',
      params: { categoryList, filterParams, setFilterParams: updateFilterParams },
    });

  // Comes before the loading check, so a failure wins if both flags are set.
  if (directory.hasFailed) return <FailedScreen tryAgain={directory.retry} />;
  // This takes the place of the search field, too. A running search has a flag of its own,
  // isSearching, which only adds a small spinner to the list header and leaves the field mounted.
  if (directory.isLoading) {
    return (
      <NavBarBaseView>
        <Loading />
      </NavBarBaseView>
    );
  }
  // A message counts only without rows. If there are neither rows nor a message, the list below is
  // still drawn with its EmptyElement, so the search field stays within reach.
  if (data?.message && !data.list?.length) return <NoItemsInfoElement title={data.message} />;

  // The threshold is a share of the visible height: in a list 800 high, more rows are requested
  // once less than about 560 remain below. The paddings keep the first and last rows clear of the
  // header and the tab bar.
  return (
    <NavBarBaseView
      rightComponent={
        <NavigationIconButton type="filtersSearch" tintColor={colors.text100} onPress={showFiltersPopup} />
      }
    >
      <FlashList
        data={data?.list ?? []}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <BusinessDirectoryRow
            business={item}
            onPress={() =>
              openRoute(navigation, 'UserInfoScreen', { id: item.id, user: { id: item.id, name: item.name } })
            }
          />
        )}
        ListHeaderComponent={
          <>
            <MyListSearchBar defaultValue={filterParams.q} route={{ params: { searchFunction: updateFilterParams } }} />
            {directory.isSearching && <ActivityIndicator size="small" color="#ccc" style={styles.searching} />}
          </>
        }
        ListEmptyComponent={
          <EmptyElement
            icon={<EmptyBusinessDirectoryIcon />}
            title={t('empty_business_directory_title')}
            description={t('empty_business_directory_description')}
          />
        }
        ListFooterComponent={<LoadingMore active={directory.isLoadingMore} />}
        renderScrollComponent={FollowedScrollView}
        onEndReached={directory.fetchMoreData}
        onEndReachedThreshold={0.7}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}
      />
    </NavBarBaseView>
  );
}

/** In the free space below the search field. */
const styles = StyleSheet.create({ searching: { position: 'absolute', bottom: 2, left: 0, right: 0 } });
