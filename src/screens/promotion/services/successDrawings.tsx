/*
 * Turns three success SVGs into components that take their two colours from the theme. The
 * wrapping happens once at module level, so each component keeps its identity between renders.
 */
import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import AddLabel from './add_label_success.svg';
import AddToHome from './add_to_home_success.svg';
import AddToTop from './add_to_top_success.svg';

/** Lines in the one colour, what they enclose in the other. */
const outlined = (Drawing: FC<SvgProps>) =>
  function OutlinedDrawing(props: SvgProps) {
    // The props are spread after these colours, so a caller's `color` or `fill` wins.
    const { dark } = useAppTheme();
    return <Drawing color={dark ? '#FFFFFF' : '#0E0F21'} fill={dark ? '#1C1D21' : '#FFFFFF'} {...props} />;
  };

export const AddToTopSuccess = outlined(AddToTop);
export const AddToHomeSuccess = outlined(AddToHome);
export const AddLabelSuccess = outlined(AddLabel);
