/*
 * Checks prices, promotions and renewals, mostly from two sides: `page` belongs to the owner of an
 * ad, `otherPage` to a buyer, and both see the same simulated marketplace. Tests prepare its state
 * directly, change an ad through the app's own screens and then look at the result as the buyer.
 * Times in the state are in seconds, so they are multiplied by 1000 for JavaScript dates. Expected
 * dates are formatted in the marketplace's zone, not in that of the browser.
 */
import type { Locator } from '@playwright/test';
import { paidFor } from '../marketplace/catalogue/promotion';
import type { Ad } from '../marketplace/common/state';
import type { Marketplace } from '../marketplace/server';
import { DAY, now, zone } from '../marketplace/common/time';
import { expect, openApp, test } from './fixtures';
import { button, text, words } from './seen';
import { chooseCategory, editAd, openAsBuyer, openOwnAds, saveForBuyer } from './ways';

// One person sets prices or pays for promotion; another one looks at the ad.

/** Makes the two oldest laptops Ani's, and removes the promotions of all laptops. */
function ownLaptops(market: Marketplace) {
  const laptops = [...market.state().ads.values()].filter(({ categoryId }) => categoryId === 32);
  // Otherwise laptops that are already promoted would mix with the ones a test puts at the top.
  for (const ad of laptops) ad.promotions = {};
  const own = laptops.slice(-2);
  // Changes the server's own ads, so the app sees it on the next load. The same name fills all
  // three parts of the title. `satisfies` checks the field names, which `Object.assign` alone
  // wouldn't.
  own.forEach((ad, i) => {
    const name = `Laptop number ${i + 1}`;
    Object.assign(ad, { sellerId: 1, title: [name, name, name] } satisfies Partial<Ad>);
  });
  return own;
}

const day = (locale: string, time: number) =>
  new Date(time * 1000).toLocaleDateString(locale, { ...zone, dateStyle: 'long' });

/** The background colour behind a text. */
const backgroundOf = (target: Locator) =>
  target.evaluate((element) => {
    // Climbs to the nearest ancestor with a colour of its own; `rgba(0, 0, 0, 0)` is how browsers
    // report a transparent background. The result is null if nothing up to the root has one.
    let behind: Element | null = element;
    while (behind && getComputedStyle(behind).backgroundColor === 'rgba(0, 0, 0, 0)') behind = behind.parentElement;
    return behind && getComputedStyle(behind).backgroundColor;
  });

test('a new price shows beside the old one, with the dates of all changes', async ({ page, otherPage, market }) => {
  // The prices work out at 388 ֏ to the dollar: 9,700,000 ֏ show as 25,000 $ and 7,760,000 ֏ as
  // 20,000 $. The buyer saved the ad at the first price, so the difference shown is 18,000 −
  // 25,000 = −7,000.
  const [posted, changed] = [now() - 9 * DAY, now() - 4 * DAY];
  const prices = [
    { price: 9_700_000, time: posted },
    { price: 7_760_000, time: changed },
  ];
  const ad = saveForBuyer(market, { since: posted });
  // Renewed meanwhile, so that it is the first one in its owner's list.
  Object.assign(ad, { created: posted, movedUp: now(), price: 7_760_000, prices });

  await openOwnAds(page);
  await editAd(page);
  await page.getByRole('textbox', { name: 'Price' }).filter({ visible: true }).fill('18000');
  // The first two clicks change the currency from ֏ to $, the others save and go through the
  // remaining steps.
  for (const name of ['֏', '$', 'Save', 'Next', 'Save']) await text(page, name).click();
  await expect(button(page, /^Active/)).toBeVisible();

  await openAsBuyer(otherPage, '/saved-items');
  await expect(text(otherPage, '18,000 $')).toBeVisible();
  // Compared with the price when it was saved, not with the last one.
  await expect(text(otherPage, '25,000 $')).toBeVisible();
  await expect(text(otherPage, '-7,000 $')).toBeVisible();
  await text(otherPage, '18,000 $').click();
  // Newest first. The entries are joined without spaces, since the text of their common parent
  // runs together in the same way.
  const history = [now(), changed, posted].map(
    (time, i) => `${day('en-GB', time)}${['18,000', '20,000', '25,000'][i]} $`,
  );
  await expect(words(otherPage, 'Price history').locator('xpath=..')).toHaveText(
    ['Price history', ...history].join(''),
  );
});

test('a rent that is now paid by the day says so, and isn’t compared with the monthly one', async ({
  page,
  otherPage,
  market,
}) => {
  const ad = [...market.state().ads.values()].find(({ categoryId }) => categoryId === 212)!;
  // Gives 400,000 nine days ago, then 362,000 eight days ago.
  const prices = [400_000, 362_000].map((price, i) => ({ price, time: now() - (9 - i) * DAY }));
  Object.assign(ad, { sellerId: 1, movedUp: now(), price: 362_000, prices });
  await openAsBuyer(otherPage, `/item/${ad.id}`);
  // Shows that there was a history, so its absence after the change to daily rent means something.
  await expect(words(otherPage, 'Price history')).toBeVisible();

  await openOwnAds(page);
  await editAd(page);
  await page.getByRole('textbox', { name: 'Price' }).filter({ visible: true }).fill('12000');
  for (const name of ['monthly', 'daily', 'Save', 'Next', 'Save']) await text(page, name).click();
  await expect(button(page, /^Active/)).toBeVisible();

  await otherPage.reload();
  await expect(text(otherPage, '12,000 ֏ / day')).toBeVisible();
  await expect(words(otherPage, 'Price history')).toHaveCount(0);
});

test.describe('in Los Angeles, where it is still yesterday', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('the price history shows the dates in Armenia', async ({ page, market }) => {
    const [ad] = ownLaptops(market);
    // Midnight in Armenia is noon of 28 February in Los Angeles. Dates taken from the browser's
    // zone would therefore come out as 28 February and 1 March.
    const midnight = Date.parse('2026-03-01T00:00+04:00') / 1000;
    ad.prices = [midnight, midnight + DAY].map((time, i) => ({ price: (i + 1) * 100_000, time }));
    ad.price = 200_000;
    await openApp(page, { path: `/item/${ad.id}` });
    await expect(words(page, 'Price history').locator('xpath=..')).toHaveText(/2 March 2026.*1 March 2026/);
  });
});

test('the ad promoted last is the first one at the top, on yellow, and can also be searched for', async ({
  page,
  otherPage,
  market,
}) => {
  const [first, second] = ownLaptops(market);
  // Paid for a minute ago, so the promotion bought below is the later one and its ad has to come
  // first, although both are at the top.
  second.promotions = { top: paidFor(7, undefined, Date.now() - 60_000) };
  await openApp(page, { path: `/item/${first.id}`, signedInAs: 'private' });
  await button(page, 'Make top').click();
  await button(page, 'Add to Top').last().click();
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeVisible();

  await openAsBuyer(otherPage, '/category/32');
  const found = words(otherPage, /^Laptop number/);
  await expect(found).toHaveText(['Laptop number 1', 'Laptop number 2']);
  // Takes the yellow from the heading instead of a fixed value. The regular heading must differ,
  // or equal colours would prove nothing.
  const yellow = await backgroundOf(words(otherPage, 'Top Ads'));
  expect(await backgroundOf(found.first())).toBe(yellow);
  expect(await backgroundOf(words(otherPage, 'Regular Ads'))).not.toBe(yellow);
  await otherPage.getByRole('textbox', { name: 'Search' }).last().fill('Laptop number 1');
  await otherPage.keyboard.press('Enter');
  await expect(found).toHaveText(['Laptop number 1']);
});

test('a renewed ad moves to the top, and keeps its date and its views', async ({ page, otherPage, market }) => {
  // The last of the laptops, so a place at the top has to come from the renewal.
  const [, ad] = ownLaptops(market);
  const tab = (name: string) => page.getByRole('tab', { name });
  await openOwnAds(page, { stored: { user: { account_type: 0 } } });
  // Loads the homepage before the renewal, which has to update it.
  await tab('Home').click();
  await expect(words(page, 'Vehicles')).toBeVisible();
  await tab('Profile').click();
  const search = page.getByRole('textbox', { name: 'Search...' }).filter({ visible: true });
  await search.fill('Laptop number 2');
  await search.press('Enter');
  await expect(button(page, 'Laptop number 2')).toHaveCount(1);
  const views = button(page, /^Statistics/);
  const seen = await views.textContent();
  await button(page, 'Renew').click();
  await expect(words(page, 'Renew Your Ad')).toBeVisible();
  await button(page, 'Renew').last().click();
  await expect(button(page, 'Renewed')).toBeVisible();
  await tab('Home').click();
  // Waits until My Ads is out of sight, since it shows the same ad.
  await expect(search).toHaveCount(0);
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 2500);
  await expect(words(page, 'Laptop number 2')).toHaveCount(1);
  await tab('Profile').click();
  await page.reload();
  await button(page, /^Ads/).click();
  // In view without scrolling, hence near the top; mere visibility would also hold for a row
  // further down.
  await expect(words(page, 'Laptop number 2')).toBeInViewport();
  expect(await views.first().textContent()).toBe(seen);

  await openAsBuyer(otherPage, '/category/32');
  await expect(words(otherPage, 'Laptop number 2')).toBeInViewport();
  await words(otherPage, 'Laptop number 2').click();
  await expect(words(otherPage, `Posted ${day('en-GB', ad.created)}`)).toBeVisible();
  await expect(words(otherPage, `Renewed ${day('en-GB', now())}`)).toBeVisible();
});

test('the free highlight is blue, also among the top ads', async ({ page, otherPage, market }) => {
  const account = market.state().accounts.get(1);
  // Exactly the price on the last button, "Post (1,500 ֏)". The highlight is chosen too, and that
  // label shows that it adds nothing.
  if (account) account.wallet.balance = 1500;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await page.getByRole('textbox', { name: 'Title' }).filter({ visible: true }).fill('Two sunny rooms');
  for (const name of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(page, name).click();
  await expect(text(page, 'Preview')).toBeVisible();
  for (const name of ['Next', 'Highlight my ad for free!', 'Post with Promotion', 'Post (1,500 ֏)'])
    await text(page, name).click();
  await expect(text(page, 'Your ad has been posted')).toBeVisible();

  await openAsBuyer(otherPage, '/');
  // Shown though it has no photo, since its place was paid for.
  await expect(words(otherPage, 'Two sunny rooms')).toHaveCount(1);
  await openAsBuyer(otherPage, '/category/212');
  const top = words(otherPage, 'Top Ads');
  await expect(words(otherPage, 'Two sunny rooms')).toBeInViewport();
  // Ads at the top otherwise share the yellow of this heading, as the test with the laptops shows,
  // so a different colour comes from the highlight.
  expect(await backgroundOf(words(otherPage, 'Two sunny rooms'))).not.toBe(await backgroundOf(top));
});
