/*
 * Draws a thin up chevron in the theme's text colour, unless given another.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '../theme/useAppTheme';
import ChevronUp from './chevron_up_thin.svg';

export const UpArrowIcon = (props: SvgProps) => <ChevronUp color={useAppTheme().colors.text100} {...props} />;
