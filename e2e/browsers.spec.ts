import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { drag, openBusiness } from './ways';

// Differences between browsers, and browsers that can't start the app.
test.use({ viewport: { width: 1280, height: 900 }, hasTouch: false });

test('no scroll bar takes room: two ads still stand side by side', async ({ page }) => {
  await openApp(page, { path: '/category/12' });
  const photos = words(page, /^1\/\d$/);
  await expect.poll(async () => (await photos.nth(1).boundingBox())?.x).toBeGreaterThan(640);
});

test('with a contrast theme, what is chosen and what is a button have outlines, and nothing moves', async ({
  page,
}) => {
  await openApp(page, { path: '/saved-items', signedInAs: 'private' });
  const outline = (name: string) =>
    button(page, name).evaluate((element) => {
      const { outlineStyle, outlineWidth } = getComputedStyle(element);
      return `${outlineStyle} ${outlineWidth}`;
    });
  const place = await button(page, 'Searches').boundingBox();
  await page.emulateMedia({ forcedColors: 'active' });
  expect([await outline('Ads'), await outline('Users')]).toEqual(['solid 3px', 'solid 1px']);
  expect(await button(page, 'Searches').boundingBox()).toEqual(place);
});

test.describe('a Safari that tells of no scroll’s end, and lets no field grow', () => {
  test.beforeEach(({ page }) =>
    page.addInitScript(() => {
      Reflect.deleteProperty(window, 'onscrollend');
      addEventListener('scrollend', (event) => event.isTrusted && event.stopImmediatePropagation(), true);
      CSS.supports = () => false;
      const style = document.createElement('style');
      style.textContent = 'textarea { field-sizing: fixed !important }';
      addEventListener('DOMContentLoaded', () => document.head.append(style));
    }),
  );

  test('photos come to rest each time they are dragged', async ({ page }) => {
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

  test('a message’s field grows with its text, and is low again once that is sent', async ({ page }) => {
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
    uncaughtErrors.length = 0;
  });

  test('when something blocks them', async ({ page }) => {
    await page.route(scripts, (route) => route.abort('blockedbyclient'));
    await page.goto('/');
    await expect(words(page, sentence)).toBeVisible();
  });

  test.describe('when it runs none', () => {
    test.use({ javaScriptEnabled: false });

    test('at once', async ({ page }) => {
      await page.goto('/');
      await expect(words(page, sentence)).toBeVisible();
    });
  });

  test('but not while they are still on their way', async ({ page }) => {
    const line = createGate();
    await page.clock.install();
    await page.route(scripts, (route) => line.opened.then(() => route.continue()));
    await page.goto('/', { waitUntil: 'commit' });
    await page.locator('#root').waitFor({ state: 'attached' });
    await page.clock.runFor(600_000);
    await expect(words(page, sentence)).toBeHidden();
    line.open();
    await expect(words(page, 'English')).toBeVisible();
    await expect(page.getByText(sentence)).not.toBeAttached();
  });
});
