/*
 * Draws one field for each bound of a range, where the row's `data` gives the bounds and its
 * `values` the options that all bounds share. A press opens the shared options sheet for the key
 * of that bound, and the saved choice goes back under the same key.
 */
import { StyleSheet, View } from 'react-native';
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { optionsBottomSheetRef, type OptionValue } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getDataMap } from '@/common/getDataMap';
import { PickerField } from './PickerField';
import type { RowProps } from './rowProps';

/** The lowest and highest value, chosen from a list, such as years. */
export function RangeListFilter({ item, filterValues, setFilterKey }: RowProps & { item: FilterFormRow }) {
  const { colors } = useAppTheme();
  const options = getDataMap(item.values);

  // The sheet is headed by the label of the bound, while the field itself is named after the whole
  // row for screen readers.
  const openOptions = (title: string, key: string) =>
    optionsBottomSheetRef.current?.open({
      title,
      options,
      selectedValue: filterValues[key] as OptionValue | undefined,
      onSave: (choice) => setFilterKey(key, choice),
      showReset: true,
    });

  return (
    <View style={styles.block}>
      <KText {...hiddenFromScreenReaders} type="h-sm" style={{ color: colors.text200 }}>
        {item.title}
      </KText>
      <View style={styles.bounds}>
        {Object.entries(getDataMap(item.data)).map(([label, key]) => {
          // Finds the label of the stored value. Both sides are compared as strings, so a stored
          // '2015' matches the option 2015. Without a match the field shows the label of the
          // bound, muted, as nothing counts as chosen.
          const chosen = Object.keys(options).find((option) => String(options[option]) === String(filterValues[key]));
          return (
            <View key={key} style={styles.bound}>
              <PickerField
                name={item.title}
                text={chosen ?? label}
                isChosen={chosen !== undefined}
                onPress={() => openOptions(label, String(key))}
              />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  bounds: { flexDirection: 'row', gap: 8 },
  bound: { flex: 1 },
});
