import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** Keeps the status bar legible on a page that begins in another colour than the theme's, while it is in front. */
export function PageStatusBar({ dark }: { /** The colour that the signs stand on. */ dark: boolean }) {
  const isFocused = useIsFocused();
  return isFocused && <StatusBar barStyle={dark ? 'light-content' : 'dark-content'} />;
}
