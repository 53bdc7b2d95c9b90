/*
 * Draws a thin chevron in the theme's text colour, unless the caller passes a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/useAppTheme';
import ChevronDown from './icons/chevron_down_thin.svg';

export const DownArrowIcon = (props: SvgProps) => <ChevronDown color={useAppTheme().colors.text100} {...props} />;
