/*
 * Draws the rosette as a square in a single colour.
 */
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import Rosette from './rosette.svg';

type VerifiedIconProps = SvgProps & { size?: number; iconColor?: ColorValue };

/**
 * The spread comes first, so `width`, `height` or `color` in the props can't override these.
 */
export const VerifiedIcon = ({ size = 20, iconColor = '#0078F9', ...props }: VerifiedIconProps) => (
  <Rosette {...props} width={size} height={size} color={iconColor} />
);
