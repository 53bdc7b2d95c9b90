/*
 * Draws the logo in white on the dark theme and in a near-black otherwise; a `color` among the
 * props wins, since they are spread last.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Logo from './kelvo_logo.svg';

export const KelvoLogo = (props: SvgProps) => <Logo color={useAppTheme().dark ? '#fff' : '#0E0F21'} {...props} />;
