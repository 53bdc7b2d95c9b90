import { useTheme } from '@react-navigation/native';
import type { Theme } from './theme';

/** The current theme, as given to the navigation container. */
export const useAppTheme = () => useTheme() as Theme;
