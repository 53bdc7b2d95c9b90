/*
 * Draws the sorting icon, white in the dark theme, unless given a `color`.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import SortBy from './sort_by.svg';

export const SortByIcon = (props: SvgProps) => <SortBy color={useAppTheme().dark ? '#fff' : '#141B34'} {...props} />;
