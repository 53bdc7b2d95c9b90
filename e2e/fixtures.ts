import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { test as base, type Page, type Request } from '@playwright/test';
import { type Marketplace, startMarketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import type { BrowserKits, KitEvents } from '../src/platform/browserKits';

export { expect } from '@playwright/test';

/** The ids of the accounts that tests are signed in with. */
const people = { private: 1, professional: 2, business: 3 };
type Person = keyof typeof people;
const tokenOf = (person: Person) => `session-of-${person}`;

type Fixtures = {
  /** The marketplace, reset for each test: `plan` changes its replies, `requests` returns what was sent. */
  market: Marketplace;
  /** Fails the test on an error that nothing in the app caught. */
  uncaughtErrors: Error[];
  /** A second person's browser, for tests with two people. */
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
  /** If false, the app starts with the choice of a language. */
  firstRunDone?: boolean;
  /** More stored state, by slice: `{ search: { searchHistory: ['bmw'] } }`. */
  stored?: Record<string, object>;
  /** Replaces phone features, such as remote settings or the push message that started the app. */
  kits?: BrowserKits;
};

/** Opens the app as it is after earlier use. A reload keeps what the app has stored since. */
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
  // Waits for the kit page: the home feed beneath it shows the same ads.
  if (path.startsWith('/kit')) await page.getByRole('tab', { name: 'Second' }).waitFor();
}

/** Sends the running app a link, a push message or a tap on one. */
export const sendToApp = <Name extends keyof KitEvents>(page: Page, name: Name, detail: KitEvents[Name]) =>
  page.evaluate(([type, sent]) => dispatchEvent(new CustomEvent(type, { detail: sent })), [name, detail] as const);

/** Call it before the request is sent. Resolves when the request has ended and the app has drawn the result. */
export async function answerTo(page: Page, method: string) {
  const predicate = (request: Request) => request.url().includes(`/api/${method}/`);
  await Promise.race([
    page.waitForEvent('requestfinished', { predicate }),
    page.waitForEvent('requestfailed', { predicate }),
  ]);
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));
}

/** Holds back the next request to a method until the returned function is called. */
export async function holdRequest(page: Page, method: string) {
  const gate = createGate();
  await page.route(`**/api/${method}/**`, (route) => gate.opened.then(() => route.continue()), { times: 1 });
  return gate.open;
}

/** Saves a screenshot in `dist-shots`. */
export const shot = (page: Page, name: string) =>
  page.screenshot({ path: join(process.env.SHOTS || 'dist-shots', `${name}.png`) });
