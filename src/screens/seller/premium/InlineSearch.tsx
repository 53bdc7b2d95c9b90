/*
 * Runs the search field that takes over the collapsed header. On mount it takes the focus and
 * slides in; `useSearchField` holds the typed text and passes it to `onSearch`. Submitting closes
 * the search, and so does the hiding of the keyboard, which makes the focus critical: whatever
 * takes it from the field can end the search. The buttons beside the field are wrapped in
 * `keepFocus` for that reason.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import Animated, { FadeOutDown, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSearchField } from '@/frames/useSearchField';
import { focusInPlace } from '@/platform/focusInPlace';
import { keepFocus } from '@/platform/keepFocus';
import { useKeyboardHiding } from '@/platform/useKeyboardHiding';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { SearchIcon } from '@/ui/icons/SearchIcon';
import { FilterIcon } from './FilterIcon';
import { NAME_SHIFT } from './headerRules';
import type { MovedStyle } from './MovedStyle';
import { Moving } from './Moving';
import type { SearchAndFiltersProps } from './SearchAndFilters';

export type InlineSearchProps = SearchAndFiltersProps & {
  isSearchMode: boolean;
  /** The text of the current search. */
  searchQuery: string;
  /**
   * Called after a submit and also handed to `useKeyboardHiding`, so it should tolerate being
   * called again for the same closing.
   */
  onCloseSearch: () => void;
  onSearch: (text: string) => void;
};

/** The search field in the collapsed header; closes together with the keyboard. */
export function InlineSearch({
  showFilters,
  searchQuery,
  onCloseSearch,
  onFilterPress,
  onSearch,
  style,
}: InlineSearchProps & { style: MovedStyle }) {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const { text, change, search, sendUnsent } = useSearchField(searchQuery, onSearch);
  const keyboardProps = useKeyboardHiding(true, onCloseSearch);
  const field = useRef<TextInput>(null);
  const progress = useSharedValue(0);
  // At 0 the row is transparent and 25 above its place, at 0.5 half visible and 12.5 above, at 1
  // opaque and in place.
  const entering = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: 25 * (progress.get() - 1) }],
  }));

  // The shared value stays the same object between renders, so this runs on mount and not again
  // while people type.
  useEffect(() => {
    focusInPlace(field.current);
    progress.set(withTiming(1, { duration: 220 }));
  }, [progress]);

  const clear = () => {
    // The button disappears, and may have the focus (reached by Tab).
    field.current?.focus();
    // Takes the same path as typing, so the page learns of the emptied text in the same way.
    change('');
  };

  const openFilters = () => {
    // Must come before the filters open: text that `onSearch` hasn't received yet could otherwise
    // be lost on leaving the field.
    sendUnsent();
    onFilterPress();
  };

  // Two nested animated views, since the scroll style and the entrance may both set a transform,
  // and on a single view the later one would replace the other. `exiting` plays when the row is
  // removed.
  return (
    <Moving style={style}>
      <Animated.View {...keyboardProps} exiting={FadeOutDown.duration(100)} style={[styles.row, entering]}>
        <SearchIcon width={20} height={20} fill={colors.text400} />
        <View style={[styles.divider, { backgroundColor: colors.border100 }]} />
        <TextInput
          ref={field}
          accessibilityLabel={t('search')}
          value={text}
          onChangeText={change}
          onSubmitEditing={({ nativeEvent }) => {
            // Reads the text from the event, since `text` may lag behind the last keystroke. The
            // search goes first because closing may unmount this field.
            search(nativeEvent.text);
            onCloseSearch();
          }}
          returnKeyType="search"
          placeholder={t('search')}
          placeholderTextColor={colors.textDisabled}
          keyboardAppearance={dark ? 'dark' : 'light'}
          style={[styles.field, { color: colors.text100 }]}
        />
        {!!text && (
          <View {...keepFocus}>
            <CAction accessibilityLabel={t('clear')} hitSlop={10} onPress={clear}>
              <KText type="p-sm" style={{ color: colors.text300 }}>
                ✕
              </KText>
            </CAction>
          </View>
        )}
        {showFilters && (
          <View {...keepFocus} style={styles.filters}>
            <CAction accessibilityLabel={t('filters')} hitSlop={10} onPress={openFilters}>
              <FilterIcon width={24} height={24} />
            </CAction>
          </View>
        )}
      </Animated.View>
    </Moving>
  );
}

/**
 * `minWidth: 0` lets the field shrink in browsers, where an input's own width could push the
 * buttons out of the row. The outline of width 0 removes the browser's focus ring.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: NAME_SHIFT },
  divider: { width: 1, height: 24, marginHorizontal: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    marginRight: 8,
    padding: 0,
    fontSize: 16,
    fontFamily: 'Kelvo-Regular',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  filters: { marginLeft: 12 },
});
