import type { SvgProps } from 'react-native-svg';
import Checkmark from './hint_checkmark.svg';

/** The check mark of a confirming toast. */
export const HintCheckmark = ({ color = '#FFFFFF', ...props }: SvgProps) => <Checkmark color={color} {...props} />;
