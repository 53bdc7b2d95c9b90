/*
 * Plays a seller and a visitor in two browser pages that share one marketplace server. One page
 * edits a business or an account, and the other, signed in as someone else, checks what the public
 * gets to see. The tests also write straight into `market.state()` to set a balance, a company's
 * papers or the ads, and the pages show the result with their next request. Before a page checks
 * that something is missing, it first waits for something that must be there.
 */
import type { Page } from '@playwright/test';
import { now } from '../marketplace/common/time';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { back, button, words } from './seen';
import { chooseCategory } from './ways';

// One person edits a business, another one looks at it.

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
/**
 * Returns the server's own object, so writing to its fields changes later answers. The `!` lets a
 * wrong id pass here and fail at the first access to a field.
 */
const accountIn = (market: Marketplace, id: number) => market.state().accounts.get(id)!;

/**
 * Flips each switch instead of setting it, so a second call undoes the first. The first test
 * relies on this to add the hours and later remove them.
 */
async function switchAllDays(page: Page) {
  await button(page, 'Opening hours').click();
  // `all()` doesn't wait for elements, so without this the loop could run over an empty list and
  // save unchanged hours.
  await page.getByRole('switch').last().waitFor();
  for (const day of await page.getByRole('switch').all()) await day.click();
  await button(page, 'Save').click();
}

/** Searches the directory of businesses for a name. */
async function openDirectory(page: Page, name: string) {
  await openApp(page, { signedInAs: 'professional' });
  await button(page, 'Business pages').click();
  await field(page, 'Search...').fill(name);
  await page.keyboard.press('Enter');
}

test('a new business is in the directory, and its page shows its description, hours and address', async ({
  page,
  otherPage,
  market,
}) => {
  // The ad package or service chosen below is paid for with Pay, so the account gets its funds
  // first.
  accountIn(market, 1).wallet.balance = 15_000;
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, 'Change').click();
  await button(page, 'Get').last().click();
  await button(page, 'Pay').click();
  await expect(button(page, 'Pay')).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(button(page, 'Prolong')).toBeVisible();

  await button(page, /^Ani Sargsyan/).click();
  await button(page, 'Business page').click();
  await field(page, 'Name').fill('Ani’s Garden');
  await field(page, 'In a few words').fill('Apricots and roses');
  await button(page, 'Save').click();
  await switchAllDays(page);
  await button(page, 'Business information').click();
  await button(page, /^Address/).click();
  // Word order and case differ from the stored address on purpose of the search: the suggestion
  // picked next is "Garden Street 7, Gyumri".
  await page.getByPlaceholder('Enter street name').fill('garden 7 shirak');
  await words(page, 'Garden Street 7, Gyumri').click();
  // The address form lies over the business form, which has its own Save, so the last one is
  // meant. The final Save below belongs to the business itself.
  await button(page, 'Save').last().click();
  // Opening and saving the address again changes nothing.
  await button(page, /^Address.*Gyumri$/).click();
  await button(page, 'Save').last().click();
  await button(page, 'Save').click();
  await expect(button(page, 'Opening hours')).toBeVisible();

  await openDirectory(otherPage, 'garden');
  await expect(words(otherPage, 'Ararat Auto')).toHaveCount(0);
  await expect(words(otherPage, 'Apricots and roses')).toBeVisible();
  await words(otherPage, 'Ani’s Garden').click();
  // The wording depends on the hour and weekday of the run, so three are accepted. The locator is
  // evaluated anew on each use and therefore still works after the `goto` below.
  const hours = words(otherPage, /^(Today 09:00 - 18:00|Closed for Today|Closed Now)$/);
  await expect(hours).toBeInViewport();
  await expect(words(otherPage, 'Garden Street 7, Gyumri')).toBeInViewport();

  await switchAllDays(page);
  await expect(button(page, 'Opening hours')).toBeVisible();
  await otherPage.goto('/user/1');
  // The address shows that the page has loaded. Without this check first, the count of 0 for the
  // hours would also hold on a page that is still empty.
  await expect(words(otherPage, 'Garden Street 7, Gyumri')).toBeInViewport();
  await expect(hours).toHaveCount(0);
});

test('a company counts as verified once its documents are accepted, and can then post in showrooms', async ({
  page,
  otherPage,
  market,
}) => {
  const account = accountIn(market, 3);
  // The person is verified, but not yet the company.
  Object.assign(account, { isVerified: true, companyState: 'Submitted', papersCheckedBy: Infinity });
  await openDirectory(otherPage, 'ararat');
  await expect(words(otherPage, 'Ararat Auto')).toBeVisible();
  await expect(button(otherPage, 'Verified company')).toHaveCount(0);

  // Infinity was a moment that never comes; the present one has been reached, so the company
  // counts as verified from the next request on.
  account.papersCheckedBy = now();
  await words(otherPage, 'Ararat Auto').click();
  await expect(button(otherPage, 'Verified company').first()).toBeVisible();
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await button(page, /^Notifications/).click();
  await expect(words(page, 'Your company is verified.').first()).toBeInViewport();
  await page.goto('/add-item');
  await chooseCategory(page, 'Vehicles', 'Showrooms');
  await expect(field(page, 'Title')).toBeVisible();
});

test('an ad’s card and the business’s statistics count views and messages', async ({ page, otherPage, market }) => {
  const { ads, ownAds } = market.state();
  // Keeps the first ad of account 3 and deletes its others from both maps, so the statistics can
  // only stem from one ad. Deleting an id that a map lacks does nothing.
  const [ad, ...others] = [...ads.values(), ...ownAds.values()].filter(({ sellerId }) => sellerId === 3);
  for (const { id } of others) for (const list of [ads, ownAds]) list.delete(id);
  // Seconds, rounded up: 1,700,000,000,200 ms becomes 1,700,000,001, so the ad is never dated
  // before this moment.
  ad.created = Math.ceil(Date.now() / 1000);
  // Leaves the message sent below as the only one to count.
  market.state().conversations = [];

  await openApp(otherPage, { path: `/item/${ad.id}`, signedInAs: 'professional' });
  await button(otherPage, 'Add to Favorites').first().click();
  await button(otherPage, 'Message').click();
  await otherPage.getByLabel('Your Message').filter({ visible: true }).fill('Is it still for sale?');
  await button(otherPage, 'Send').click();
  await expect(words(otherPage, /Your message was sent/)).toBeVisible();

  await openApp(page, { path: '/account', signedInAs: 'business' });
  await button(page, 'Statistics').click();
  await expect(button(page, 'Views 1')).toBeVisible();
  await expect(button(page, 'Messages 1')).toBeVisible();
  await back(page);
  await button(page, /^Ads/).click();
  await button(page, 'Statistics: 1').click();
  // Fits a day and its count, such as "7 May: 1", whatever the date of the run.
  await expect(page.getByLabel(/^\d+ \w+: 1$/)).toBeVisible();
});
