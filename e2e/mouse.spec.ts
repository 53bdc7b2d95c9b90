/*
 * Drags rows and photos with a mouse, and checks both halves of the rule: a drag moves what can be
 * moved without pressing it, and a plain click still works.
 */
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { drag, openOwnAds } from './ways';

// A computer: a wide window, and a mouse that can't scroll sideways.
test.use({ viewport: { width: 1280, height: 900 }, hasTouch: false });

test('dragging with the mouse moves rows and photos, and presses nothing', async ({ page }) => {
  await openApp(page);
  const story = words(page, 'Buying a home');
  const { x: start = 0 } = (await story.boundingBox()) ?? {};
  await drag(page, story, -80);
  // The row follows the mouse pixel by pixel, hence exactly 80 less.
  await expect.poll(async () => (await story.boundingBox())?.x).toBe(start - 80);

  // The counter on the first card with several photos.
  const count = words(page, /^\d\/3$/).first();
  await expect(count).toHaveText('1/3');
  await drag(page, count, -100);
  await expect(count).toHaveText('2/3');
  await expect(button(page, 'Message')).toHaveCount(0);

  // The same element without a drag: now the ad opens. `force` skips the check whether something
  // covers the counter.
  await count.click({ force: true });
  await expect(button(page, 'Message').first()).toBeVisible();
});

test('dragging the photos of an own ad doesn’t open it', async ({ page }) => {
  await openOwnAds(page);
  const photo = page.locator('img').filter({ visible: true }).first();
  // Noted before the drag, which moves the photo away from this place.
  const { x = 0, y = 0 } = (await photo.boundingBox()) ?? {};
  await drag(page, photo, -150);
  await page.waitForTimeout(500);
  await expect(words(page, 'My Ads').first()).toBeVisible();
  // At the same place, where another photo may be now.
  await page.mouse.click(x + 50, y + 50);
  await expect(words(page, 'My Ads')).toHaveCount(0);
});

test('what can’t be dragged is clicked, even if the mouse moves', async ({ page }) => {
  await openApp(page, { path: '/account' });
  // A move of 20 pixels on a button still counts as a click.
  await drag(page, button(page, 'Login'), 20);
  await expect(button(page, 'Login with email or phone')).toBeInViewport();
});
