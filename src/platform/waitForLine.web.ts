const PAUSE = 3000;

/** For another try: until there is a line again, or for a moment if nobody can tell. */
export const waitForLine = () =>
  new Promise<void>((resolve) => {
    const goOn = () => {
      clearTimeout(timer);
      window.removeEventListener('online', goOn);
      resolve();
    };
    const timer = setTimeout(goOn, PAUSE);
    window.addEventListener('online', goOn);
  });
