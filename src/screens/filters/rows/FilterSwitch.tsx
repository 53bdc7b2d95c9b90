/*
 * Draws one yes/no filter as a line with an icon and title on the left and a switch on the right.
 * The switch holds no state of its own: it reads the entry under the row's name and hands each
 * change to `setFilterKey` under that same name.
 */
import { StyleSheet, View } from 'react-native';
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import { VerifiedIcon } from '@/screens/ad/people/VerifiedIcon';
import { KSwitch } from '@/ui/fields/KSwitch';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { RowProps } from './rowProps';

export function FilterSwitch({ row, filterValues, setFilterKey }: RowProps & { row: FilterFormRow }) {
  // The switch is on only for the number 1, compared strictly, so a missing entry or the string
  // '1' shows as off.
  const { colors } = useAppTheme();

  // The title is hidden from screen readers because the switch already carries it as its label;
  // otherwise it would be read twice.
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <VerifiedIcon style={styles.icon} />
        <KText
          {...hiddenFromScreenReaders}
          type="p-md"
          numberOfLines={2}
          style={[styles.title, { color: colors.text100 }]}
        >
          {row.title}
        </KText>
      </View>
      <KSwitch
        accessibilityLabel={row.title}
        value={filterValues[row.name] === 1}
        onValueChange={(value) => setFilterKey(row.name, value)}
      />
    </View>
  );
}

/**
 * Only the title may shrink, so a long one wraps within its 75% and the icon keeps its size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '75%' },
  icon: { flexShrink: 0 },
  title: { flexShrink: 1 },
});
