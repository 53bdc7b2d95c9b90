import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** The foot of a paged list while its next page is on the way. */
export const LoadingMore = ({ active }: { active: boolean }) =>
  active && (
    <View style={styles.row}>
      <ActivityIndicator />
    </View>
  );

const styles = StyleSheet.create({ row: { alignItems: 'center', paddingVertical: 30 } });
