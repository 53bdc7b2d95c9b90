import type { NavigationContainerRef, NavigationState, ParamListBase } from '@react-navigation/native';
import { pressBack } from './backButton.web';

/**
 * Back only moves through the history of the browser, so the app keeps one entry above the one that it was opened with:
 * who leaves it comes back to it, and meanwhile the app has gone back as a phone's button would have made it.
 */
const isAbove = () => !!(history.state as { isAbove?: true } | null)?.isAbove;

/** At the first press: browsers pass over an entry that was left without one, and Escape is none to them. */
function rise({ key }: Partial<KeyboardEvent>) {
  if (key !== 'Escape' && !isAbove()) history.pushState({ isAbove: true }, '');
}

function follow(container: NavigationContainerRef<ParamListBase>, getPath: (state: NavigationState) => string) {
  let isReturning = false;

  const show = () => {
    const state = container.getRootState();
    if (!state) return;
    const path = getPath(state);
    history.replaceState(history.state, '', path === location.pathname ? path + location.hash : path);
  };

  const move = () => {
    if (!isAbove()) {
      isReturning = true;
      history.forward();
    } else if (isReturning) {
      isReturning = false;
      if (pressBack()) return;
      if (container.canGoBack()) container.goBack();
      // Past both entries. Where nothing lies before them the browser stays.
      else history.go(-2);
    }
  };

  show();
  const stopShowing = container.addListener('state', show);
  addEventListener('popstate', move);
  addEventListener('click', rise, true);
  addEventListener('keydown', rise, true);
  return () => {
    stopShowing();
    removeEventListener('popstate', move);
    removeEventListener('click', rise, true);
    removeEventListener('keydown', rise, true);
  };
}

export const addressBar = { getPath: () => location.pathname, follow };
