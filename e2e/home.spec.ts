/*
 * Follows people from the home tab into searches, the categories and the directory of businesses,
 * and checks the pages that take its place when the app can't start normally. Tests plan failing,
 * empty or late replies before the app opens, then look both at the screen and at the queries that
 * the marketplace received. A plan without `times` stays in force until `market.reset()`, which is
 * how a test lets the server recover. Escape stands for the phone's Back.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, shot, test } from './fixtures';
import { button, words } from './seen';
import { comeBack, editAd, openOwnAds } from './ways';

const searches = (market: Marketplace) => market.requests('Category/getSectionItems').map(({ query }) => query);
const searchField = (page: Page) => page.getByRole('textbox', { name: 'Search' });
const menu = (page: Page) => page.getByRole('button', { name: 'Categories' });

test('the home feed opens searches, and going back clears one that was only typed', async ({ page, market }) => {
  await openApp(page);
  await page.getByRole('button', { name: 'Cars under 5 million' }).click();
  await expect.poll(() => searches(market)).toMatchObject([{ c: '12', price2: '5000000', _stfi: '2' }]);
  await page.keyboard.press('Escape');

  // The text is typed but not submitted. Going back must empty the field and send no search.
  await searchField(page).fill('flat');
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(searchField(page)).toHaveValue('');

  await page.getByRole('button', { name: 'Vehicles' }).click();
  await expect.poll(() => searches(market).at(-1)).toMatchObject({ c: '10' });
  // One search from the card and one from "Vehicles": the typed "flat" caused none.
  expect(searches(market)).toHaveLength(2);
  // The home feed is still there after each return, without another App/init.
  expect(market.requests('App/init')).toHaveLength(1);
});

test('an owner’s changes to an ad show on the homepage, which drops an ad that is taken off sale', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  // Contains the new price, so it can't match the card before the edit. The locator is looked up
  // anew for each check, which lets it serve before and after the ad is taken off sale.
  const card = button(page, /^3,000,000 ֏ Tavra City, 2009/);
  await openOwnAds(page);
  await editAd(page);
  await page.getByRole('textbox', { name: 'Price' }).fill('3000000');
  await button(page, 'Next').click();
  await button(page, 'Save').click();
  await expect(button(page, /^Active/)).toBeVisible();
  await tab('Home').click();
  await expect(card).toBeVisible();

  await tab('Profile').click();
  await button(page, 'Options').first().click();
  await button(page, 'Deactivate').click();
  await expect(words(page, 'Deactivate Your Ad')).toBeVisible();
  await button(page, 'Deactivate').last().click();
  await expect(words(page, 'Active  37')).toBeVisible();
  await tab('Home').click();
  // Waits until the homepage is shown. Without this, the count of 0 would pass on a page that
  // isn't drawn yet.
  await expect(button(page, 'Vehicles')).toBeVisible();
  await expect(card).toHaveCount(0);
});

test('a failed start shows an error, and "Try again" loads the home feed', async ({ page, market }) => {
  market.plan({ method: 'App/init', status: 500 });
  await openApp(page);
  await expect(page.getByText('Communication Failed')).toBeVisible();
  // Waits, as the app repeats failed requests by itself when it starts.
  await page.waitForLoadState('networkidle');
  // Ends the planned failure, so that the next App/init gets a normal reply.
  market.reset();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(menu(page)).toBeVisible();
});

test('an empty reply shows the page about technical works, which Back doesn’t close', async ({ page, market }) => {
  market.plan({ method: 'App/init', text: '' });
  await openApp(page);
  await expect(page.getByRole('tablist')).toBeHidden();
  await expect(page.getByRole('heading')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading')).toBeVisible();
  await shot(page, 'technical-works');

  market.reset();
  // Coming back to the app makes it ask again, and a normal reply then replaces the page with the
  // home feed.
  await comeBack(page);
  await expect(menu(page)).toBeVisible();
});

test('a build below the minimum shows only the page about the update, wherever it starts', async ({ page }) => {
  // Build 119 is one below the minimum of 120. Starting at the account page shows that the block
  // isn't tied to the home screen.
  await openApp(page, {
    path: '/account',
    kits: { buildNumber: 119, remoteSettings: { MINIMUM_BUILD_NUMBER_ANDROID: '120' } },
  });
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
  await expect(page.getByRole('tablist')).toBeHidden();
});

test('an update is offered once', async ({ page }) => {
  // Build 125 is older than the latest, 130, but no minimum is set, so the update can be declined.
  await openApp(page, { kits: { buildNumber: 125, remoteSettings: { LATEST_BUILD_NUMBER_ANDROID: '130' } } });
  const update = page.getByRole('button', { name: 'Update' });
  await expect(update).toBeVisible();
  await shot(page, 'optional-update');
  await page.keyboard.press('Escape');
  await expect(update).toBeHidden();
  // The declined build number has to be stored before the reload, or the update would be offered
  // again.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('root7/app'))).toContain('130');
  await page.reload();
  // The menu shows that the app has started; before that, a missing "Update" button would prove
  // nothing.
  await expect(menu(page)).toBeVisible();
  await expect(update).toBeHidden();
});

test('the categories open level by level, and the last level opens a search', async ({ page, market }) => {
  await openApp(page);
  await menu(page).click();
  // Checked by the menu's button: the page beneath contains the categories' names, too.
  await expect(menu(page)).toHaveCount(0);
  await shot(page, 'categories');
  // The page beneath has a button with this name, too, and the last one belongs to the categories.
  await page.getByRole('button', { name: 'Vehicles' }).last().click();
  await page.getByRole('button', { name: 'Cars', exact: true }).last().click();
  // There is one search in all: "Vehicles" opens the next level here, while the button of that
  // name on the homepage searches at once.
  await expect.poll(() => searches(market)).toMatchObject([{ c: '12' }]);
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Business pages' }).last()).toBeVisible();
});

test('following a business updates its number of followers at once, on its page and in the directory', async ({
  page,
}) => {
  await openApp(page, { signedInAs: 'private' });
  await button(page, 'Business pages').click();
  await expect(words(page, 'Followers: 217')).toBeVisible();
  await words(page, 'Nairi Homes').click();
  await button(page, 'Add to Favorites').first().click();
  await expect(words(page, '218 followers')).toBeVisible();
  // Back in the directory, the number must have changed there as well, from 217 to 218.
  await page.keyboard.press('Escape');
  await expect(words(page, 'Followers: 218')).toBeVisible();
});

test('a search in the directory works while the next page is still loading', async ({ page, market }) => {
  const asked = () => market.requests('Business/getDirectory').map(({ query }) => query);
  // The newest plan is used first: page 1 comes at once, page 2 late.
  market.plan({ method: 'Business/getDirectory', times: 1, delay: 3000 });
  market.plan({ method: 'Business/getDirectory', times: 1 });
  await openApp(page);
  await page.getByRole('button', { name: 'Business pages' }).click();
  await expect(page.getByText('Ararat Auto')).toBeVisible();
  await shot(page, 'directory');
  // Makes sure that page 2 is on its way before the search starts. Its reply is held for 3
  // seconds, so the search overlaps with it.
  await expect.poll(() => asked().at(-1)?.pg).toBe('2');

  const field = page.getByRole('textbox', { name: 'Search...' }).last();
  await field.fill('lori');
  await field.press('Enter');
  await expect(page.getByText('Lori Tools')).toBeVisible();
  await expect(page.getByText('Ararat Auto')).toBeHidden();
  // The search starts again at page 1, although page 2 was the last one asked for.
  expect(asked().at(-1)).toMatchObject({ pg: '1', q: 'lori' });

  await field.fill('nobody');
  await field.press('Enter');
  await expect(page.getByText('No Results Found')).toBeVisible();
  await shot(page, 'directory-empty');
});
