import { useColorScheme } from 'react-native';
import { useAppSelector } from '@/store/hooks';

/** "light" or "dark" as the user chose, or as the device says; nothing when the device doesn't know. */
export function useSelectedTheme() {
  const colorScheme = useAppSelector(({ user }) => user.colorScheme);
  const deviceScheme = useColorScheme();

  if (colorScheme === 0) return deviceScheme;
  return colorScheme === 1 ? 'light' : 'dark';
}
