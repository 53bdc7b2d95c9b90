/*
 * Drives the app in a browser to check that an owner can promote an ad from the wallet: a place at
 * the top, a place on the homepage or a label. Each test opens the same kind of ad through
 * openOwnAd, edits the test marketplace's state or scripts its answers with market.plan where
 * needed, and then clicks through the purchase. Results are checked on the screen and, where money
 * is involved, in the payment requests that the marketplace recorded.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, sendToApp, test } from './fixtures';
import { button, goBackTo, message, words } from './seen';
import { payInApp, translatePage } from './ways';

/**
 * The exact match matters because Playwright otherwise matches names by substring, ignoring case,
 * so a short name such as "Top" could hit other tabs.
 */
const tile = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });
const label = (page: Page, name: string) => page.getByRole('radio', { name }).filter({ visible: true });

/**
 * Refused attempts are listed too, in the order they arrived. The values are query text, so
 * numbers and null are compared as strings.
 */
const purchases = (market: Marketplace) => market.requests('Item/payItemWallet').map(({ query }) => query);

/** Opens an old ad without promotions as its owner, who has 1,500 ֏ in the wallet. */
async function openOwnAd(page: Page, market: Marketplace, start: Parameters<typeof openApp>[1] = {}) {
  // The ad is changed in the marketplace's own state, so this must happen before the app loads it.
  // If no ad in the category has photos, Object.assign throws and the test stops here.
  const ad = [...market.state().ads.values()].findLast(({ categoryId, photos }) => categoryId === 12 && photos.length)!;
  Object.assign(ad, { sellerId: 1, promotions: {}, title: ['My old Tavra', 'Моя старая Tavra', 'Իմ հին Tavra'] });
  await openApp(page, { path: `/am/item/${ad.id}`, signedInAs: 'private', ...start });
  return ad;
}

// The wallet's 1,500 ֏ covers the final choice: 14 days becomes 7 on Homepage (2,200 ֏), and 7 is
// kept on returning to Top (1,000 ֏).
test('a place at the top is paid from the wallet and shows on the ad', async ({ page, market }) => {
  const { id } = await openOwnAd(page, market);
  await button(page, 'Make top').click();
  await expect(words(page, '600\u00a0֏')).toBeVisible();
  await page.getByRole('button', { expanded: false }).click();
  await expect(words(page, 'Highest priority in search results')).toBeVisible();
  await tile(page, '14 days').click();
  // A place on the homepage is sold for 3 or 7 days only, so the choice changes to 7.
  await tile(page, 'Homepage').click();
  await expect(words(page, '2,200\u00a0֏')).toBeVisible();
  await tile(page, 'Top').click();
  await expect(words(page, '1,000\u00a0֏')).toBeVisible();
  // A double click must still pay once: toMatchObject also compares the array's length, so a
  // second request would fail the check below.
  await button(page, 'Add to Top').last().dblclick();
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeFocused();
  expect(purchases(market)).toMatchObject([{ type: 'top', id: `${id}`, duration: '7', labelId: 'null' }]);

  await page.keyboard.press('Escape');
  await expect(words(page, 'Make top')).toBeVisible();
  // Once the place is bought, the words stay on the page but are no longer a button, so the dialog
  // is reached through Homepage instead.
  await expect(button(page, 'Make top')).toHaveCount(0);
  await button(page, 'Make homepage').or(button(page, 'Homepage')).click();
  await tile(page, 'Top').click();
  await expect(words(page, 'Valid until')).toBeVisible();
  await expect(words(page, 'Price')).toHaveCount(0);
});

test('labels have their own prices, and can’t be bought before one is chosen', async ({ page, market }) => {
  await openOwnAd(page, market);
  await button(page, 'Add label').click();
  const add = button(page, 'Add Label').last();
  await expect(words(page, '400\u00a0֏')).toBeVisible();
  await expect(add).toBeDisabled();
  await tile(page, '14 days').click();
  await label(page, 'Urgent').click();
  await expect(words(page, '700\u00a0֏')).toBeVisible();
  // A second click on the chosen label clears it, which brings back the 400 ֏ price and disables
  // the purchase.
  await label(page, 'Urgent').click();
  await expect(words(page, '400\u00a0֏')).toBeVisible();
  await expect(add).toBeDisabled();

  await label(page, 'Exchange').click();
  // Only the first payment is refused, so the same button can be pressed again and succeed.
  market.plan({ method: 'Item/payItemWallet', times: 1, answer: { message: { success: 0, message: 'Not today' } } });
  await add.click();
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').last().click();
  await add.click();
  await expect(words(page, 'The Label was successfully activated.')).toBeVisible();
  // Two requests are expected, the refused one and the paid one. The paid one is for 7 days,
  // although 14 was clicked before any label was chosen.
  expect(purchases(market)).toMatchObject([{ labelId: '3' }, { type: 'label', duration: '7', labelId: '3' }]);
  await button(page, 'My Ads').click();
  await expect(words(page, /^Active/)).toBeVisible();
});

test('a page that the browser has translated still shows the price of the latest choice', async ({ page, market }) => {
  // This has to come before the app opens, so that prices are already drawn on a translated page.
  await translatePage(page);
  await openOwnAd(page, market);
  await button(page, 'Make top').click();
  await expect(words(page, '600\u00a0֏')).toBeVisible();
  await tile(page, '7 days').click();
  await expect(words(page, '1,000\u00a0֏')).toBeVisible();
  // Seeing the new price isn't enough, as the old one could be left standing beside it.
  await expect(words(page, '600\u00a0֏')).toHaveCount(0);
});

test('after a top-up the chosen homepage placement is bought, and nothing else', async ({ page, market }) => {
  await openOwnAd(page, market);
  await button(page, 'Homepage').click();
  await tile(page, '7 days').click();
  // Seven days on the homepage cost 2,200 ֏, more than the 1,500 ֏ in the wallet.
  await expect(words(page, 'You do not have sufficient funds')).toBeVisible();
  await payInApp(page, button(page, 'Place on the Homepage').last());
  await expect(words(page, 'Your Ad was successfully placed on Homepage.')).toBeVisible();
  expect(purchases(market)).toMatchObject([{ type: 'homepage', duration: '7' }]);
  await goBackTo(page, page.getByRole('tab', { name: 'Home' }));
  await expect(words(page, 'My old Tavra').first()).toBeVisible();
});

test('after an unclear answer the wallet shows whether it was paid; after the session’s end the login opens', async ({
  page,
  market,
}) => {
  await openOwnAd(page, market);
  await button(page, 'Make top').click();
  // The answer's message is changed by a merge, not replaced by a refusal as in the label test.
  // The app must still report success without paying again.
  market.plan({ method: 'Item/payItemWallet', times: 1, merge: { message: {} } });
  await button(page, 'Add to Top').last().click();
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeVisible();
  await page.keyboard.press('Escape');

  await button(page, 'Add label').click();
  await label(page, 'Urgent').click();
  // The session ends while the page is open, so the app first learns of it when it tries to buy
  // the label.
  market.state().sessions.clear();
  await button(page, 'Add Label').last().click();
  await expect(button(page, 'Login')).toBeVisible();
  // The one payment is the earlier place at the top; the label adds none.
  expect(purchases(market)).toHaveLength(1);
});

test('people who change their choice during a payment buy nothing when they return, and are told', async ({
  page,
  market,
}) => {
  await openOwnAd(page, market);
  await button(page, 'Make top').click();
  await tile(page, '14 days').click();
  await payInApp(page, button(page, 'Add to Top').last(), 'Pay, and come back without a link');
  // The choice moves from 14 days to 3 after the payment but before the return link arrives, so
  // the purchase that was waiting no longer matches.
  await tile(page, '3 days').click();
  await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram');
  await expect(message(page)).toContainText('Your purchase isn’t finished');
  await expect(words(page, 'Profile').last()).toBeVisible();
  expect(purchases(market)).toEqual([]);
});

test('a missing offer has a retry; other people’s ads, and ads off sale, can’t be promoted', async ({
  page,
  market,
}) => {
  // Planned before the offer is requested, and for one answer only, so that the retry gets the
  // real offer.
  market.plan({ method: 'Item/getFullPaymentInfo', times: 1, answer: {} });
  const ad = await openOwnAd(page, market);
  const { id } = ad;
  await button(page, 'Make top').click();
  await page.getByText('Try again').click();
  await expect(words(page, '600\u00a0֏')).toBeVisible();

  market.state().ads.get(id)!.sellerId = 2;
  // Without a times limit this plan stays in force, unlike the one above.
  market.plan({ method: 'Item/getFullPaymentInfo', answer: {} });
  await page.goto(`/am/item/${id}`);
  await button(page, 'Make top').click();
  await expect(words(page, 'Please choose your Ad to continue.')).toBeVisible();
  await expect(words(page, 'Add to Top')).toBeVisible();
  await button(page, 'My Ads').click();
  await expect(button(page, 'Back')).toBeVisible();

  const { ads, ownAds } = market.state();
  ads.delete(id);
  // The ad was given to seller 2 above, so the copy has to set the owner back to 1.
  ownAds.set(id, { ...ad, sellerId: 1, list: 2 });
  await page.goto(`/am/item/${id}`);
  // Waiting for this text proves the page has loaded; on a page still empty, the count of zero
  // below would pass at once.
  await expect(words(page, 'Report This Ad')).toBeVisible();
  await expect(words(page, 'Make top')).toHaveCount(0);
});
