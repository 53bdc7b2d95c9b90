import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';

/** What a screen to search in shows, which keeps its place while suggestions cover it. */
export function BeneathSuggestions({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(({ search }) => search.searchActive);

  return (
    // Else React Native would keep this view only while it is covered, and mount all of it anew each time. Only screen
    // readers pass it by then: Tab still leads here from the last suggestion.
    <View collapsable={false} aria-hidden={isCovered} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
