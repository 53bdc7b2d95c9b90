import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** Keeps the status bar legible on a page that begins in another colour than the theme's, while it is in front. */
export function PageStatusBar({ dark }: { /** Whether the page is dark behind the status bar. */ dark: boolean }) {
  const isFocused = useIsFocused();
  return isFocused && <StatusBar barStyle={dark ? 'light-content' : 'dark-content'} />;
}
