/*
 * Draws a close icon, white in the dark theme, unless given a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import Close from '@/img/close.svg';
import { useAppTheme } from '../theme/useAppTheme';

export function CloseButtonIcon(props: SvgProps) {
  const { dark } = useAppTheme();
  return <Close color={dark ? 'white' : '#0E0F21'} {...props} />;
}
