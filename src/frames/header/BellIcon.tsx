/*
 * Draws a square bell outline; SVG props passed on can override its measurements.
 */
import type { SvgProps } from 'react-native-svg';
import Bell from '@/img/bell_outline.svg';

export const BellIcon = ({ size = 24, color = '#28303F', ...props }: SvgProps & { size?: number }) => (
  <Bell width={size} height={size} color={color} {...props} />
);
