/*
 * Draws the given icon at a size of 32 by 32 unless told otherwise, with an optional tint.
 */
import type { ComponentType } from 'react';
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';

type NavigationImageIconProps = {
  /** A drawing, imported from its .svg file. */
  source: ComponentType<SvgProps>;
  tintColor?: ColorValue;
  /**
   * Wins over `tintColor`, and leaves the drawing without a `color`.
   */
  noTintColor?: boolean;
  /**
   * Zero also gives 32.
   */
  width?: number;
  height?: number;
};

export function NavigationImageIcon({
  source: Drawing,
  tintColor,
  noTintColor,
  width,
  height,
}: NavigationImageIconProps) {
  return <Drawing width={width || 32} height={height || 32} color={noTintColor ? undefined : tintColor} />;
}
