/*
 * Connects a search input to the `field` object its parent passes in, and puts a filter button
 * beside it where needed. The text lives in `field`: typing goes to `field.change`, the keyboard's
 * search key to `field.search`, and the input shows `field.text`. The number on the filter button
 * comes from the store instead.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { keepFocus } from '@/platform/keepFocus';
import { useAppSelector } from '@/store/hooks';
import { KInput } from '@/ui/fields/KInput';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NavigationIconButton } from './header/NavigationIconButton';
import type { SearchField } from './useSearchField';

type MyListSearchBarProps = {
  field: SearchField;
  /** Without it there is no filter button. */
  onFilterPress?: () => void;
};

/** The search field above a list, with a filter button if the list has filters. */
export function MyListSearchBar({ field, onFilterPress }: MyListSearchBarProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const filtersCount = useAppSelector(({ myItemsList }) => myItemsList.appliedFiltersCount);

  const openFilters = () => {
    // Comes before `onFilterPress`, so that typed text not yet sent is dealt with before the
    // caller opens its filters.
    field.sendUnsent();
    Keyboard.dismiss();
    onFilterPress?.();
  };

  return (
    <View {...field.around} style={styles.row}>
      <View style={styles.field}>
        <KInput
          type="primary"
          placeholder={`${t('search')}...`}
          value={field.text}
          onChangeText={field.change}
          inputStyle={[styles.input, { color: colors.text100 }]}
          inputProps={{
            placeholderTextColor: colors.text300,
            returnKeyType: 'search',
            // Takes the text from the event, which holds what the input contained on submitting,
            // so the search does not depend on `field.text` being up to date.
            onSubmitEditing: ({ nativeEvent }) => field.search(nativeEvent.text),
          }}
        />
      </View>
      {onFilterPress && (
        <View {...keepFocus} style={styles.filters}>
          <NavigationIconButton
            type="filtersSearch"
            tintColor={colors.text100}
            filtersCount={filtersCount}
            onPress={openFilters}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The row centres both parts. With 12 above and 24 below, the input sits 6 points over the middle
 * of its box, and the margin of 12 under the button lifts it by the same 6.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, padding: 12, paddingBottom: 24 },
  input: {
    width: '100%',
    minHeight: 44,
    paddingVertical: 6,
    paddingLeft: 16,
    borderRadius: 12,
    fontSize: 17,
    fontFamily: 'Kelvo-Regular',
  },
  // Level with the field, which has more padding below than above.
  filters: { marginHorizontal: 16, marginBottom: 12 },
});
