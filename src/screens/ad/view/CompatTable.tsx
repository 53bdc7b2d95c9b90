/*
 * Shows rows of cells under a title as a table, or as one sentence when there is a single row.
 * Missing data counts as an empty list, which leaves the title alone.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** What a spare part fits. */
export function CompatTable({ title = '', data = [] }: NonNullable<ItemViewData['compat']>) {
  const { colors } = useAppTheme();

  // The row's cells are spread behind the title: 'Fits' with [['A', 'B']] reads "Fits A B".
  if (data.length === 1) {
    return (
      <TextWrapper color="text" style={styles.line}>
        {[title, ...data[0]].join(' ')}
      </TextWrapper>
    );
  }
  // Column 0 is falsy and so gets the lighter colour, as the row's caption; the cells share the
  // width equally.
  return (
    <View style={styles.table}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {data.map((cells, row) => (
        <View key={row} style={[styles.row, { borderColor: colors.border100 }]}>
          {cells.map((cell, column) => (
            <TextWrapper key={column} color={column ? 'text' : 'light'} style={styles.cell}>
              {cell}
            </TextWrapper>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 17, fontWeight: '600', marginTop: 16 },
  table: { marginTop: 16 },
  title: { fontSize: 17, fontWeight: '800', marginBottom: 4 },
  row: { flexDirection: 'row', gap: 8, paddingVertical: 8, borderBottomWidth: 1 },
  cell: { flex: 1, fontSize: 15 },
});
