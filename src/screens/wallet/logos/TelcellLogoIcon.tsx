/*
 * Draws the Telcell logo with the same defaults in both themes.
 */
import type { SvgProps } from 'react-native-svg';
import Telcell from './telcell.svg';

export const TelcellLogoIcon = (props: SvgProps) => <Telcell width={80.5} height={14.5} {...props} />;
