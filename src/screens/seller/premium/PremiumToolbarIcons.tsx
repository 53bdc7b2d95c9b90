import { StyleSheet, View } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useNavBar } from '@/frames/useNavBar';
import { gone } from './gone';
import { Moving } from './Moving';
import { SearchAndFilters, type SearchAndFiltersProps } from './SearchAndFilters';

const COLLAPSE_THRESHOLD = 265;

/** Search and filters above a business's ads, until the shrinking header has them. */
export function PremiumToolbarIcons(props: SearchAndFiltersProps) {
  const { scrollYShared: offset } = useNavBar();
  const style = useAnimatedStyle(() =>
    offset.get() > COLLAPSE_THRESHOLD ? gone : { opacity: 1, transform: [{ scale: 1 }] },
  );

  return (
    <Moving style={style}>
      <View style={styles.row}>
        <SearchAndFilters {...props} />
      </View>
    </Moving>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 12 } });
