/*
 * Draws a round dot, 3 units wide, in the theme's `text400` colour.
 */
import { View } from 'react-native';
import { useAppTheme } from './theme/useAppTheme';

export function KDot() {
  const { colors } = useAppTheme();
  return <View style={{ width: 3, height: 3, borderRadius: 100, backgroundColor: colors.text400 }} />;
}
