/*
 * Draws an open eye, white in the dark theme, unless given a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import Eye from '@/img/inputs/eye.svg';
import { useAppTheme } from '../theme/useAppTheme';

export const EyeIcon = (props: SvgProps) => <Eye color={useAppTheme().dark ? 'white' : '#0E0F21'} {...props} />;
