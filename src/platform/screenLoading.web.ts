import { waitForLine } from './waitForLine.web';

type LoadBundle = (path: string) => Promise<void>;

const LOADER = '__loadBundleAsync';

/** Here screens are loaded when first opened. Without a line the loading page stays until there is one again. */
export function keepLoadingScreens() {
  const globals = globalThis as unknown as Record<string, LoadBundle | undefined>;
  const load = globals[LOADER];
  if (!load) return;
  const keepLoading: LoadBundle = (path) => load(path).catch(() => waitForLine().then(() => keepLoading(path)));
  globals[LOADER] = keepLoading;
}
