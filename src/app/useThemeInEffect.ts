import { useLayoutEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { userSetTheme } from '@/store/userSlice';
import { useSelectedTheme } from '@/ui/theme/useSelectedTheme';

/** Keeps the theme in force in line with the person's choice and, where that follows the device, with the device. */
export function useThemeInEffect() {
  const dispatch = useAppDispatch();
  const theme = useSelectedTheme() === 'dark' ? 2 : 1;

  useLayoutEffect(() => {
    dispatch(userSetTheme(theme));
  }, [dispatch, theme]);
}
