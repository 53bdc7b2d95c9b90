import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { useNavBar } from '@/frames/useNavBar';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { MenuStrip } from '../chips/MenuStrip';
import { SearchBar, type SearchBarProps } from './SearchBar';
import { useMenuStripPosition } from '../chips/useMenuStripPosition';

type SearchNavBarViewProps = {
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  searchBarProps?: SearchBarProps;
  menuStripData?: MenuStripChip[];
};

/**
 * The head of a screen to search in. The chip strip lies over the content below, which keeps the large header's height
 * free for it.
 */
export function SearchNavBarView({
  leftComponent,
  rightComponent,
  searchBarProps,
  menuStripData,
}: SearchNavBarViewProps) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { setLargeHeaderHeight } = useNavBar();
  const isTyping = useAppSelector(({ search }) => search.searchActive);
  const isFocused = useIsFocused();
  const [rowHeight, setRowHeight] = useState(0);
  const position = useMenuStripPosition();
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: position.get() }] }));
  const background = { backgroundColor: colors.bgPrimary };

  return (
    <>
      <View
        onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)}
        style={[styles.row, background, { paddingTop: top + 12 }]}
      >
        {leftComponent}
        <SearchBar {...searchBarProps} />
        {rightComponent}
      </View>
      {menuStripData && !(isFocused && isTyping) && (
        <Animated.View
          onLayout={({ nativeEvent }) => setLargeHeaderHeight(nativeEvent.layout.height)}
          style={[styles.strip, background, { top: rowHeight }, slide]}
        >
          <MenuStrip data={menuStripData} />
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { zIndex: 2, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  strip: { position: 'absolute', left: 0, right: 0, zIndex: 1, paddingBottom: 12 },
});
