/*
 * Lays out the top bar of a page: a row of fixed height with left, centre and right slots, inside
 * a block that also fills the safe area above it. The centre takes the width that the side slots
 * leave.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * The row alone, without the safe area: with an inset of 47 the whole bar is 83 high.
 * `NavBarLargeHeader` places itself by the same sum, so a change here moves both.
 */
export const NAV_BAR_HEIGHT = 36;

type NavBarProps = ViewProps & {
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** The row's style; the block around it takes `containerStyle`. */
  style?: StyleProp<ViewStyle>;
};

export function NavBar({
  leftComponent,
  centerComponent,
  rightComponent,
  containerStyle,
  style,
  ...props
}: NavBarProps) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();

  // `containerStyle` comes last and can replace the background and even the inset padding. An
  // absent left part gets no wrapper, so the row's gap doesn't push the centre to the right.
  return (
    <View {...props} style={[{ paddingTop: top, backgroundColor: colors.bgPrimary }, containerStyle]}>
      <View style={[styles.row, style]}>
        {leftComponent && <View style={styles.left}>{leftComponent}</View>}
        <View style={styles.center}>{centerComponent}</View>
        <View style={styles.right}>{rightComponent}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: NAV_BAR_HEIGHT,
    paddingLeft: 16,
    paddingRight: 20,
    gap: 8,
  },
  left: { alignItems: 'flex-start' },
  center: { flex: 1 },
  right: { alignItems: 'flex-end' },
});
