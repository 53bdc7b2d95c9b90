import type { SvgProps } from 'react-native-svg';
import ChevronRight from '@/img/chevron_right.svg';

/** Paints nothing until it is given a `fill`. */
export const ChevronRightIcon = (props: SvgProps) => <ChevronRight {...props} />;
