/*
 * Draws a plain disc in `color`, which the view box scales to the given size.
 */
import Svg, { Circle, type SvgProps } from 'react-native-svg';

export const ColorThemeIcon = ({ color = '#FFF', width = 48, height = 48, ...props }: SvgProps) => (
  <Svg width={width} height={height} viewBox="0 0 48 48" {...props}>
    <Circle cx={24} cy={24} r={24} fill={color} />
  </Svg>
);
