/*
 * Reads the shared scroll offset on the UI thread and hides the icons over the ads with a change
 * of style alone. React doesn't render for it, and the row keeps its space.
 */
import { StyleSheet, View } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useNavBar } from '@/frames/useNavBar';
import { gone } from './gone';
import { Moving } from './Moving';
import { SearchAndFilters, type SearchAndFiltersProps } from './SearchAndFilters';

const COLLAPSE_THRESHOLD = 265;

/** The search and filter icons above the ads; hidden once the collapsed header shows them. */
export function PremiumToolbarIcons(props: SearchAndFiltersProps) {
  const { scrollYShared: offset } = useNavBar();
  // At exactly 265 the icons still show. Both styles set opacity and scale, so scrolling back
  // restores each value.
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
