/*
 * Draws the back arrow, larger and thinner in the dark theme. Other SVG props come last, so they
 * override these defaults.
 */
import type { SvgProps } from 'react-native-svg';
import Arrow from '@/img/back.svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export function BackButtonIcon({ stroke, ...props }: SvgProps) {
  const { dark } = useAppTheme();
  const look = dark ? { size: 24, strokeWidth: 1, color: '#fff' } : { size: 16, strokeWidth: 1.75, color: '#131315' };

  return (
    <Arrow
      width={look.size}
      height={look.size}
      strokeWidth={look.strokeWidth}
      color={stroke ?? look.color}
      {...props}
    />
  );
}
