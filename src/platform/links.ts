/*
 * Hands over the link that started the app and those that arrive while it runs.
 */
import { Linking } from 'react-native';

/**
 * Resolves to null when no link started the app.
 */
export const getLaunchLink = () => Linking.getInitialURL();

/** Links that reach the running app. */
export function addLinkListener(listener: (link: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  // The caller has to run this to stop listening.
  return () => subscription.remove();
}
