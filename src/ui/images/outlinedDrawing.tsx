import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** A drawing for both themes: lines in `currentColor`, and shapes without a fill in the colour of the page. */
export function outlinedDrawing(Drawing: FC<SvgProps>) {
  function OutlinedDrawing(props: SvgProps) {
    const { dark } = useAppTheme();
    return <Drawing color={dark ? '#FFFFFF' : '#0E0F21'} fill={dark ? '#1C1D21' : '#FFFFFF'} {...props} />;
  }
  return OutlinedDrawing;
}
