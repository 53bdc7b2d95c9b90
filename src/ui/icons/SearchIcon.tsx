/*
 * Draws a magnifier, grey unless the caller passes a `fill`.
 */
import type { SvgProps } from 'react-native-svg';
import Magnifier from './search.svg';

export const SearchIcon = (props: SvgProps) => <Magnifier fill="#9d9d9d" {...props} />;
