import type { SvgProps } from 'react-native-svg';
import RowChevron from '@/img/row_chevron.svg';

/** The pale chevron at the end of a row, the same in both themes. */
export const RightArrowIcon = (props: SvgProps) => <RowChevron {...props} />;
