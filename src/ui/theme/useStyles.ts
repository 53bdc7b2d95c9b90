import type { Theme } from './theme';
import { useAppTheme } from './useAppTheme';

const made = new WeakMap<object, WeakMap<Theme, unknown>>();

/**
 * The styles that `makeStyles` gives for the theme in force, made once a theme for all who use them.
 * `makeStyles` has to stand outside the component.
 */
export function useStyles<Styles>(makeStyles: (theme: Theme) => Styles): Styles {
  const theme = useAppTheme();
  let byTheme = made.get(makeStyles);
  if (!byTheme) made.set(makeStyles, (byTheme = new WeakMap()));
  let styles = byTheme.get(theme) as Styles | undefined;
  if (!styles) byTheme.set(theme, (styles = makeStyles(theme)));
  return styles;
}
