/*
 * Covers what differs in a desktop browser: keyboard and mouse, the Back button, several tabs, the
 * clipboard and a resized window. Most tests walk through a few pages and then use `goBack`,
 * checking that one step closes just the topmost layer or leads to the page before. The tests with
 * sign-in use `signOut`, which expects the account's menu to be open.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { chooseCategory, openBusiness, signIn } from './ways';

// Holds for all tests in this file, whose pages therefore open without touch and in a wide window.
test.use({ hasTouch: false, viewport: { width: 1280, height: 800 } });

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test('an ad can be posted with keyboard and mouse, and Back doesn’t return to its form', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await tab(page, 'Post an Ad').click();
  await chooseCategory(page, 'Pets');
  await page.getByRole('textbox', { name: 'Title', exact: true }).click();
  await page.keyboard.type('Grey parrot');
  // Opens the choice of location, picks the region and then its city, and goes on to the step with
  // Post. The order matters, as each choice brings up the next.
  for (const name of ['Location', 'Shirak', 'Gyumri', 'Next']) await words(page, name).last().click();
  await button(page, 'Post').click();
  await expect(words(page, 'Your ad has been posted')).toBeVisible();

  for (let i = 0; i < 2; i += 1) {
    await page.goBack();
    // The page already shows the expected text, so the check would pass at once. The pause lets a
    // wrong step back take effect first.
    await page.waitForTimeout(500);
    await expect(words(page, 'Your ad has been posted')).toBeVisible();
  }
  // Going back twice mustn't have posted the ad again.
  expect([...market.state().ads.values()].filter(({ title }) => title.includes('Grey parrot'))).toHaveLength(1);
});

test('Back closes an open photo or sheet, and leaves the page beneath open', async ({ page }) => {
  await openApp(page);
  await words(page, 'Tavra City, 2009').click();
  // Fits the photo counter, such as "1 / 5", whatever the number of photos.
  await button(page, /^1 \/ /).click();
  await expect(button(page, 'Close')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Close')).toHaveCount(0);

  await button(page, 'Call').click();
  await expect(button(page, 'Cancel')).toBeInViewport();
  await page.goBack();
  await expect(button(page, 'Cancel')).toHaveCount(0);
  await expect(button(page, 'Message')).toBeVisible();

  // Photo and sheet each used up one step, so this third one leaves the ad itself.
  await page.goBack();
  await expect(button(page, 'Message')).toHaveCount(0);
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
});

async function signOut(page: Page) {
  for (const name of ['Settings', 'Login and security', 'Log Out']) await button(page, name).last().click();
  // Cancel belongs to the question that follows the first Log Out. Waiting for it ensures that the
  // last Log Out is the one that confirms.
  await button(page, 'Cancel').waitFor();
  await button(page, 'Log Out').last().click();
}

test('Back goes one step at a time, even after signing in and out, and finally leaves the app', async ({ page }) => {
  // Puts a page outside the app into the history, so that the final Back has somewhere to go.
  await page.goto('/photos/car/1.svg');
  await openApp(page);
  await tab(page, 'Profile').click();
  await signIn(page, 'ani@kelvo.example', 'ani-local');
  await button(page, 'Received reviews').click();
  await expect(button(page, 'Received reviews')).toHaveCount(0);
  await page.goBack();
  await expect(button(page, 'Received reviews')).toBeVisible();

  await signOut(page);
  await expect(button(page, 'Login')).toBeVisible();
  await page.reload();
  await expect(tab(page, 'Profile')).toHaveAttribute('aria-selected', 'true');
  // A single step leads from the profile to the homepage, so signing in, the reviews and signing
  // out have left no extra steps behind.
  await page.goBack();
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(page).toHaveURL(/svg$/);
});

test('signing in or out applies to all browser tabs; other changes don’t reload them', async ({ page, context }) => {
  await openApp(page, { signedInAs: 'private', path: '/account' });
  // Pages of one context share their storage, so this tab is signed in without doing so itself.
  const second = await context.newPage();
  await second.goto('/account');
  await expect(button(second, /^Ani Sargsyan/)).toBeVisible();

  await signOut(page);
  await expect(button(second, 'Login')).toBeVisible();
  await signIn(page, 'aram@kelvo.example', 'aram-local');
  await expect(button(second, /^Aram /)).toBeVisible();

  // Changes stored by the second tab must not reload the first.
  let loads = 0;
  // Counts only from here, as signing in and out may well reload the tab.
  page.on('load', () => (loads += 1));
  await button(second, 'Settings').click();
  await button(second, /^Color mode/).click();
  await second.getByRole('radio', { name: 'Dark' }).click();
  await expect.poll(() => second.evaluate(() => localStorage.getItem('root7/user'))).toContain('"theme":2');
  // A reload would come with a delay, so the count is read only after a pause.
  await page.waitForTimeout(1000);
  expect(loads).toBe(0);
  // The first tab must still find the account in the storage after the second one wrote to it.
  await page.reload();
  await expect(button(page, /^Aram /)).toBeVisible();
});

test('an ad’s link is copied if the browser has no share menu', async ({ page, context }) => {
  // Reading the clipboard in the check below needs this permission too.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openApp(page, { path: '/item/1005' });
  await button(page, 'Share').click();
  await expect(words(page, 'Link copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^https:.*\/item\/1005$/);
});

test('a sheet stays visible when the window gets lower, and Back still closes it', async ({ page }) => {
  await openBusiness(page);
  await words(page, /^(Today|Closed)/).click();
  const title = page.getByRole('heading', { name: /^Business Hours/ });
  // Waits until the sheet is open.
  await title.click({ trial: true });
  await page.setViewportSize({ width: 1280, height: 350 });
  // In a window of 350 instead of 800 pixels, the title has to end up near the top edge. It is
  // polled because the sheet may still be moving.
  await expect.poll(async () => (await title.boundingBox())?.y).toBeLessThan(50);
  await page.goBack();
  await expect(title).toHaveCount(0);
  // Back closed only the sheet; the page of the business is still there.
  await expect(button(page, 'Show more').first()).toBeAttached();
});
