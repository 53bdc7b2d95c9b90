import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/** The navigation of a screen. The app-wide `navigationRef` has no "focus" event. */
export type ScreenNavigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>;

/**
 * Runs what follows a request on its screen, such as thanks, the next step, or going back. If a link or notification has
 * covered the screen meanwhile, it runs when people are back; if they have closed the screen, never.
 */
export function whenInFront(navigation: ScreenNavigation, run: () => void) {
  if (navigation.isFocused()) return run();
  const stopListening = navigation.addListener('focus', () => {
    stopListening();
    run();
  });
}
