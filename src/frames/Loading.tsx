/*
 * Provides two loading displays: a spinner centred on an otherwise empty page, and a dark box with
 * a white spinner that stands on a veil.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/ui/Spinner';

/** Fills its parent with a spinner; with `updating`, lays a veil over the parent's content instead. */
export function Loading({ updating }: { updating?: boolean }) {
  if (!updating) {
    return (
      <View style={styles.page}>
        <Spinner color="#ccc" />
      </View>
    );
  }
  // The veil is positioned absolutely, so the content under it keeps its place and stays partly
  // visible.
  return (
    <View style={styles.veil}>
      <LoadingBox />
    </View>
  );
}

/**
 * Also used on its own by `GlobalOverlay`, which brings its own veil.
 */
export function LoadingBox() {
  return (
    <View style={styles.box}>
      <Spinner color="#fff" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: 'rgba(52,52,52,.5)',
  },
  box: { padding: 24, borderRadius: 8, backgroundColor: 'rgba(9,9,9,0.8)' },
});
