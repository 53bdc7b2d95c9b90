import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { setSystemLook } from '@/platform/systemLook';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { userSetTheme } from '@/store/userSlice';
import { useSelectedTheme } from '@/ui/theme/useSelectedTheme';

/**
 * In ms. Devices may change their theme for only a moment: an iPhone does so to take a picture of the app in both
 * themes for its app switcher.
 */
const SETTLING_TIME = 1000;

/** Sets the theme that the person has chosen; if that is the device's, follows the device. */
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
    // Right after people choose the device's theme, the phone reports which one that is.
    const isAnswer = performance.now() - chosenAt.current < SETTLING_TIME;
    const timer = setTimeout(() => apply(), isAnswer ? 0 : SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [theme]);
}
