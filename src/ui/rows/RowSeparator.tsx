/*
 * Draws only a bottom line in the theme's colour; `style` comes last, so it can override both.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useAppTheme } from '../theme/useAppTheme';

export function RowSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useAppTheme();
  return <View style={[{ borderBottomWidth: 1, borderBottomColor: colors.border100 }, style]} />;
}
