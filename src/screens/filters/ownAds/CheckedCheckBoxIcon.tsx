/*
 * Draws the ticked box, passing its props to the SVG.
 */
import type { SvgProps } from 'react-native-svg';
import Drawing from './checked_check_box.svg';

export const CheckedCheckBoxIcon = (props: SvgProps) => <Drawing {...props} />;
