import { useTheme } from '@react-navigation/native';
import type { Theme } from './theme';

/** The theme in force: the one that the navigation container was given. */
export const useAppTheme = () => useTheme() as Theme;
