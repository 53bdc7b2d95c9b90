import { StyleSheet, View } from 'react-native';
import { SearchAndFilters, type SearchAndFiltersProps } from './SearchAndFilters';
import { useHasScrolledPast } from './useHasScrolledPast';

const COLLAPSE_THRESHOLD = 265;

/** Search and filters above a business's ads, until the shrinking header has them. */
export function PremiumToolbarIcons(props: SearchAndFiltersProps) {
  const isCollapsed = useHasScrolledPast(COLLAPSE_THRESHOLD);
  if (isCollapsed) return null;
  return (
    <View style={styles.row}>
      <SearchAndFilters {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 12 } });
