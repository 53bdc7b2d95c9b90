import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { userSetTheme } from '@/store/userSlice';
import { useSelectedTheme } from '@/ui/theme/useSelectedTheme';

/** Devices change their look for a moment and back, such as an iPhone that takes pictures of apps in both. */
const SETTLING_TIME = 1000;

/** Keeps the theme in force in line with the person's choice and, where that follows the device, with the device. */
export function useThemeInEffect() {
  const dispatch = useAppDispatch();
  const choice = useAppSelector(({ user }) => user.colorScheme);
  const theme = useSelectedTheme() === 'dark' ? 2 : 1;
  const apply = useEffectEvent(() => dispatch(userSetTheme(theme)));

  useLayoutEffect(() => void apply(), [choice]);

  useEffect(() => {
    const timer = setTimeout(() => apply(), SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [theme]);
}
