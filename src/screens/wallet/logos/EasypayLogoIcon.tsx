/*
 * Draws the EasyPay logo, white on the dark theme; props come last, so callers can override size
 * and colour.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import EasyPay from './easypay.svg';

export const EasypayLogoIcon = (props: SvgProps) => (
  <EasyPay width={80.5} height={16.5} color={useAppTheme().dark ? '#FFFFFF' : '#2A2E44'} {...props} />
);
