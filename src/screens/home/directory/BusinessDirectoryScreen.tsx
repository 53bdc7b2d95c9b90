/*
 * Shows a paged list of businesses below a search field, with a button for more filters. The
 * filters live in this screen's state: the field changes the text, and the filters screen gets the
 * current values and a setter in its route params. Each change goes to usePagedList as the new
 * search, and the first reply brings the categories that are handed on to the filters screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { searchApi } from '@/api/endpoints/search';
import type { Id } from '@/api/replies';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { MyListSearchBar } from '@/frames/MyListSearchBar';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { useSearchField } from '@/frames/useSearchField';
import { keepFocus } from '@/platform/keepFocus';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { Spinner } from '@/ui/Spinner';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BusinessDirectoryRow } from './BusinessDirectoryRow';
import { EmptyBusinessDirectoryIcon } from './EmptyBusinessDirectoryIcon';

type DirectoryFilters = { q?: string; c?: Id };

/** The businesses that match a text and a category. */
export default function BusinessDirectoryScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  const [filterParams, setFilterParams] = useState<DirectoryFilters>({});
  const list = usePagedList(searchApi.endpoints.getBusinessDirector, { search: filterParams, retry: 'failed' });
  const newCategories = list.first?.categoryList;
  // The reply to a narrow search may lack the categories; the last ones stay, so that people can widen it.
  const [categoryList, setCategoryList] = useState(newCategories);
  // Setting state while rendering makes React render again before it draws the children. The
  // comparison ends this after one round, as both are then the same object. A reply without
  // categories doesn't get past the first condition.
  if (newCategories && newCategories !== categoryList) setCategoryList(newCategories);

  // The empty list of dependencies ties the animation to the opening of the screen; later searches
  // don't run it again.
  useEffect(() => layoutAnimate(), []);

  // Merges into the latest state, so a new text keeps the category and the other way round: { q:
  // 'car' } on { c: 5 } gives both. The filters screen can call this after later renders, so it
  // must not rely on the filters of the render that made it.
  const updateFilterParams = (filters: DirectoryFilters) => setFilterParams((current) => ({ ...current, ...filters }));
  const field = useSearchField(filterParams.q ?? '', (q) => updateFilterParams({ q }));

  const showFiltersPopup = () => {
    field.sendUnsent();
    openRoute(navigation, 'FiltersNavigator', {
      screen: 'BusinessDirectoryFilters',
      params: { categoryList, filterParams, setFilterParams: updateFilterParams },
    });
  };

  // The reply's message is shown only while there are no rows. The small spinner is for the
  // opposite case, a search that runs while earlier rows are still in sight; it is positioned
  // absolutely, so the list doesn't move when it comes and goes.
  return (
    <PagedList
      list={list}
      canRefresh={false}
      bar={{
        rightComponent: (
          <View {...keepFocus} {...field.around}>
            <NavigationIconButton type="filtersSearch" tintColor={colors.text100} onPress={showFiltersPopup} />
          </View>
        ),
      }}
      noticeOf={({ message }) => !list.rows.length && message}
      header={
        <>
          <MyListSearchBar field={field} />
          {list.isSearching && !!list.rows.length && <Spinner size="small" color="#ccc" style={styles.searching} />}
        </>
      }
      empty={
        <EmptyElement
          icon={<EmptyBusinessDirectoryIcon />}
          title={t('empty_business_directory_title')}
          description={t('empty_business_directory_description')}
        />
      }
      renderItem={({ item }) => (
        <BusinessDirectoryRow
          business={item}
          onPress={() =>
            openRoute(navigation, 'UserInfoScreen', { id: item.id, user: { id: item.id, name: item.name } })
          }
        />
      )}
    />
  );
}

/** The spinner in the space below the search field. */
const styles = StyleSheet.create({ searching: { position: 'absolute', bottom: 2, left: 0, right: 0 } });
