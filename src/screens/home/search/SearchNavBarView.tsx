/*
 * Stacks the top of a search screen in three layers: the row with the field, the chips, and the
 * suggestions. The row is measured, and its height places the other two right below it; the height
 * of the chips goes to `useNavBar`. `useTyping` supplies the typing state, and its `around`
 * handlers sit on both the row and the suggestions, so that moving between them counts as staying.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { useNavBar } from '@/frames/useNavBar';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { MenuStrip } from '../chips/MenuStrip';
import { AutoCompleteView } from './AutoCompleteView';
import { SearchBar, type SearchBarProps } from './SearchBar';
import { useMenuStripPosition } from '../chips/useMenuStripPosition';
import { useTyping } from './useTyping';

type SearchNavBarViewProps = {
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /**
   * `ref` and `onSearchFocus` are left out because this component sets them itself.
   */
  searchBarProps?: Omit<SearchBarProps, 'ref' | 'onSearchFocus'>;
  menuStripData?: MenuStripChip[];
};

/**
 * The search field, the chips and the suggestions. The chips lie over the content, which leaves `largeHeaderHeight`
 * free for them; the suggestions cover chips and content.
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
  const { isTyping, startTyping, around } = useTyping();
  const field = useRef<TextInput>(null);
  // The typing flag is shared through the store. Without this check, another search screen that is
  // still mounted would hide its chips and open its suggestions too.
  const isFocused = useIsFocused();
  // 0 until the first layout. The measured height includes the safe area at the top, which is part
  // of the row's padding.
  const [rowHeight, setRowHeight] = useState(0);
  const position = useMenuStripPosition();
  // Reads a shared value, so the chips follow it without a render of this component.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: position.get() }] }));
  const background = { backgroundColor: colors.bgPrimary };

  return (
    <>
      <View
        {...around}
        onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)}
        style={[styles.row, background, { paddingTop: top + 12 }]}
      >
        {leftComponent}
        <SearchBar {...searchBarProps} ref={field} onSearchFocus={startTyping} />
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
      {isFocused && <AutoCompleteView {...around} field={field} style={[styles.suggestions, { top: rowHeight }]} />}
    </>
  );
}

/**
 * The chips have the lowest `zIndex` and so slide up behind the row. The suggestions lie above
 * both, but start below the row and leave the field free.
 */
const styles = StyleSheet.create({
  row: { zIndex: 2, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  strip: { position: 'absolute', left: 0, right: 0, zIndex: 1, paddingBottom: 12 },
  suggestions: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 3 },
});
