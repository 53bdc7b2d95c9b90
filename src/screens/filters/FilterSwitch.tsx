/*
 * Draws one on/off row of the filter form: a badge and the row's title on the left, a switch on
 * the right. It keeps no state: the switch shows what `filterValues` holds under the row's name
 * and reports a change through `setFilterKey`.
 */
import { StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import type { FilterFormRow } from '@/api/endpoints/FilterForm';
import { VerifiedIcon } from '@/screens/ad/people/VerifiedIcon';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { RowProps } from './rowProps';

export function FilterSwitch({ row, filterValues, setFilterKey }: RowProps & { row: FilterFormRow }) {
  const { colors } = useAppTheme();
  // Only the number 1 reads as on; a missing value shows as off. The switch reports a boolean, so
  // `setFilterKey` has to store 1 for true.
  const isOn = filterValues[row.name] === 1;
  // The browser's switch has its own name for the colour of the thumb when it is on.
  const browserThumb = { activeThumbColor: colors.controlWhite } as SwitchProps;

  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <VerifiedIcon style={styles.icon} />
        <KText type="p-md" numberOfLines={2} style={[styles.title, { color: colors.text100 }]}>
          {row.title}
        </KText>
      </View>
      <Switch
        accessibilityLabel={row.title}
        value={isOn}
        onValueChange={(value) => setFilterKey(row.name, value)}
        trackColor={{ true: colors.controlBrand100, false: colors.controlDisabled }}
        thumbColor={isOn ? colors.controlWhite : undefined}
        {...browserThumb}
      />
    </View>
  );
}

/**
 * The label leaves a quarter of the width to the switch; a long title shrinks, the badge doesn't.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '75%' },
  icon: { flexShrink: 0 },
  title: { flexShrink: 1 },
});
