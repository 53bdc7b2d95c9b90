/*
 * Draws the map icon in the theme's text color unless overridden.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Map from '../icons/map.svg';

export const MapIcon = (props: SvgProps) => <Map color={useAppTheme().colors.text100} {...props} />;
