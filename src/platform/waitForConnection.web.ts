export const FIRST_PAUSE = 3000;

/** Waits before a retry: until the browser is online again (true), but at most for `pause` ms (false). */
export const waitForConnection = (pause = FIRST_PAUSE) =>
  new Promise<boolean>((resolve) => {
    const goOn = (event?: Event) => {
      clearTimeout(timer);
      window.removeEventListener('online', goOn);
      resolve(!!event);
    };
    const timer = setTimeout(goOn, pause);
    window.addEventListener('online', goOn);
  });
