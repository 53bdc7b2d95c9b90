/*
 * Draws a minus, grey when disabled and blue otherwise; a `stroke` replaces both, and reaches the
 * drawing as `color`.
 */
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import Minus from '@/img/inputs/minus.svg';

type MinusIconProps = Omit<SvgProps, 'stroke'> & { stroke?: ColorValue; isDisabled?: boolean };

export const MinusIcon = ({ stroke, isDisabled, ...props }: MinusIconProps) => (
  <Minus color={stroke ?? (isDisabled ? '#B1B2BD' : '#0078F9')} {...props} />
);
