import { processColor } from 'react-native';
import { DarkTheme, LightTheme, type Theme } from '@/ui/theme/theme';

/** The theme whose texts and icons can be read on a colour that the server chose. */
export function getThemeOn(background: string | undefined, otherwise: Theme) {
  const color = background && processColor(background);
  if (typeof color !== 'number') return otherwise;
  const [red, green, blue] = [16, 8, 0].map((shift) => (color >> shift) & 255);
  return 0.3 * red + 0.59 * green + 0.11 * blue > 150 ? LightTheme : DarkTheme;
}
