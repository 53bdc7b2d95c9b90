import type { Navigation } from './openRoute';

/** A screen's own navigation. */
export type ScreenNavigation = Navigation & {
  addListener: (event: 'focus', callback: () => void) => () => void;
};

/**
 * Runs what follows a request on its screen, such as thanks, the next step, or going back. If a link or notification has
 * covered the screen meanwhile, it runs when people are back; if they have closed the screen, never.
 */
export function whenInFront(navigation: Pick<ScreenNavigation, 'isFocused' | 'addListener'>, run: () => void) {
  if (navigation.isFocused()) return run();
  const stopListening = navigation.addListener('focus', () => {
    stopListening();
    run();
  });
}
