import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { NavigationIconButton } from './header/NavigationIconButton';
import { useAppSelector } from '@/store/hooks';
import { KInput } from '@/ui/fields/KInput';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type MyListSearchBarProps = {
  defaultValue?: string;
  /** The functions of the list. Without a `searchFunction` the bar is empty. */
  route?: { params?: { searchFunction?: (search: { q: string }) => void; filterFunction?: () => void } };
};

/** The search field above a list, with a filter button if the list has a filter function. */
export function MyListSearchBar({ defaultValue, route }: MyListSearchBarProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const filtersCount = useAppSelector(({ myItemsList }) => myItemsList.appliedFiltersCount);
  const { searchFunction, filterFunction } = route?.params ?? {};
  if (!searchFunction) return <View style={styles.fill} />;

  const openFilters = () => {
    Keyboard.dismiss();
    filterFunction?.();
  };

  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <KInput
          type="primary"
          placeholder={`${t('search')}...`}
          defaultValue={defaultValue}
          inputStyle={[styles.input, { color: colors.text100 }]}
          inputProps={{
            placeholderTextColor: colors.text300,
            returnKeyType: 'search',
            onSubmitEditing: ({ nativeEvent }) => searchFunction({ q: nativeEvent.text }),
          }}
        />
      </View>
      {filterFunction && (
        <View style={styles.filters}>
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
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
