import { View, type ViewProps } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type BorderElementProps = ViewProps & { background?: boolean };

/** A view whose borders, as wide as `style` makes them, have the theme's colour. */
export function BorderElement({ background, style, ...props }: BorderElementProps) {
  const { colors } = useAppTheme();
  return (
    <View
      {...props}
      style={[{ borderColor: colors.border100 }, background && { backgroundColor: colors.bgPrimary }, style]}
    />
  );
}
