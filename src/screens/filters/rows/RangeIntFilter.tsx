/*
 * Draws number fields for one or more ranges, below an optional title and optional unit chips.
 * `RangeIntFilter` lays out the block and gives each range to `Bounds`, which makes one input for
 * each entry of the row's `data`. Every bound is stored under a key of its own, so a range is
 * never a single value in the filters.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import { plainDigits } from '@/common/plainDigits';
import { KInput } from '@/ui/fields/KInput';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { FILTER_KEYS } from '../filterRules';
import { getDataMap } from '@/common/getDataMap';
import { RadioButtonGroup } from '../chips/RadioButtonGroup';
import type { RowProps } from './rowProps';

/**
 * A range's own title wins over the title of its row, and the labels of the fields fall back to
 * the block's title last. Headings for the single ranges appear only when there are several.
 */
type RangeIntFilterProps = RowProps & {
  title?: string;
  ranges: { title?: string; rangeValues: FilterFormRow }[];
  /** The units to choose from. */
  rangeUnits?: FilterFormRow;
  isListElement?: boolean;
};

/** Fields for the lowest and highest value, with chips for their unit. */
export function RangeIntFilter({
  title,
  ranges,
  rangeUnits,
  filterValues,
  setFilterKey,
  isListElement = false,
}: RangeIntFilterProps) {
  const { colors } = useAppTheme();
  // Pairs of label and value, so that a position in the chips leads to both. The selected unit is
  // read under `FILTER_KEYS.CURRENCY` but stored under `rangeUnits.name`, so the row passed in has
  // to be the one with that name.
  const units = rangeUnits && Object.entries(getDataMap(rangeUnits.data));

  return (
    <View style={styles.block}>
      {!!title && (
        <KText
          // Hidden from screen readers above a single range without units: the labels of its fields contain it.
          {...(!units && ranges.length === 1 && hiddenFromScreenReaders)}
          type={isListElement ? 'h-sm' : 'display-lg'}
          style={{ color: isListElement ? colors.text200 : colors.text100 }}
        >
          {title}
        </KText>
      )}
      <View style={styles.rows}>
        {units && (
          <RadioButtonGroup
            options={units.map(([label]) => label)}
            selectedOptionIndex={units.findIndex(([, value]) => value === filterValues[FILTER_KEYS.CURRENCY])}
            onSelect={(index) => setFilterKey(rangeUnits.name, index < 0 ? null : units[index][1])}
          />
        )}
        {ranges.map(({ title: rangeTitle, rangeValues }, i) => (
          <View key={i} style={styles.range}>
            {ranges.length > 1 && (
              <KText {...hiddenFromScreenReaders} type="h-sm" style={{ color: colors.text200 }}>
                {rangeTitle || rangeValues.title}
              </KText>
            )}
            <Bounds
              title={rangeTitle || rangeValues.title || title}
              row={rangeValues}
              filterValues={filterValues}
              setFilterKey={setFilterKey}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

function Bounds({ title, row, filterValues, setFilterKey }: RowProps & { title?: string; row: FilterFormRow }) {
  // Belongs to the last field; the fields before it get it as `next`. With two bounds the first
  // points to the second, and a single bound is itself the last and points nowhere.
  const last = useRef<TextInput>(null);
  // Labels lead to keys: { From: 'km1' } gives a field with the placeholder "From" that reads and
  // stores `km1`.
  const bounds = Object.entries(getDataMap(row.data));

  // A null or missing value becomes an empty text, as `String` alone would show the word
  // "undefined". For screen readers, the title "Mileage" and the label "From" make "Mileage,
  // From"; without a title the filter leaves no stray comma.
  return (
    <View style={styles.bounds}>
      {bounds.map(([label, key], i) => (
        <View key={key} style={styles.bound}>
          <KInput
            {...(i === bounds.length - 1 ? { ref: last } : { next: last })}
            type="primary"
            placeholder={label}
            value={String(filterValues[key] ?? '')}
            onChangeText={(text) => setFilterKey(String(key), plainDigits(text))}
            inputProps={{
              keyboardType: 'number-pad',
              accessibilityLabel: [title, label].filter(Boolean).join(', '),
            }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20 },
  rows: { gap: 32 },
  range: { gap: 10 },
  bounds: { flexDirection: 'row', gap: 8 },
  bound: { flex: 1 },
});
