/*
 * Draws the icon at 24 or 32 points; a `width` or `height` among the props wins, being spread
 * last.
 */
import type { SvgProps } from 'react-native-svg';
import AddToTop from './add_to_top.svg';

const sizes = { small: { width: 24, height: 24 }, large: { width: 32, height: 32 } };

type AddToTopIconProps = SvgProps & { size?: keyof typeof sizes };

export const AddToTopIcon = ({ size = 'small', ...props }: AddToTopIconProps) => (
  <AddToTop {...sizes[size]} {...props} />
);
