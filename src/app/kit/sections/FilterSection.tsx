/*
 * Opens the filter and category screens with parameters made up here, and prints what they hand
 * back. Each button calls openRoute with the current values and with callbacks; when a screen
 * calls one, the values are stored for the next opening and shown as JSON at the bottom. The three
 * kinds of list keep separate states, so filters set for one don't turn up in another.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useGetSectionItemsQuery } from '@/api/endpoints/search';
import { useOpenRoute } from '@/routing/openRoute';
import type { FilterValues } from '@/store/searchSlice';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const categories = { Cars: 12, Phones: 31 };
/**
 * Same names and ids as above, but each with a count of ads: the directory's filters are given
 * this shape, the own ads' filters the plain one.
 */
const countedCategories = { Cars: { id: 12, ads_count: 40 }, Phones: { id: 31, ads_count: 7 } };

/** Filters whose lists are elsewhere, opened as those lists do it. */
export default function FilterSection() {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // Supplies the filters and options for the seller screens. Until the reply arrives data is
  // undefined, and both are then passed as undefined.
  const { data } = useGetSectionItemsQuery({ c: -1, pg: 1 });
  const [ownAds, setOwnAds] = useState({});
  const [directory, setDirectory] = useState({});
  const [sellersAds, setSellersAds] = useState<FilterValues>({});
  // Typed as unknown because the screens return different shapes; it is only ever turned into
  // JSON.
  const [handedBack, setHandedBack] = useState<unknown>('nothing yet');

  // Serves both kinds of seller: without an argument businessCategoryIds stays undefined, as for a
  // person, while a business passes its list, here [12, 31].
  const openSeller = (businessCategoryIds?: number[]) =>
    openRoute('FiltersNavigator', {
      screen: 'UserItemsListFilters',
      params: {
        filters: data?.filters,
        options: data?.options,
        filterValues: sellersAds,
        businessCategoryIds,
        applyFilters: (values) => {
          setSellersAds(values);
          setHandedBack(values);
        },
        // Empties the stored filters but leaves the text at the bottom, which still shows the last
        // values applied.
        clearFilters: () => setSellersAds({}),
      },
    });

  // Keys are both button titles and React keys. The object is rebuilt on each render, so every
  // opener passes on the filters stored last.
  const rows = {
    // Of the search that the app holds.
    'Search results': () => openRoute('ItemsListScreen'),
    'Own ads': () =>
      openRoute('FiltersNavigator', {
        screen: 'MyItemsListFilters',
        params: {
          filterParams: ownAds,
          categoryList: categories,
          setFilterParams: (filters) => {
            setOwnAds(filters);
            setHandedBack(filters);
          },
        },
      }),
    'A person’s ads': () => openSeller(),
    'A business’s ads': () => openSeller([12, 31]),
    'Business directory': () =>
      openRoute('FiltersNavigator', {
        screen: 'BusinessDirectoryFilters',
        params: {
          filterParams: directory,
          categoryList: countedCategories,
          setFilterParams: (filters) => {
            setDirectory(filters);
            setHandedBack(filters);
          },
        },
      }),
    'Category on a page': () =>
      openRoute('FiltersNavigator', { screen: 'CategorySelectorScreen', params: { selectValue: setHandedBack } }),
  };

  return (
    <View style={{ gap: 12, padding: 20 }}>
      {Object.entries(rows).map(([title, open]) => (
        <KButton key={title} type="secondary" title={title} onPress={open} />
      ))}
      <KText style={{ color: colors.text100 }}>Handed back: {JSON.stringify(handedBack)}</KText>
    </View>
  );
}
