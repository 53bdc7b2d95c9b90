/*
 * Draws the homepage SVG and hands all props on to it.
 */
import type { SvgProps } from 'react-native-svg';
import Homepage from './homepage.svg';

export const HomepageIcon = (props: SvgProps) => <Homepage {...props} />;
