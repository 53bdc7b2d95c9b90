/*
 * Draws the location arrow in the colour given as `stroke`, which the SVG receives as `color`.
 */
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import Arrow from './location_arrow.svg';

type LocationIconProps = Omit<SvgProps, 'stroke'> & { stroke?: ColorValue };

export const LocationIcon = ({ stroke, ...props }: LocationIconProps) => <Arrow color={stroke} {...props} />;
