export const FIRST_PAUSE = 3000;

/** For another try: until there is a line again, which it answers, or for a moment if nobody can tell. */
export const waitForLine = (pause = FIRST_PAUSE) =>
  new Promise<boolean>((resolve) => {
    const goOn = (event?: Event) => {
      clearTimeout(timer);
      window.removeEventListener('online', goOn);
      resolve(!!event);
    };
    const timer = setTimeout(goOn, pause);
    window.addEventListener('online', goOn);
  });
