/*
 * Draws the imported SVG and passes its props on.
 */
import type { SvgProps } from 'react-native-svg';
import CloseWithBackground from './close_with_background.svg';

export const CloseIconWithBg = (props: SvgProps) => <CloseWithBackground {...props} />;
