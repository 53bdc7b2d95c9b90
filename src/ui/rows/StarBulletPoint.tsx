/*
 * Draws the star icon, with a default colour and a top margin that `style` can override.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import StarBullet from '@/img/star_bullet.svg';

type StarBulletPointProps = { color?: ColorValue; style?: StyleProp<ViewStyle> };

export const StarBulletPoint = ({ color = '#64AEFF', style }: StarBulletPointProps) => (
  <StarBullet color={color} style={[{ marginTop: 5 }, style]} />
);
