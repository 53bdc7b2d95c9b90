import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** A plain page without a navigation bar, such as for the posting rules. */
export function ItemAddBaseView({ style, ...props }: ViewProps) {
  const { colors } = useAppTheme();
  return <View {...props} style={[styles.fill, { backgroundColor: colors.bgPrimary }, style]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
