/*
 * Draws a crossed-out eye, white in the dark theme, unless given a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import EyeCrossed from '@/img/inputs/eye_crossed.svg';
import { useAppTheme } from '../theme/useAppTheme';

export const EyeHideIcon = (props: SvgProps) => (
  <EyeCrossed color={useAppTheme().dark ? 'white' : '#0E0F21'} {...props} />
);
