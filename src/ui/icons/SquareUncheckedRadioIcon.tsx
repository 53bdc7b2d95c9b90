/*
 * Draws an unchecked square, with the props passed on unchanged.
 */
import type { SvgProps } from 'react-native-svg';
import SquareUnchecked from '@/img/inputs/square_unchecked.svg';

export const SquareUncheckedRadioIcon = (props: SvgProps) => <SquareUnchecked {...props} />;
