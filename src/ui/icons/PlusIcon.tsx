/*
 * Draws a plus, grey when disabled and blue otherwise; a `stroke` replaces both, and reaches the
 * drawing as `color`.
 */
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import Plus from '@/img/inputs/plus.svg';

type PlusIconProps = Omit<SvgProps, 'stroke'> & { stroke?: ColorValue; isDisabled?: boolean };

export const PlusIcon = ({ stroke, isDisabled, ...props }: PlusIconProps) => (
  <Plus color={stroke ?? (isDisabled ? '#B1B2BD' : '#0078F9')} {...props} />
);
