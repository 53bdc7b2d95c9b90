import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Chromium without a window does the same with half the work. */
export const headlessShell = 'chromium-headless-shell';
const browserNames = [headlessShell, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macBrowsers = ['Chromium', 'Google Chrome'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

/** The path of a Chromium on this machine, if it has one. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...browserNames.flatMap((name) => folders.map((folder) => join(folder, name))), ...macBrowsers].find(
    existsSync,
  );
}
