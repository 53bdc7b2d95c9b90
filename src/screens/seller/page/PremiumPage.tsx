/*
 * Keeps the header outside the list of ads and reserves its room with an empty block of the same
 * height at the top of the list. The height travels in a circle: the header reports it, the hook
 * stores it, and it comes back to size both the block and the header. The hook also supplies the
 * list's scroll properties, which is how the scrolling and the header stay in step. Search,
 * filters and order come from the page object, as on the ordinary page.
 */
import { StyleSheet, View } from 'react-native';
import { ViewMoreText } from '@/screens/ad/view/ViewMoreText';
import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ROOM_ABOVE_CARD } from '../premium/headerRules';
import { PremiumHeader } from '../premium/PremiumHeader';
import { PremiumToolbarIcons } from '../premium/PremiumToolbarIcons';
import { usePremiumPage } from '../premium/usePremiumPage';
import { SellerAds, type SellerPageProps } from './SellerAds';
import { SellerButtons } from './SellerButtons';
import { SortControl } from './SortControl';
import { UserInfoNavBar } from './UserInfoNavBar';
import { useUserInfoActions } from './useUserInfoActions';

/**
 * Counted in characters; until it is expanded, longer news can't push the ads further down.
 */
const NEWS_LENGTH = 90;

/** A business's page: a header that collapses as the ads scroll, and the ads. */
export function PremiumPage({ userId, ...props }: SellerPageProps) {
  const { page, user, isOwnPage } = props;
  const { colors } = useAppTheme();
  const { kCallActionSheetRef, renderKebabActions } = useUserInfoActions(user, userId);
  // `listProps` is spread into the list as a whole, while the values gathered in `premium` drive
  // the header and the bar.
  const { listProps, headerHeight, missing, openSearch, ...premium } = usePremiumPage(page.showSearch);
  // Shared by the header and the toolbar inside the list, so that both get the same flags and
  // handlers.
  const search = {
    showSearch: page.showSearch,
    showFilters: page.showFilters,
    onOpenSearch: openSearch,
    onFilterPress: page.showFiltersPopup,
  };

  // A reply without a seller mounts no header, so no height would ever be reported; the list is
  // drawn at once in that case, or its empty text would never appear.
  return (
    <UserInfoNavBar
      isOnCard={missing > ROOM_ABOVE_CARD && !premium.isSearchMode}
      rightComponent={
        !!user?.id &&
        !isOwnPage && <SellerButtons user={user} tintColor="#FFF" renderKebabActions={renderKebabActions} />
      }
    >
      {!!user?.id && (
        <PremiumHeader
          {...search}
          user={user}
          userId={userId}
          headerHeight={headerHeight}
          missing={missing}
          onHeightChange={premium.setHeaderHeight}
          onScroll={premium.scrollHeader}
          isSearchMode={premium.isSearchMode}
          onCloseSearch={premium.closeSearch}
          searchQuery={page.searchQuery}
          onSearch={page.handleSearch}
        />
      )}
      {/* The ads are drawn once the header's height is known, as they begin below it. */}
      {(!user?.id || headerHeight > 0) && (
        <SellerAds
          {...props}
          {...listProps}
          header={
            <>
              <View style={{ height: headerHeight }} />
              {!!user?.id && (
                <View style={styles.toolbar}>
                  {page.showSort ? <SortControl page={page} /> : <View />}
                  <PremiumToolbarIcons {...search} />
                </View>
              )}
              {!!user?.news && (
                <View style={[styles.news, { backgroundColor: colors.bgBrand }]}>
                  <ViewMoreText maxChars={NEWS_LENGTH}>{user.news}</ViewMoreText>
                </View>
              )}
            </>
          }
        />
      )}
      <KActionSheet reference={kCallActionSheetRef} name="callSheet" />
    </UserInfoNavBar>
  );
}

/**
 * `space-between` needs two children to keep the icons at the right end, so the toolbar draws an
 * empty view when there is no sort control.
 */
const styles = StyleSheet.create({
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 24,
    marginHorizontal: 16,
    marginVertical: 16,
  },
  news: { marginHorizontal: 16, marginBottom: 12, padding: 16, borderRadius: 16 },
});
