/*
 * Shows one of the user's lists of own ads, with search, filters and a message after activation.
 * The route's name picks the source, `useOwnAds` supplies the rows and the search, and
 * `useOwnAdActions` the handlers that each card gets. Closed notices are kept beside the rows, not
 * in them, and are matched by ad id when a row is drawn.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AdTypeEnum, MyAdsTabsEnum } from '@/common/enums';
import { layoutAnimate } from '@/common/layoutAnimate';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { ITEM_TAB_HEIGHT } from '@/frames/topTabs/ItemTab';
import { Loading } from '@/frames/Loading';
import { MyListSearchBar } from '@/frames/MyListSearchBar';
import { PagedList } from '@/frames/paging/PagedList';
import { useSearchField } from '@/frames/useSearchField';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { KCard } from '../card/KCard';
import { EmptyList } from './EmptyList';
import { InfoBottomSheet, type InfoSheetHandle } from './InfoBottomSheet';
import { ownAdLists } from './ownAdLists';
import SuccessAdIcon from './success_ad.svg';
import { useOwnAdActions } from './useOwnAdActions';
import { useOwnAds } from './useOwnAds';

/** The user's ads in one state, such as the active ones; the route says in which. */
export default function MyItemsScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  // The route's name is the key, so the screen works only under names that `ownAdLists` has; with
  // another one, reading `mode` would throw.
  const source = ownAdLists[useRoute().name as MyAdsTabsEnum];
  const { mode } = source;
  const { list, hasFailed, isSearching, isSearchable, search, changeSearch, closedNotices, closeNotice, getData } =
    useOwnAds(source);
  // The field needs a string even when no search is set, hence the empty default.
  const field = useSearchField(search.q ?? '', (q) => changeSearch({ q }));
  const infoSheet = useRef<InfoSheetHandle>(null);

  useEffect(() => layoutAnimate(), []);

  // Passed to the actions as a callback, so they can report an activation without knowing about
  // the sheet.
  const showActivated = () =>
    infoSheet.current?.open({
      image: <SuccessAdIcon />,
      title: t('ad_was_successfully_activated'),
      buttonText: t('my_ads'),
      // The sheet doesn't close by its own button, so this does it after switching to the active
      // ads.
      onPress: () => {
        openRoute(navigation, MyAdsTabsEnum.ActiveTab);
        infoSheet.current?.close();
      },
    });
  const actions = useOwnAdActions(mode, showActivated);

  // `getData` is called on the press, not while drawing, so the filters get the category and
  // location lists as they are then. `filters` is spread after `q`, so a `q` among them would win
  // over the field's text.
  const showFilters = () => {
    const { categoryList, locationList } = getData();
    openRoute(navigation, 'FiltersNavigator', {
      screen: 'MyItemsListFilters',
      params: {
        filterParams: search,
        categoryList,
        locationList,
        // Passes the field's text: opening the filters may have just sent it, and this `changeSearch` still has the
        // earlier one.
        setFilterParams: (filters) => changeSearch({ q: field.text, ...filters }),
      },
    });
  };

  // The order matters: a failure comes first, so that it offers a retry, and loading comes before
  // the two results, so that neither shows too early. With `search` as `{}` the list itself is
  // empty and gets `EmptyList`; with `{ q: 'bike' }` the search found nothing.
  const renderEmpty = () => {
    if (hasFailed) return <FailedRequestElement tryAgain={list.retry} />;
    if (isSearching) return <Loading />;
    if (!Object.keys(search).length) return <EmptyList mode={mode} />;
    return (
      <View style={styles.notFound}>
        <TextWrapper color="veryVeryLight" style={styles.notFoundText}>
          {t('search_not_found')}
        </TextWrapper>
      </View>
    );
  };

  // Closing a notice changes `closedNotices` but not the ad, so the list gets it as `extraData` to
  // redraw its rows. The page's colour follows the rows: `bgSecondary` behind cards, `bgPrimary`
  // behind the empty views.
  return (
    <View style={[styles.page, { backgroundColor: list.rows.length ? colors.bgSecondary : colors.bgPrimary }]}>
      <PagedList
        list={list}
        bar={false}
        room={{ top: ITEM_TAB_HEIGHT }}
        header={
          isSearchable && mode === AdTypeEnum.ACTIVE ? (
            <View style={{ backgroundColor: colors.bgPrimary }}>
              <MyListSearchBar field={field} onFilterPress={showFilters} />
            </View>
          ) : undefined
        }
        empty={renderEmpty()}
        extraData={closedNotices}
        onEndReachedThreshold={32}
        renderItem={({ item }) => (
          <KCard
            item={item}
            mode={mode}
            // Not by `index`: the list doesn't redraw a row if only its index changes.
            isFirst={item === list.rows[0]}
            editedPost={closedNotices.includes(item.id) ? undefined : item.edited_post}
            onEditedPostClosed={() => closeNotice(item.id)}
            actions={actions}
          />
        )}
      />
      <InfoBottomSheet ref={infoSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notFound: { alignItems: 'center', padding: 20, marginTop: 20 },
  notFoundText: { fontSize: 18, textAlign: 'center' },
});
