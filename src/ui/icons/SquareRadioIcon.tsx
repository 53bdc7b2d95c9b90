/*
 * Draws a checked square, with the props passed on unchanged.
 */
import type { SvgProps } from 'react-native-svg';
import SquareChecked from '@/img/inputs/square_checked.svg';

export const SquareRadioIcon = (props: SvgProps) => <SquareChecked {...props} />;
