import { waitForConnection } from './waitForConnection.web';

type LoadBundle = (path: string) => Promise<void>;

const LOADER = '__loadBundleAsync';

/** Browsers load a screen's code when it first opens. Offline, the loading page stays until the code is there. */
export function keepLoadingScreens() {
  const globals = globalThis as unknown as Record<string, LoadBundle | undefined>;
  const load = globals[LOADER];
  if (!load) return;
  const keepLoading: LoadBundle = (path) => load(path).catch(() => waitForConnection().then(() => keepLoading(path)));
  globals[LOADER] = keepLoading;
}
