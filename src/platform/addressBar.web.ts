import type { NavigationContainerRef, NavigationState, ParamListBase } from '@react-navigation/native';
import { pressBack } from './backButton.web';

/**
 * The browser's Back only moves through its history, so the app keeps one extra entry above the one it was opened with.
 * Back leaves the extra entry; the app returns to it (`history.forward`) and goes back one screen itself.
 */
const isAbove = () => !!(history.state as { isAbove?: true } | null)?.isAbove;

/** Adds that entry at the first click or key press: Back skips entries added before. Escape doesn't count. */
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
      // Leaves the app by going back beyond both of its history entries. Without an earlier page, the browser stays.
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
