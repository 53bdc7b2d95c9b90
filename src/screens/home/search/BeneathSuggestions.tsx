import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';

/** What a screen to search in shows, which keeps its place while suggestions cover it. */
export function BeneathSuggestions({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(({ search }) => search.searchActive);

  return (
    // Android would hang in all of it anew as the view comes and goes. Keys still get here, from the last suggestion.
    <View collapsable={false} aria-hidden={isCovered} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
