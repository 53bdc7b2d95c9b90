/*
 * Uses the cards, rows and stories of the app as people do: with presses, swipes and the Tab key.
 * The first tests work on the start page, the next ones on the `/kit` pages, which show one
 * component by itself, and the last on the stories. `heart` and `drag` do the repeated steps.
 * Whether something was really saved or opened is read from the marketplace's requests, from local
 * storage or from the counters on the page.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { back, button, words } from './seen';

/**
 * A heart that fills changes its name, so the default then finds the next card's heart. A filled
 * one has to be asked for by its other name.
 */
const heart = (page: Page, name = 'Add to Favorites') => button(page, name).first();

/**
 * Presses 60 pixels to the right of where the text starts, halfway down its height, and moves by
 * `by` pixels in small steps, as a finger would. A negative `by` drags to the left. A text without
 * a box on the screen ends the test.
 */
async function drag(page: Page, text: string, by: number) {
  const box = await words(page, text).first().boundingBox();
  if (!box) throw new Error(`${text} is not to be seen`);
  const [x, y] = [box.x + 60, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + by / 2, y, { steps: 5 });
  await page.mouse.move(x + by, y, { steps: 10 });
  // Pauses, since a fast swipe would open the row even if it is short.
  await page.waitForTimeout(200);
  await page.mouse.up();
}

test('a heart fills only once the server has saved the ad; a removal shows a toast', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  // The server answers, but with `ok: 0`, so the heart has to stay empty. The request is awaited
  // first, as an empty heart proves nothing before it.
  market.plan({ method: 'User/toggleSavedAd', times: 1, answer: { ok: 0 } });
  await heart(page).click();
  await expect.poll(() => market.requests('User/toggleSavedAd').length).toBe(1);
  await expect(heart(page, 'Remove from Favorites')).toHaveCount(0);

  // Both clicks of the double click may together send just one request, and must not add the ad
  // and remove it again.
  await heart(page).dblclick();
  await expect(heart(page, 'Remove from Favorites')).toBeVisible();
  await expect(page.getByText('Removed from Favorites')).toHaveCount(0);
  await heart(page, 'Remove from Favorites').click();
  await expect(page.getByText('Removed from Favorites')).toBeVisible();
  const sent = market.requests('User/toggleSavedAd');
  // In order: the refused press, the double click, and the removal. A second request from the
  // double click would make the list longer.
  expect(sent.map(({ query }) => query.s)).toEqual(['1', '1', '0']);
});

test('signed out, a press on a heart opens the login sheet and sends nothing', async ({ page, market }) => {
  await openApp(page);
  await heart(page).click();
  await expect(button(page, 'Login with email or phone')).toBeInViewport();
  expect(market.requests('User/toggleSavedAd')).toEqual([]);
});

test('the photos on a card can be swiped, and a press opens the ad', async ({ page }) => {
  await openApp(page);
  const counter = page.getByText('1/3', { exact: true }).first();
  // The strip of photos has no name, so it is found from the counter: two levels up, then the
  // first `div`. Scrolling by its own width moves on by one photo.
  const swiper = counter.locator('xpath=../..').locator('> div').first();
  await swiper.evaluate((strip) => (strip.scrollLeft = strip.clientWidth));
  await expect(page.getByText('2/3', { exact: true })).toBeVisible();
  // Screen readers use the card's own button, and read no file names of photos.
  await expect(swiper.getByRole('button')).toHaveCount(0);
  await expect(page.locator('img:not([alt])')).toHaveCount(0);
  // Tab skips the photos.
  await heart(page).focus();
  // From the heart of the first card, Tab has to reach the button of the next card at once.
  await page.keyboard.press('Tab');
  await expect(button(page, /Belmar Sol, 2024/)).toBeFocused();

  await words(page, 'Tavra City, 2009').click();
  await expect(button(page, 'Message')).toBeInViewport();
});

test('a deleted ad doesn’t open, but leads to similar ones', async ({ page }) => {
  await openApp(page, { path: '/kit#AdRows' });
  const deleted = words(page, 'Front bumper');
  await deleted.click();
  // Gives a wrongly opened page time to appear; without the pause, the row would still be visible
  // in either case.
  await page.waitForTimeout(300);
  await expect(deleted).toBeVisible();

  await button(page, 'Similar Ads').nth(1).click();
  await expect(deleted).toBeHidden();
  // The button puts the name of the ad and its category into the stored search. The check is
  // repeated, as the search may be written a little after the press.
  await expect
    .poll(() => page.evaluate(() => JSON.parse(localStorage.getItem('root7/search') ?? '{}').filterValues))
    .toEqual({ q: 'Toyota Camry 2015', c: '42' });
});

test('only one swiped row stays open, and a press closes it before rows can be pressed again', async ({ page }) => {
  await openApp(page, { path: '/kit#SwipeList', stored: { user: { tutorial: { listSwipe: 1 } } } });
  // The left edge of a text, in whole pixels. A row that is swiped open moves it to the left, so a
  // difference from `start` shows how far the row is open.
  const shift = (text: string) => words(page, text).evaluate((node) => Math.round(node.getBoundingClientRect().x));
  const [first, second] = ['Tavra City, 2009', 'Belmar Sol, 2024'];
  await words(page, first).waitFor();
  const start = await shift(first);

  // 50 pixels are too short, so the row springs back. 90 are enough, and the row then rests 62
  // pixels from its place, whatever the length of the drag.
  await drag(page, first, -50);
  await expect.poll(() => shift(first)).toBe(start);
  await drag(page, first, -90);
  await expect.poll(() => shift(first)).toBe(start - 62);
  await drag(page, second, -90);
  await expect.poll(() => shift(first)).toBe(start);
  await expect.poll(() => shift(second)).toBe(start - 62);

  // This press just closes the open row, so the counter stays at 0. After a short pause, the same
  // press opens the ad and the counter becomes 1.
  await words(page, second).click();
  await expect.poll(() => shift(second)).toBe(start);
  await expect(page.getByText('Opened 0, deleted 0')).toBeVisible();
  await page.waitForTimeout(200);
  await words(page, second).click();
  await expect(page.getByText('Opened 1, deleted 0')).toBeVisible();

  await drag(page, first, -90);
  await button(page, 'Delete').first().click();
  await expect(page.getByText('Opened 1, deleted 1')).toBeVisible();
  await expect(words(page, first)).toHaveCount(0);
});

test('the tabs of a story filter it by section; a story that has ended says so', async ({ page, market }) => {
  await openApp(page);
  await button(page, 'New on Kelvo').click();
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  await expect(heading('Cars')).toBeVisible();
  await page.getByRole('tab', { name: 'For the home' }).click();
  await expect(heading('For the home')).toBeInViewport();
  await expect(heading('Cars')).toHaveCount(0);
  // A second press on the chosen tab takes the filter away, so the cars come back.
  await page.getByRole('tab', { name: 'For the home' }).click();
  await expect(heading('Cars')).toBeVisible();
  await button(page, 'Close').click();

  await button(page, 'Buying a home').click();
  await expect(heading('Buying a home').last()).toBeVisible();
  await button(page, 'Close').click();

  // The answer has a message and no story, and the app has to show that message.
  market.plan({ method: 'Story/getData', answer: { message: 'This story has ended' } });
  await button(page, 'How to sell faster').click();
  await expect(page.getByText('This story has ended')).toBeVisible();
  await back(page);
  await expect(button(page, 'How to sell faster')).toBeVisible();
});
