/*
 * Checks the app in forced colours, without some newer web features, and with scripts that are
 * unreadable, blocked, switched off or slow. Init scripts, routes and the fake clock are set up
 * before the page loads, because they don't reach back to what has already run. Tests of a running
 * app open it through shared helpers, while those about starting go to the address directly.
 */
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { drag, openBusiness } from './ways';

// Differences between browsers, and browsers that can't start the app.
test.use({ viewport: { width: 1280, height: 900 }, hasTouch: false });

test('scroll bars take no space: two ads fit side by side', async ({ page }) => {
  await openApp(page, { path: '/category/12' });
  const photos = words(page, /^1\/\d$/);
  // The window is 1280 pixels wide, so a second ad that starts beyond 640 lies in the right half,
  // next to the first. If scroll bars took room, it could wrap below.
  await expect.poll(async () => (await photos.nth(1).boundingBox())?.x).toBeGreaterThan(640);
});

test('in a high-contrast theme, buttons and chosen options have outlines, and nothing moves', async ({ page }) => {
  await openApp(page, { path: '/saved-items', signedInAs: 'private' });
  const outline = (name: string) =>
    button(page, name).evaluate((element) => {
      const { outlineStyle, outlineWidth } = getComputedStyle(element);
      return `${outlineStyle} ${outlineWidth}`;
    });
  // The place is measured before the theme changes, so that the comparison below shows whether the
  // outlines shift the layout.
  const place = await button(page, 'Searches').boundingBox();
  await page.emulateMedia({ forcedColors: 'active' });
  expect([await outline('Ads'), await outline('Users')]).toEqual(['solid 3px', 'solid 1px']);
  expect(await button(page, 'Searches').boundingBox()).toEqual(place);
});

test.describe('in a Safari without "scrollend" and "field-sizing"', () => {
  test.beforeEach(({ page }) =>
    page.addInitScript(() => {
      Reflect.deleteProperty(window, 'onscrollend');
      // Registered before the page's own scripts and in the capture phase, this hides the
      // browser's events from them. Events that scripts dispatch themselves have isTrusted false
      // and still get through.
      addEventListener('scrollend', (event) => event.isTrusted && event.stopImmediatePropagation(), true);
      CSS.supports = () => false;
      const style = document.createElement('style');
      style.textContent = 'textarea { field-sizing: fixed !important }';
      // An init script can run before there is a head to append to.
      addEventListener('DOMContentLoaded', () => document.head.append(style));
    }),
  );

  test('each drag moves on to the next photo', async ({ page }) => {
    await openApp(page);
    const count = words(page, /^\d\/3$/).first();
    for (const reached of ['2/3', '3/3']) {
      await drag(page, count, -60);
      await expect(count).toHaveText(reached);
    }
  });

  test('a business’s header doesn’t stay half shrunk', async ({ page }) => {
    await openBusiness(page);
    await page.mouse.move(640, 700);
    await page.mouse.wheel(0, 100);
    await expect.poll(async () => (await words(page, 'Newest').boundingBox())?.y).toBeLessThan(250);
  });

  test('the message field grows with its text, and shrinks after sending', async ({ page }) => {
    await openApp(page, { path: '/messages', signedInAs: 'private', stored: { user: { tutorial: { listSwipe: 1 } } } });
    await words(page, 'Aram Petrosyan').first().click();
    const field = page.getByPlaceholder('Type your message...').filter({ visible: true });
    const height = async () => (await field.boundingBox())?.height;
    await expect(field).toBeVisible();
    const low = await height();
    await field.fill('One\nTwo\nThree\nFour');
    await expect.poll(height).toBeGreaterThan(Number(low) + 30);
    await button(page, 'Send').click();
    await expect.poll(height).toBe(low);
  });
});

test.describe('a browser that can’t start the app says so', () => {
  const scripts = /\.js$/;
  const sentence = 'Kelvo doesn’t start here.';

  test('when it is too old for the scripts', async ({ page, uncaughtErrors }) => {
    await page.route(scripts, (route) =>
      route.fulfill({ contentType: 'text/javascript', body: 'a syntax of tomorrow' }),
    );
    await page.goto('/');
    await expect(words(page, sentence)).toBeVisible();
    // The unreadable scripts are bound to raise syntax errors, so those collected by the fixture
    // are dropped here.
    uncaughtErrors.length = 0;
  });

  test('when the scripts are blocked', async ({ page }) => {
    await page.route(scripts, (route) => route.abort('blockedbyclient'));
    await page.goto('/');
    await expect(words(page, sentence)).toBeVisible();
  });

  test.describe('when JavaScript is off', () => {
    test.use({ javaScriptEnabled: false });

    test('at once', async ({ page }) => {
      await page.goto('/');
      await expect(words(page, sentence)).toBeVisible();
    });
  });

  test('but not while the scripts are still loading', async ({ page }) => {
    const gate = createGate();
    await page.clock.install();
    await page.route(scripts, (route) => gate.opened.then(() => route.continue()));
    // The load event would wait for the held scripts, so the test goes on as soon as the
    // navigation is committed.
    await page.goto('/', { waitUntil: 'commit' });
    await page.locator('#root').waitFor({ state: 'attached' });
    // Ten minutes pass on the fake clock while the scripts are held.
    await page.clock.runFor(600_000);
    await expect(words(page, sentence)).toBeHidden();
    gate.open();
    await expect(words(page, 'English')).toBeVisible();
    // Hidden isn't enough once the app runs: the sentence must be gone from the document.
    await expect(page.getByText(sentence)).not.toBeAttached();
  });
});
