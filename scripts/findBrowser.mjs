import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const browserNames = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const macBrowsers = ['Chromium', 'Google Chrome'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

/** The path of a Chromium on this machine, if it has one. */
export const findBrowser = () =>
  [
    ...(process.env.PATH ?? '').split(delimiter).flatMap((folder) => browserNames.map((name) => join(folder, name))),
    ...macBrowsers,
  ].find(existsSync);
