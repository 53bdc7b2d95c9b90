/*
 * Draws the down chevron of inputs, white in the dark theme, unless given a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import ChevronDown from '@/img/inputs/chevron_down.svg';
import { useAppTheme } from '../theme/useAppTheme';

export const DropDownChevronIcon = (props: SvgProps) => (
  <ChevronDown color={useAppTheme().dark ? 'white' : '#0E0F21'} {...props} />
);
