/*
 * Draws the checkmark and passes all props on to it.
 */
import type { SvgProps } from 'react-native-svg';
import Checkmark from './icons/checkmark.svg';

export const CheckmarkIcon = (props: SvgProps) => <Checkmark {...props} />;
