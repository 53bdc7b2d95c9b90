import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/ui/Spinner';

/** A spinner at the end of a paged list while its next page loads. */
export const LoadingMore = ({ active }: { active: boolean }) =>
  active && (
    <View style={styles.row}>
      <Spinner />
    </View>
  );

const styles = StyleSheet.create({ row: { alignItems: 'center', paddingVertical: 30 } });
