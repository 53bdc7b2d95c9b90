/*
 * Draws the unticked box, passing its props to the SVG.
 */
import type { SvgProps } from 'react-native-svg';
import Drawing from './check_box.svg';

export const CheckBoxIcon = (props: SvgProps) => <Drawing {...props} />;
