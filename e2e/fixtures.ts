import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { test as base, type Page, type Request } from '@playwright/test';
import { type Marketplace, startMarketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import type { BrowserKits, KitEvents } from '../src/platform/browserKits';

export { expect } from '@playwright/test';

/** The accounts that the marketplace has for signing in. */
const people = { private: 1, professional: 2, business: 3 };
type Person = keyof typeof people;
const tokenOf = (person: Person) => `session-of-${person}`;

type Fixtures = {
  /** The marketplace that the page talks to, fresh for each test: `plan` steers it, `requests` reads back. */
  market: Marketplace;
  /** Fails the test on an error that nothing in the app caught. */
  uncaughtErrors: Error[];
  /** A second person's phone, beside `page`: for what one of them sets and the other sees. */
  otherPage: Page;
};

export const test = base.extend<Fixtures, { marketplace: Marketplace }>({
  marketplace: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const siteDir = resolve(__dirname, '..', process.env.OUT || 'dist-web');
      if (!existsSync(join(siteDir, 'index.html')))
        throw new Error(`There is no browser build in ${siteDir}: "npm run web" makes one.`);
      const marketplace = await startMarketplace({ siteDir });
      await provide(marketplace);
      await marketplace.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ marketplace }, provide) => provide(marketplace.url),
  market: [
    async ({ marketplace }, provide) => {
      marketplace.reset();
      for (const [person, id] of Object.entries(people))
        marketplace.state().sessions.set(tokenOf(person as Person), id);
      await provide(marketplace);
    },
    { auto: true },
  ],
  uncaughtErrors: [
    async ({ context }, provide) => {
      const errors: Error[] = [];
      context.on('weberror', (event) => errors.push(event.error()));
      await provide(errors);
      if (errors.length) throw new AggregateError(errors, errors.map(({ stack }) => stack).join('\n\n'));
    },
    { auto: true },
  ],
  otherPage: async ({ browser, uncaughtErrors }, provide) => {
    const context = await browser.newContext();
    context.on('weberror', (event) => uncaughtErrors.push(event.error()));
    await provide(await context.newPage());
    await context.close();
  },
});

type Start = {
  path?: string;
  language?: 'am' | 'ru' | 'en';
  theme?: 'light' | 'dark';
  signedInAs?: Person;
  /** False shows the first run with its choice of a language. */
  firstRunDone?: boolean;
  /** More of what the app stored earlier, by slice: `{ search: { searchHistory: ['bmw'] } }`. */
  stored?: Record<string, object>;
  /** Stands in for the phone's kits: remote settings, the message that started the app. */
  kits?: BrowserKits;
};

/** Opens the app as somebody finds it who has used it before. A reload keeps what the app stored itself. */
export async function openApp(page: Page, start: Start = {}) {
  const { path = '/', language = 'en', theme = 'light', signedInAs, firstRunDone = true, stored = {}, kits } = start;
  const colorScheme = theme === 'dark' ? 2 : 1;
  const session = signedInAs && {
    userToken: tokenOf(signedInAs),
    auth: true,
    id: people[signedInAs],
    data: { id: people[signedInAs] },
  };
  const user = { language, colorScheme, theme: colorScheme, nufComplete: 1, ...session, ...stored.user };

  await page.addInitScript(
    (slices) => {
      if (sessionStorage.getItem('isStored')) return;
      sessionStorage.setItem('isStored', '1');
      for (const [name, slice] of Object.entries(slices)) localStorage.setItem(`root7/${name}`, JSON.stringify(slice));
    },
    firstRunDone ? { ...stored, user } : stored,
  );
  if (kits) await page.addInitScript((kelvoKits) => Object.assign(window, { kelvoKits }), kits);
  await page.goto(path);
  // It opens above the home feed, whose ads are the same.
  if (path.startsWith('/kit')) await page.getByRole('tab', { name: 'Second' }).waitFor();
}

/** What reaches a running app from outside: a link, a push message, the tap on one. */
export const sendToApp = <Name extends keyof KitEvents>(page: Page, name: Name, detail: KitEvents[Name]) =>
  page.evaluate(([type, sent]) => dispatchEvent(new CustomEvent(type, { detail: sent })), [name, detail] as const);

/** For before a request goes out: its answer, once the app has drawn what it makes of that. */
export async function answerTo(page: Page, method: string) {
  const predicate = (request: Request) => request.url().includes(`/api/${method}/`);
  await Promise.race([
    page.waitForEvent('requestfinished', { predicate }),
    page.waitForEvent('requestfailed', { predicate }),
  ]);
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));
}

/** On a slow line: what is sent next to a method reaches the marketplace once the function that this gives is called. */
export async function sendSlowly(page: Page, method: string) {
  const line = createGate();
  await page.route(`**/api/${method}/**`, (route) => line.opened.then(() => route.continue()), { times: 1 });
  return line.open;
}

/** A picture to look at, in `dist-shots`. */
export const shot = (page: Page, name: string) =>
  page.screenshot({ path: join(process.env.SHOTS || 'dist-shots', `${name}.png`) });
