import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { setSystemLook } from '@/platform/systemLook';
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
  const chosenAt = useRef(0);
  const apply = useEffectEvent(() => dispatch(userSetTheme(theme)));

  useLayoutEffect(() => {
    chosenAt.current = performance.now();
    setSystemLook(choice);
    apply();
  }, [choice]);

  useEffect(() => {
    // A phone that is to be followed again says only now how it looks.
    const isAnswer = performance.now() - chosenAt.current < SETTLING_TIME;
    const timer = setTimeout(() => apply(), isAnswer ? 0 : SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [theme]);
}
