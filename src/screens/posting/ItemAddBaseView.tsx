import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** What fills the page in place of a step of posting. */
export function ItemAddBaseView({ style, ...props }: ViewProps) {
  const { colors } = useAppTheme();
  return <View {...props} style={[styles.fill, { backgroundColor: colors.bgPrimary }, style]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
