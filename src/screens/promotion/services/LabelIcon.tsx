/*
 * Draws the label SVG and hands all props on to it.
 */
import type { SvgProps } from 'react-native-svg';
import Label from './label.svg';

export const LabelIcon = (props: SvgProps) => <Label {...props} />;
