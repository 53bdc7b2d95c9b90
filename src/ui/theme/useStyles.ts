import type { Theme } from './theme';
import { useAppTheme } from './useAppTheme';

const made = new WeakMap<object, WeakMap<Theme, unknown>>();

/**
 * The styles that `makeStyles` returns for the current theme. They are made once for each theme and shared by all
 * components, so define `makeStyles` outside the component.
 */
export function useStyles<Styles>(makeStyles: (theme: Theme) => Styles): Styles {
  const theme = useAppTheme();
  let byTheme = made.get(makeStyles);
  if (!byTheme) made.set(makeStyles, (byTheme = new WeakMap()));
  let styles = byTheme.get(theme) as Styles | undefined;
  if (!styles) byTheme.set(theme, (styles = makeStyles(theme)));
  return styles;
}
