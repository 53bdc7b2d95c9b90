/**
 * Kits of the phone that a browser lacks. Whoever drives the app in a browser may put its own in their place,
 * as `window.kelvoKits`, before the app loads.
 */
export type BrowserKits = {
  /** Remote settings by key. */
  remoteSettings?: Record<string, string>;
  push?: { requestToken?: () => Promise<string | undefined> };
};

export const browserKits = (): BrowserKits => (globalThis as { kelvoKits?: BrowserKits }).kelvoKits ?? {};
