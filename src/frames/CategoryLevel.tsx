/*
 * Draws one level of categories as a scrolling list of menu rows inside the common page frame. The
 * header and tab bar heights come from hooks and become the list's padding, while the scroll
 * handler lets the header follow the list. Tapping a row hands the whole category to the caller,
 * which decides what happens next.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { CategoryRow } from '@/api/endpoints/AppInitData';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NavBarBaseView } from './NavBarBaseView';
import { useFollowedScroll } from './useFollowedScroll';
import { useNavBar } from './useNavBar';
import { useTabBar } from './useTabBar';

type CategoryLevelProps = {
  rows?: CategoryRow[];
  header?: ReactElement;
  hasSubtitles?: boolean;
  onPress: (row: CategoryRow) => void;
};

/** A page with one level of the categories. */
export function CategoryLevel({ rows = [], header, hasSubtitles, onPress }: CategoryLevelProps) {
  const { dark } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const followScroll = useFollowedScroll();

  // The top padding makes the first row start below the large title, which lies over the list. The
  // bottom padding leaves room for the tab bar after the last row.
  return (
    <NavBarBaseView>
      <Animated.FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={header}
        renderItem={({ item }) => (
          <ListMenuElement
            title={item.title}
            subtitle={hasSubtitles ? item.subtitle : undefined}
            svgUri={dark ? item.svgIconDarkMode : item.svgIcon}
            img={item.icon}
            containerStyle={styles.row}
            onPress={() => onPress(item)}
          />
        )}
        onScroll={followScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}
      />
    </NavBarBaseView>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 44, justifyContent: 'center', paddingVertical: 7 } });
