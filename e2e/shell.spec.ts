/*
 * Drives the app in a real browser to check its frame: the tabs, links that lead into the app,
 * screens and fonts that load late, and the layout in a wide window. Each test opens the app
 * through `openApp`, which takes the path and the kind of account to start with, then acts through
 * tabs and buttons. Anything that watches or alters requests is set up before `openApp`, because
 * loading starts there.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { button } from './seen';
import { setClockBack } from './ways';

/**
 * A string name matches part of the accessible name, so "Messages" also finds the tab while it is
 * called "Messages, 150 unread".
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * Hidden screens stay out of the match, so a count of 0 means that the title isn't on view, even
 * if its screen is still mounted.
 */
const title = (page: Page, name: string) => page.getByText(name, { exact: true }).filter({ visible: true }).first();

test('signed out, four tabs ask for a login, each with its own text', async ({ page }) => {
  await openApp(page);
  for (const [name, prompt] of [
    ['Favorites', 'Log in to save Ads, users and searches to your favorites.'],
    ['Post an Ad', 'Log in to post your Ads.'],
    ['Messages', 'Log in to send messages to other users.'],
    ['Profile', 'Log in to use all the features.'],
  ]) {
    await tab(page, name).click();
    await expect(page.getByText(prompt)).toBeVisible();
    await expect(button(page, 'Login')).toHaveCount(1);
  }
  await button(page, 'Login').click();
  await expect(page.getByText('Sign in to Kelvo')).toBeVisible();
});

test('a link opens its tab, and its parameters open no other screen', async ({ page }) => {
  await openApp(page, { path: '/account?screen=SettingsScreen', signedInAs: 'private' });
  await expect(tab(page, 'Profile')).toHaveAttribute('aria-selected', 'true');
  await expect(title(page, 'Settings')).toHaveCount(0);
  // The pattern ends right after the path, so a query string left in the address would fail here.
  await expect(page).toHaveURL(/\/account$/);

  await tab(page, 'Homepage').click();
  await tab(page, 'Messages').click();
  await expect(page).toHaveURL(/\/messages$/);
  await page.goBack();
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
});

test('a tab keeps its screen, also after a double tap; pressed again, it returns to its first one', async ({
  page,
}) => {
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, /^Ads/).click();
  await expect(title(page, 'My Ads')).toBeVisible();
  await tab(page, 'Homepage').click();
  await tab(page, 'Profile').dblclick();
  // The title is already visible at this point, so without the pause the next check would pass
  // before a late reaction to the second click.
  await page.waitForTimeout(500);
  await expect(title(page, 'My Ads')).toBeVisible();
  await setClockBack(page);
  await tab(page, 'Profile').click();
  await expect(title(page, 'My Ads')).toHaveCount(0);
});

test('a link to a review opens the login first, with the tabs beneath', async ({ page }) => {
  await openApp(page, { path: '/write-review/7' });
  await expect(title(page, 'Login')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await page.keyboard.press('Escape');
  await expect(title(page, 'Login')).toHaveCount(0);
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
});

test('the code of screens is loaded before people open them', async ({ page }) => {
  const scripts: string[] = [];
  // Listening starts before the app opens; scripts that finish during the start would otherwise be
  // missed.
  page.on('requestfinished', (request) => scripts.push(request.url()));
  await openApp(page);
  for (const screen of ['AccountScreen', 'PromotionScreen', 'UserWalletScreen', 'CalendarOverlay'])
    await expect.poll(() => scripts.some((url) => url.includes(`/${screen}-`))).toBe(true);
});

test('a screen and fonts that couldn’t be loaded come once the app is online again', async ({ page }) => {
  let isOnline = false;
  await page.route(/WriteReviewScreen|\.ttf/, (route) => (isOnline ? route.continue() : route.abort()));
  // The wait begins before the page opens, since the failure may come before `openApp` returns.
  const failure = page.waitForEvent('requestfailed');
  await openApp(page, { path: '/write-review/7', signedInAs: 'private' });
  await failure;
  await expect(title(page, 'Review')).toBeVisible();
  await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible();

  isOnline = true;
  // The browser itself was never offline, only the matching requests were aborted, so the event
  // has to be sent by hand.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  await expect(page).toHaveURL(/\/write-review\/7$/);
  const fonts = () => page.evaluate(() => Array.from(document.fonts, ({ status }) => status));
  // A set folds equal states together: one font still loading adds a second value, and a page
  // without fonts gives an empty set. Both fail.
  await expect.poll(async () => new Set(await fonts())).toEqual(new Set(['loaded']));
});

test('signed in, the messages tab shows the number of unread messages', async ({ page, market }) => {
  market.plan({ method: 'App/init', times: 20, merge: { unreadMessages: 150 } });
  await openApp(page, { signedInAs: 'private' });
  await expect(tab(page, 'Messages')).toHaveText('150');
  await expect(page.getByRole('tab', { name: 'Messages, 150 unread' })).toBeVisible();
});

test('in a wide window, the app is as wide as a phone', async ({ page }) => {
  await page.setViewportSize({ width: 1200, height: 800 });
  await openApp(page);
  const bar = await page.getByRole('tablist').boundingBox();
  expect(bar?.width).toBe(430);
  // Centred: (1200 - 430) / 2 = 385.
  expect(bar?.x).toBe(385);
});
