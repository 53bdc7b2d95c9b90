/*
 * Draws a check mark, with the props passed on unchanged.
 */
import type { SvgProps } from 'react-native-svg';
import Checkmark from './checkmark.svg';

export const CheckmarkIcon = (props: SvgProps) => <Checkmark {...props} />;
