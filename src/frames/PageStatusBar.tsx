import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** For pages that don't begin in the theme's colour: signs that can be read on it, as long as the page is in front. */
export function PageStatusBar({ dark }: { /** The colour that the signs stand on. */ dark: boolean }) {
  const isFocused = useIsFocused();
  return isFocused && <StatusBar barStyle={dark ? 'light-content' : 'dark-content'} />;
}
