/*
 * Draws a thin down chevron in the theme's text colour, unless given another.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '../theme/useAppTheme';
import ChevronDown from './chevron_down_thin.svg';

export const DownArrowIcon = (props: SvgProps) => <ChevronDown color={useAppTheme().colors.text100} {...props} />;
