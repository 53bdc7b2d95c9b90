/*
 * Draws the Idram logo in white or black by theme, unless the caller's props override it.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Idram from './idram.svg';

export const IdramLogoIcon = (props: SvgProps) => (
  <Idram width={81} height={23} color={useAppTheme().dark ? '#FFFFFF' : '#000000'} {...props} />
);
