/*
 * Draws the dots in the theme's text colour unless `props` override it.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Dots from './receipt_dots.svg';

export const ReceiptIcon = (props: SvgProps) => <Dots color={useAppTheme().colors.text100} {...props} />;
