/*
 * Draws the filter icon in the theme's text color; a passed `color` wins.
 */
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Filter from '../icons/filter.svg';

export const FilterIcon = (props: SvgProps) => <Filter color={useAppTheme().colors.text100} {...props} />;
