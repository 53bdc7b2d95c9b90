import { useColorScheme } from 'react-native';
import { useAppSelector } from '@/store/hooks';

/** "light" or "dark": the person's choice, or else the device's setting, which may be missing. */
export function useSelectedTheme() {
  const colorScheme = useAppSelector(({ user }) => user.colorScheme);
  const deviceScheme = useColorScheme();

  if (colorScheme === 0) return deviceScheme;
  return colorScheme === 1 ? 'light' : 'dark';
}
