/*
 * Sets a star beside the children, which take the remaining width, so long text wraps next to the
 * star and not under it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '../theme/useAppTheme';
import { StarBulletPoint } from './StarBulletPoint';

/** One item of a list of advantages. */
export function StarPoint({ children }: { children: ReactNode }) {
  const { colors } = useAppTheme();

  return (
    <View style={styles.row}>
      <View style={styles.bullet}>
        <StarBulletPoint color={colors.controlBrand100} style={styles.star} />
      </View>
      <View style={styles.text}>{children}</View>
    </View>
  );
}

/**
 * `star` replaces the bullet's own top margin of 5 with 3, since later styles win.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  bullet: { width: 24, height: 24, alignItems: 'center' },
  star: { marginTop: 3 },
  text: { flex: 1 },
});
