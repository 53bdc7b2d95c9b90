// Measures how fast the app is, in part compared with the minimal app in `bench/baseline`: `npm run bench`.
import { join } from 'node:path';
import { browserBuild, exportApp, giveUp, installPackages, provideChromium, root, start, tool } from './tools.mjs';

const ROUNDS = 15;
const sites = { app: join(root, 'dist-bench/app'), baseline: join(root, 'dist-bench/baseline') };

installPackages();
const executablePath = provideChromium();

/** Both are built before anything is measured, since a build would disturb that. */
for (const [name, cwd] of [
  ['app', root],
  ['baseline', join(root, 'bench/baseline')],
]) {
  const build = start(tool('expo'), exportApp(['web'], sites[name]), { cwd, env: browserBuild });
  const code = await new Promise((resolve) => build.on('close', resolve));
  if (code !== 0) giveUp(`The browser build of the ${name} failed; see above.`);
}

const { tsImport } = await import('tsx/esm/api');
const { startMarketplace } = await tsImport('../marketplace/server.ts', import.meta.url);
const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
const app = await startMarketplace({ siteDir: sites.app });
const baseline = await startMarketplace({ siteDir: sites.baseline });

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Runs `work` in a phone-sized browser where the app was used before, but with an empty cache. */
async function withPage(work) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const user = { language: 'en', colorScheme: 1, theme: 1, nufComplete: 1 };
  await context.addInitScript((state) => localStorage.setItem('root7/user', state), JSON.stringify(user));
  try {
    return await work(await context.newPage());
  } finally {
    await context.close();
  }
}

/** Returns a function for the main thread's work so far, in ms. Other programs hardly affect it. */
async function watchWork(page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000;
  };
}

/** Opens the page and waits until its tab can be pressed. Returns the time and the main thread's work, in ms. */
const startOnce = ({ url }) =>
  withPage(async (page) => {
    const getWork = await watchWork(page);
    await page.goto(url, { waitUntil: 'commit' });
    const isReached = () => {
      const tab = document.querySelector('[role="tab"][aria-selected="true"]');
      const { x, y, width, height } = tab?.getBoundingClientRect() ?? {};
      return tab?.contains(document.elementFromPoint(x + width / 2, y + height / 2)) && performance.now();
    };
    const time = await (await page.waitForFunction(isReached, undefined, { polling: 'raf' })).jsonValue();
    return { time, work: await getWork() };
  });

/** The limit for the work is tight. The time varies by a third and more: its limit only catches needless waiting. */
async function measureStart() {
  const starts = { app: [], baseline: [] };
  for (let round = 0; round < ROUNDS; round++) {
    starts.baseline.push(await startOnce(baseline));
    starts.app.push(await startOnce(app));
  }
  const middle = (all, what) => median(all.map((one) => one[what]));
  const [time, work] = ['time', 'work'].map((what) => {
    const [own, least] = [middle(starts.app, what), middle(starts.baseline, what)];
    return { own: Math.round(own), least: Math.round(least), ratio: own / least };
  });
  return {
    name: 'Start to first tab',
    result:
      `${time.own} ms with ${work.own} ms of work, a bare list ${time.least} ms with ${work.least} ms: ` +
      `${time.ratio.toFixed(2)} times the time, ${work.ratio.toFixed(2)} times the work`,
    limit: 'at most 2.5 times and 1.9 times',
    isKept: time.ratio <= 2.5 && work.ratio <= 1.9,
  };
}

/** Opens the home page and returns the ads on it. */
async function openFeed(page) {
  await page.goto(app.url);
  const ads = page.getByRole('button', { name: /֏/ });
  await ads.first().waitFor();
  return ads.all();
}

/** Presses an ad, and counts the frames until its title and photo show on the ad's page. */
const framesToOpen = (ad) =>
  ad.evaluate(async (card) => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    const texts = card.innerText.split('\n');
    const isBelowBar = (element) => element.checkVisibility() && element.getBoundingClientRect().y > 100;
    const isOpen = () =>
      [...document.querySelectorAll('h1, h2, [role="heading"]')].some(
        (title) => isBelowBar(title) && texts.includes(title.innerText),
      ) && [...document.images].some(({ complete, width }) => complete && width === innerWidth);

    card.click();
    let frames = 0;
    do {
      await nextFrame();
      frames++;
    } while (!isOpen() && frames < 100);
    return frames;
  });

const measureOpening = () =>
  withPage(async (page) => {
    const ads = await openFeed(page);
    // The reply with the ad's data comes late, so the page has to open with the data of the card.
    app.plan({ method: 'Item/getInfo', delay: 2000 });
    const frames = [];
    for (const ad of ads) {
      frames.push(await framesToOpen(ad));
      await page.keyboard.press('Escape');
      await page.waitForTimeout(1000);
    }
    app.reset();
    return {
      name: 'Press on an ad to its title and photo',
      result: `${median(frames)} frames`,
      limit: 'at most 2: that of the press and the next',
      isKept: median(frames) <= 2,
    };
  });

const measureMemory = () =>
  withPage(async (page) => {
    const ads = await openFeed(page);
    const devTools = await page.context().newCDPSession(page);
    const message = page.getByRole('button', { name: 'Message' }).filter({ visible: true });

    const openAds = async (count) => {
      for (let i = 0; i < count; i++) {
        await ads[i % ads.length].click();
        await message.waitFor();
        await page.keyboard.press('Escape');
        await message.waitFor({ state: 'detached' });
      }
      await devTools.send('HeapProfiler.collectGarbage');
      const { usedSize } = await devTools.send('Runtime.getHeapUsage');
      return usedSize / 1e6;
    };

    // The first ads load code and replies that stay in memory.
    const before = await openAds(20);
    const after = await openAds(50);
    return {
      name: 'Memory after fifty ads opened and closed',
      result: `${after.toFixed(1)} MB, before ${before.toFixed(1)} MB`,
      limit: 'at most a tenth more',
      isKept: after <= before * 1.1,
    };
  });

const RESULTS = 1000;
const PAGE_SIZE = 20;

/** Gives a category as many ads as people ever scroll through, and opens it. */
async function openLongResults(page, categoryId) {
  const { ads } = app.state();
  const models = [...ads.values()].filter(({ photos, status }) => photos.length > 1 && !status);
  for (let i = 0; i < RESULTS; i++) {
    const id = 100_000 + i;
    ads.set(id, { ...models[i % models.length], id, categoryId });
  }
  await page.goto(`${app.url}/category/${categoryId}`);
  await page.getByRole('heading', { name: /^regular ads$/i }).waitFor();
}

/** Scrolls through a long list, and counts the frames in which the screen stood still, by a performance trace. */
const measureScrolling = (view, categoryId) => () =>
  withPage(async (page) => {
    await openLongResults(page, categoryId);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const pagesAsked = () => Math.max(...app.requests().map(({ query }) => Number(query.pg) || 0));
    const down = { x: 195, y: 500, yDistance: -10_000, speed: 3000, gestureSourceType: 'mouse' };
    let [frames, dropped] = [0, 0];
    for (let i = 0; i < 40 && pagesAsked() < RESULTS / PAGE_SIZE; i++) {
      await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] });
      await devTools.send('Input.synthesizeScrollGesture', down);
      const { traceEvents } = JSON.parse(await browser.stopTracing());
      frames += traceEvents.filter(({ name }) => name === 'BeginFrame').length;
      dropped += traceEvents.filter(({ name, args }) => name === 'DroppedFrame' && !args.hasPartialUpdate).length;
    }
    const seen = pagesAsked() * PAGE_SIZE;
    app.reset();
    return {
      name: `Scrolling through ${seen} results in the ${view}, processor slowed four times`,
      result: `${dropped} of ${frames} frames dropped`,
      limit: `${RESULTS} results, at most 1 frame in 100`,
      isKept: seen >= RESULTS && dropped <= frames / 100,
    };
  });

/** Presses the button that leaves the map, and waits for the first ad of the gallery, for ten seconds at most. */
const switchToGallery = (button) =>
  button.evaluate(async (element) => {
    const isDrawn = () =>
      [...document.querySelectorAll('[role="button"], button')].some(
        (card) => /^[\d,]+\s֏\n/.test(card.innerText) && card.checkVisibility(),
      );
    performance.clearResourceTimings();
    element.click();
    const end = performance.now() + 10_000;
    do {
      if (performance.now() > end) throw new Error('No ad came after the map.');
      await new Promise(requestAnimationFrame);
    } while (!isDrawn());
    const drawn = performance.now();
    const replies = performance.getEntriesByType('resource').filter(({ name }) => name.includes('getSectionItems'));
    return { requests: replies.length, time: drawn - replies[0].responseEnd };
  });

/**
 * Scrolls a list up and down. Returns the main thread's work per frame in which the element moved: more for a header
 * that often stands still.
 */
const workToMove = (url, find) =>
  withPage(async (page) => {
    await page.goto(url);
    const element = await find(page).elementHandle();
    // By then the ads and the opening hours are drawn.
    await page.waitForTimeout(2000);
    const devTools = await page.context().newCDPSession(page);
    const getWork = await watchWork(page);
    const before = await getWork();
    const drag = { x: 195, y: 700, speed: 500, preventFling: true, gestureSourceType: 'mouse' };
    let moves = 0;
    for (let i = 0; i < 10; i++) {
      await element.evaluate((inner) => {
        const around = [];
        for (let box = inner; box; box = box.parentElement) around.push(box);
        const moving = around.filter((box) => box.style.transform || box.scrollHeight > box.clientHeight);
        const watch = async () => {
          const places = [];
          for (const end = performance.now() + 1000; performance.now() < end;) {
            await new Promise(requestAnimationFrame);
            places.push(moving.map(({ style, scrollTop }) => style.transform + scrollTop).join());
          }
          return places.filter((place, frame) => frame && place !== places[frame - 1]).length;
        };
        window.moves = watch();
      });
      await devTools.send('Input.synthesizeScrollGesture', { ...drag, yDistance: i % 2 ? 420 : -420 });
      moves += await page.evaluate(() => window.moves);
    }
    return ((await getWork()) - before) / moves;
  });

async function measureHeader() {
  const least = await workToMove(baseline.url, (page) => page.getByText('Row 3', { exact: true }));
  const own = await workToMove(`${app.url}/u/ararat-auto`, (page) =>
    page.getByRole('heading', { name: 'Ararat Auto' }),
  );
  return {
    name: 'A business’s header under a finger',
    result: `${own.toFixed(1)} ms of work for each move, a bare list ${least.toFixed(1)} ms: ${(own / least).toFixed(1)} times`,
    limit: 'at most 3.5 times',
    isKept: own / least <= 3.5,
  };
}

const measureSwitch = () =>
  withPage(async (page) => {
    await page.goto(`${app.url}/category/21`);
    const switches = [];
    for (let round = 0; round < 5; round++) {
      await page.getByRole('button', { name: 'Map', exact: true }).click();
      // The map loads its ads when it has stopped moving.
      await page.waitForTimeout(3000);
      switches.push(await switchToGallery(page.getByRole('button', { name: 'List', exact: true })));
    }
    const time = median(switches.map((one) => one.time));
    const requests = Math.max(...switches.map((one) => one.requests));
    return {
      name: 'Reply to a switch of view until it is drawn',
      result: `${Math.round(time)} ms, ${requests} request(s)`,
      limit: 'at most 100 ms and 1 request',
      isKept: time <= 100 && requests === 1,
    };
  });

const measurements = [
  measureStart,
  measureOpening,
  measureMemory,
  measureScrolling('gallery', 12),
  measureScrolling('list', 61),
  measureHeader,
  measureSwitch,
];

for (const measure of measurements) {
  const { name, result, limit, isKept } = await measure();
  console.log(`${isKept ? '✓' : '✗'} ${name}: ${result} (${limit})`);
  if (!isKept) process.exitCode = 1;
}

await browser.close();
await Promise.all([app.close(), baseline.close()]);
