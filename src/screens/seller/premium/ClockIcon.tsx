/*
 * Draws the clock in the theme's text color unless `props` sets another.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Clock from '../icons/clock.svg';

export const ClockIcon = (props: SvgProps) => <Clock color={useAppTheme().colors.text100} {...props} />;
