/*
 * Shows the rows found under one category id in the app's start data and decides where a press
 * leads. A row with an entry of its own in the same data opens this screen again one level deeper,
 * so the depth comes from the data.
 */
import { useNavigation } from '@react-navigation/native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { CategoryRow } from '@/api/endpoints/AppInitData';
import { CategoryLevel } from '@/frames/CategoryLevel';
import { RequestPage } from '@/frames/RequestPage';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useRouteParams } from '@/routing/useRouteParams';

/** One level of the categories; those without children start a search. */
export default function CategoryMenuScreen() {
  const navigation = useNavigation<Navigation>();
  // Without route parameters, as when the home screen's menu button opens it, the level is 0.
  const { categoryId = 0 } = useRouteParams<'CategoryMenuScreen'>() ?? {};
  const request = useGetAppInitQuery({});

  const showNext = (row: CategoryRow) => {
    const { id, title } = row;
    // Tested first, so this row opens the directory whether or not the categories have an entry
    // for it.
    if (id === 'bp') return openRoute(navigation, 'BusinessDirectoryScreen');
    if (request.data?.categories?.[id]) {
      return openRoute(navigation, 'CategoryMenuScreen', { row, categoryId: id, navigationTitle: title });
    }
    // The search takes the category as a [label, id] pair.
    startSearch(navigation, { c: [title, id] });
  };

  return (
    <RequestPage request={request}>
      {({ categories }) => <CategoryLevel rows={categories?.[categoryId]} onPress={showNext} />}
    </RequestPage>
  );
}
