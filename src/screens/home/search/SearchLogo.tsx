/*
 * Draws the search logo and passes all props to the SVG.
 */
import type { SvgProps } from 'react-native-svg';
import Mark from './search_logo.svg';

export const SearchLogo = (props: SvgProps) => <Mark {...props} />;
