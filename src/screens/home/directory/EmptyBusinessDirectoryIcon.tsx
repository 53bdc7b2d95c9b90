/*
 * Chooses the drawing for the theme; the dark one is shown at 200, the light one at 240.
 */
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Light from './empty_business_directory.svg';
import Dark from './empty_business_directory_dark.svg';

export const EmptyBusinessDirectoryIcon = () =>
  useAppTheme().dark ? <Dark width={200} height={200} /> : <Light width={240} height={240} />;
