import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';

/** The screen's content; it stays mounted while suggestions cover it. */
export function BeneathSuggestions({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(({ search }) => search.searchActive);

  return (
    // Without `collapsable={false}`, React Native would flatten this view while it is uncovered, and rebuild the native
    // views in it at each change. Only screen readers skip it: Tab still leads here from the last suggestion.
    <View collapsable={false} aria-hidden={isCovered} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
