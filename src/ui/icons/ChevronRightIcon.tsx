import type { SvgProps } from 'react-native-svg';
import ChevronRight from '@/img/chevron_right.svg';

/** Invisible without a `fill`. */
export const ChevronRightIcon = (props: SvgProps) => <ChevronRight {...props} />;
