import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** A drawing that has another version for the dark theme. */
export function themedDrawing(Light: FC<SvgProps>, Dark: FC<SvgProps>) {
  function ThemedDrawing(props: SvgProps) {
    return useAppTheme().dark ? <Dark {...props} /> : <Light {...props} />;
  }
  return ThemedDrawing;
}
