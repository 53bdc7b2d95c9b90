/*
 * Draws the star in a fixed yellow, unless the props bring another colour.
 */
import type { SvgProps } from 'react-native-svg';
import Star from './star.svg';

export const FullStarIcon = (props: SvgProps) => <Star color="#FFBD00" {...props} />;
