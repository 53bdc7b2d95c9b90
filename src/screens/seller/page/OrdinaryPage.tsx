/*
 * Lays out a seller's page under an image bar, with the ads as the body and the seller's details,
 * search field, filter button and sort control as the header of that list. The page object from
 * the caller carries the search, the filters and the order, and goes to both the header and the
 * ads. The search field keeps its own text, which is sent through the page object's handler. The
 * buttons and the header need a seller with an id; the list is drawn without one, too, so that its
 * empty text can show.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { useSearchField } from '@/frames/useSearchField';
import { keepFocus } from '@/platform/keepFocus';
import { UserInfoComponent } from '@/screens/ad/people/UserInfoComponent';
import { ImageNavBarView } from '@/screens/ad/view/ImageNavBarView';
import { KInput } from '@/ui/fields/KInput';
import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { SellerAds, type SellerPageProps } from './SellerAds';
import { SellerButtons } from './SellerButtons';
import { SortControl } from './SortControl';
import type { UserInfoPage } from './useUserInfoPage';
import { useUserInfoActions } from './useUserInfoActions';

/** A person's page. */
export function OrdinaryPage({ userId, ...props }: SellerPageProps) {
  const { page, user, isOwnPage } = props;
  const { colors } = useAppTheme();
  // The sheet at the bottom of the page fills this ref, so it has to stay mounted for the hook to
  // reach it.
  const { kCallActionSheetRef, renderKebabActions } = useUserInfoActions(user, userId);

  // A missing status becomes NaN, which isn't above 0, so the image is round, as with 0; a status
  // of 1 makes it square. The header sits in a fragment because `SellerAds` requires an element,
  // and `false` isn't one.
  return (
    <ImageNavBarView
      image={user?.avatar}
      title={user?.name}
      imageVersion={Number(user?.status) > 0 ? 'square' : 'circle'}
      rightComponent={
        !!user?.id &&
        !isOwnPage && <SellerButtons user={user} tintColor={colors.text100} renderKebabActions={renderKebabActions} />
      }
    >
      <SellerAds {...props} header={<>{!!user?.id && <ListHeader page={page} user={user} userId={userId} />}</>} />
      <KActionSheet reference={kCallActionSheetRef} name="callSheet" />
    </ImageNavBarView>
  );
}

function ListHeader({ page, user, userId }: { page: UserInfoPage; user: SellerData; userId: Id }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { showSearch, showFilters, showSort } = page;
  const field = useSearchField(page.searchQuery, page.handleSearch);

  // The order matters: text still waiting in the field goes out first, so that the filters open on
  // the search as typed.
  const openFilters = () => {
    field.sendUnsent();
    page.showFiltersPopup();
  };

  return (
    <View style={styles.header}>
      <UserInfoComponent user={user} userId={userId} ratingClickable />
      {(showSearch || showFilters) && (
        <View {...field.around} style={styles.search}>
          {showSearch && (
            <View style={styles.field}>
              <KInput
                type="primary"
                placeholder={t('search')}
                value={field.text}
                onChangeText={field.change}
                inputProps={{
                  returnKeyType: 'search',
                  // Reads the text from the event, so the search doesn't depend on a render having
                  // caught up with the last keystroke.
                  onSubmitEditing: ({ nativeEvent }) => field.search(nativeEvent.text),
                }}
              />
            </View>
          )}
          {showFilters && (
            <View {...keepFocus} style={[styles.filters, { backgroundColor: colors.bgSecondary }]}>
              <NavigationIconButton type="filters" tintColor={colors.text100} onPress={openFilters} />
            </View>
          )}
        </View>
      )}
      {showSort && <SortControl page={page} />}
    </View>
  );
}

/**
 * The automatic left margin keeps the filter button at the right end when there is no search field
 * to fill the row.
 */
const styles = StyleSheet.create({
  header: { gap: 16, paddingHorizontal: 16, paddingBottom: 12 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1 },
  filters: {
    width: 52,
    height: 52,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
});
