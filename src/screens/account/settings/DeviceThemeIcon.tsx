/*
 * Draws a full light disc and lays a dark half over it.
 */
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

/**
 * The dark half starts on the circle at 45 degrees: 24 - 16.97 = 7.03 on both axes.
 */
type DeviceThemeIconProps = SvgProps & { lightColor?: string; darkColor?: string };

/** Light below the diagonal, dark above. */
export const DeviceThemeIcon = ({
  lightColor = '#FFF',
  darkColor = '#3D3D46',
  width = 48,
  height = 48,
  ...props
}: DeviceThemeIconProps) => (
  <Svg width={width} height={height} viewBox="0 0 48 48" {...props}>
    <Circle cx={24} cy={24} r={24} fill={lightColor} />
    <Path d="M7.03 7.03a24 24 0 0 1 33.94 33.94Z" fill={darkColor} />
  </Svg>
);
