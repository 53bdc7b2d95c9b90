/*
 * Shows an error page with an optional retry, under a theme provider of its own because the app
 * that normally gives one is replaced.
 */
import { ThemeProvider } from '@react-navigation/native';
import { useEffect } from 'react';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { useAppSelector } from '@/store/hooks';
import { DarkTheme, LightTheme } from '@/ui/theme/theme';

/** Replaces the whole app after an error outside the screens. */
export function FailedApp({ tryAgain }: { tryAgain?: () => void }) {
  const theme = useAppSelector(({ user }) => (user.theme === 2 ? DarkTheme : LightTheme));

  useEffect(() => {
    // The error can come before the first screen is drawn, with the launch screen still covering
    // everything.
    hideLaunchScreen();
  }, []);

  return (
    <ThemeProvider value={theme}>
      <FailedRequestElement tryAgain={tryAgain} />
    </ThemeProvider>
  );
}
