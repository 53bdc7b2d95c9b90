/*
 * Draws the app's logo at the given size in the theme's text colour, and gives screen readers its
 * name.
 */
import Logo from '@/img/logo.svg';
import { useAppTheme } from '../theme/useAppTheme';

export function LogoImage({ width, height }: { width: number; height: number }) {
  const { colors } = useAppTheme();
  return (
    <Logo
      accessibilityRole="image"
      accessibilityLabel="Kelvo"
      width={width}
      height={height}
      color={colors.text100}
      style={{ marginRight: 18 }}
    />
  );
}
