/*
 * Lists the children of one category as a full screen. A row with children pushes this same screen
 * again for the level below, so going back moves up one level. A row without children is the
 * choice: it goes to the `selectValue` of the route, and the stack then returns to its first
 * screen. The callback travels from level to level in the params, while the tree comes from the
 * app's init query on each screen.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { RequestPage } from '@/frames/RequestPage';
import { useFollowedScroll } from '@/frames/useFollowedScroll';
import { useNavBar } from '@/frames/useNavBar';
import { openRoute, type Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { getChildren, hasChildren } from '@/store/categoryTree';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';

/** One level of the category tree; the next one opens as a screen of its own. */
export default function CategorySelectorScreen() {
  const params = useRouteParams<'CategorySelectorScreen'>();
  const navigation = useNavigation<Navigation & { isFocused: () => boolean }>();
  // The list's content is padded by this much, so the first row starts below the header.
  const { largeHeaderHeight } = useNavBar();
  const { bottom } = useSafeAreaInsets();
  const followScroll = useFollowedScroll();
  const request = useGetAppInitQuery({});

  const choose = (tree: CategoryTree, row: CategoryRow) => {
    // The first tap takes the focus away from this screen, so a quick second one can't open two
    // levels or choose twice.
    if (!navigation.isFocused()) return;
    if (hasChildren(tree, row.id)) {
      // The spread carries `selectValue` to the next level; the fields after it must follow, or
      // this level's own values would win.
      const next = { ...params, row, categoryId: row.id, navigationTitle: row.title };
      // The next level has the same route name, so `push` asks for another screen on the stack
      // instead of the one already open.
      return openRoute(navigation, 'CategorySelectorScreen', next, { push: true });
    }
    // Ids in the tree may be strings, while a choice carries a number.
    params.selectValue([row.title, Number(row.id)]);
    // Closes all the levels at once, however deep the choice was.
    navigation.dispatch(StackActions.popToTop());
  };

  return (
    <RequestPage request={{ ...request, data: request.data?.categories }}>
      {(tree) => (
        <NavBarBaseView>
          <Animated.FlatList
            data={getChildren(tree, params.categoryId ?? 0)}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <ListMenuElement
                title={item.title}
                img={item.icon}
                noArrow={!hasChildren(tree, item.id)}
                onPress={() => choose(tree, item)}
              />
            )}
            onScroll={followScroll}
            contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: bottom }}
          />
        </NavBarBaseView>
      )}
    </RequestPage>
  );
}
