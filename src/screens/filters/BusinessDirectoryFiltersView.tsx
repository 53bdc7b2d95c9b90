/*
 * Lets people pick a category and hands it back to the screen that opened this one, through the
 * `setFilterParams` function in the route's params. The choice is kept in local state first, so
 * leaving without "apply" changes nothing outside.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/replies';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { getCategoryTitle, withAllCategories } from './category/withAllCategories';

/** The filters of the business directory: only the category. */
export default function BusinessDirectoryFiltersView() {
  const { categoryList, filterParams, setFilterParams } = useRouteParams<'BusinessDirectoryFilters'>();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  // `||` turns a missing `c` into -1, and a 0 as well.
  const [c, setC] = useState(filterParams?.c || -1);
  const [hasChanged, setHasChanged] = useState(false);
  const categories = withAllCategories(t('all_categories'), categoryList);

  const choose = () =>
    openRoute('ListBoxScreen', {
      navigationTitle: t('category'),
      options: categories,
      selectedOption: c,
      // Picking the category that was already selected also counts as a change.
      selectValue: (category) => {
        setC(category as Id);
        setHasChanged(true);
      },
    });

  const apply = () => {
    // A second tap on "apply" while the page is already leaving would otherwise go back twice.
    if (!navigation.isFocused()) return;
    // Untouched filters aren't set again, so the -1 that stands in for a missing `c` isn't passed
    // on unless someone chose it.
    if (hasChanged) setFilterParams({ c });
    navigation.goBack();
  };

  return (
    <NavBarScrollView rightComponent={<NavigationTextButton label={t('apply')} onPress={apply} />}>
      <View style={styles.content}>
        <VerticalOptionRow
          label={t('category')}
          textValue={getCategoryTitle(categories, c)}
          showArrow
          lastRow
          onPress={choose}
        />
      </View>
    </NavBarScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: 16 } });
