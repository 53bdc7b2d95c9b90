/*
 * Draws the star in the theme's disabled colour, which a `color` in the props overrides.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Star from './star.svg';

export function EmptyStarIcon(props: SvgProps) {
  const { colors } = useAppTheme();
  return <Star color={colors.controlDisabled} {...props} />;
}
