import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { CategoryRow } from '@/api/endpoints/AppInitData';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { RequestPage } from '@/frames/RequestPage';
import { useFollowedScroll } from '@/frames/useFollowedScroll';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useRouteParams } from '@/routing/useRouteParams';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** One level of the categories; those without children start a search. */
export default function CategoryMenuScreen() {
  const { dark } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();
  const { categoryId = 0 } = useRouteParams<'CategoryMenuScreen'>() ?? {};
  const request = useGetAppInitQuery({});
  const followScroll = useFollowedScroll();

  const showNext = (row: CategoryRow) => {
    const { id, title } = row;
    if (id === 'bp') return openRoute(navigation, 'BusinessDirectoryScreen');
    if (request.data?.categories?.[id]) {
      return openRoute(navigation, 'CategoryMenuScreen', { row, categoryId: id, navigationTitle: title });
    }
    startSearch(navigation, { c: [title, id] });
  };

  return (
    <RequestPage request={request} keepsContent={false}>
      {({ categories }) => (
        <NavBarBaseView>
          <Animated.FlatList
            data={categories?.[categoryId] ?? []}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <ListMenuElement
                title={item.title}
                svgUri={dark ? item.svgIconDarkMode : item.svgIcon}
                img={item.icon}
                containerStyle={styles.row}
                onPress={() => showNext(item)}
              />
            )}
            onScroll={followScroll}
            scrollEventThrottle={16}
            contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}
          />
        </NavBarBaseView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 44, justifyContent: 'center', paddingVertical: 7 } });
