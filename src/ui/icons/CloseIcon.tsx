/*
 * Draws a cross, white unless the caller passes a `fill`.
 */
import type { SvgProps } from 'react-native-svg';
import Cross from '@/img/cross.svg';

export const CloseIcon = (props: SvgProps) => <Cross fill="#FFF" {...props} />;
