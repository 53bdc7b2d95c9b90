type LoadBundle = (path: string) => Promise<void>;

const LOADER = '__loadBundleAsync';
const PAUSE = 3000;

const waitForLine = () =>
  new Promise<void>((resolve) => {
    const goOn = () => {
      clearTimeout(timer);
      window.removeEventListener('online', goOn);
      resolve();
    };
    const timer = setTimeout(goOn, PAUSE);
    window.addEventListener('online', goOn);
  });

/** Here screens are loaded when first opened. Without a line the loading page stays until there is one again. */
export function keepLoadingScreens() {
  const globals = globalThis as unknown as Record<string, LoadBundle | undefined>;
  const load = globals[LOADER];
  if (!load) return;
  const keepLoading: LoadBundle = (path) => load(path).catch(() => waitForLine().then(() => keepLoading(path)));
  globals[LOADER] = keepLoading;
}
