/*
 * Checks which numbers a buyer finds under "Call", on an ad and on its seller's page, after the
 * seller has changed the settings or posted an ad. `page` is signed in as the private seller and
 * makes the changes; `otherPage` is signed in as a professional and reads the outcome. The two
 * meet only in `market`, whose state the tests also prepare or read directly. The seller's step
 * has to be finished before the buyer's page loads, so most checks of the buyer's side follow a
 * wait on the seller's.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { chooseCategory, confirmPhone } from './ways';

/**
 * Hidden switches don't count, so an expected count of 0 means that none is on screen, whether the
 * form is gone or just hidden.
 */
const switchOf = (page: Page, name: string) => page.getByRole('switch', { name }).filter({ visible: true });

/** The paths of the private seller's ads; one that was just posted is the last. */
const adsOf = (market: Marketplace) =>
  [...market.state().ads.values()].flatMap(({ id, sellerId }) => (sellerId === 1 ? [`/item/${id}`] : []));

/** Expects these numbers under "Call"; without any, no such button. */
async function expectNumbers(page: Page, path: string, numbers: string[]) {
  // Loads the page afresh, so that a check after a change doesn't read what was there before it.
  await page.goto(path);
  if (path.startsWith('/user')) await button(page, 'Contact Information').click();
  // "Message" shows that the contact buttons are there. Without this wait, a count of 0 for "Call"
  // would also hold on a page that is still loading.
  await expect(button(page, 'Message')).toBeVisible();
  // Gives 0 for an empty list and 1 for any other: two numbers still share one "Call" button.
  await expect(button(page, 'Call')).toHaveCount(numbers.length && 1);
  if (!numbers.length) return;
  await button(page, 'Call').click();
  // Matches entries such as "092 10-79-19" by their "10-79". An array given to `toHaveText` fixes
  // the count and the order, so an extra number fails, too.
  await expect(page.getByRole('button', { name: /\d\d-\d\d|Skype/ }).filter({ visible: true })).toHaveText(numbers);
}

/**
 * Needs an open form. It returns after the confirmation, so the new ad is in the market's state by
 * then.
 */
async function post(page: Page, title: string) {
  await page.getByLabel('Title').filter({ visible: true }).fill(title);
  for (const place of ['Location', 'Shirak', 'Gyumri']) await words(page, place).last().click();
  await button(page, 'Next').click();
  await button(page, 'Post').click();
  await expect(words(page, 'Your ad has been posted')).toBeVisible();
}

test('buyers see the numbers that a seller puts on ads, and no others', async ({ page, otherPage, market }) => {
  const [ad] = adsOf(market);
  await openApp(otherPage, { signedInAs: 'professional' });
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, 'Settings').click();
  await button(page, 'Contact information').click();
  await confirmPhone(page, market, '77123456');
  // Confirming a number doesn't put it on ads: buyers still get the old one alone.
  await expectNumbers(otherPage, ad, ['092 10-79-19']);

  await button(page, /77 12-34-56/).click();
  await expect(words(page, 'Buyers don’t see this number on your ads.')).toBeVisible();
  await button(page, 'Add to all active ads').click();
  // The anchors keep "Add to all active ads" from matching as well.
  await button(page, /^Add$/).click();
  await expect(button(page, 'Remove from all active ads')).toBeVisible();
  await expect(words(page, 'Buyers see this number on your ads.')).toBeVisible();
  await expectNumbers(otherPage, ad, ['092 10-79-19', '077 12-34-56']);

  await button(page, 'Back').click();
  await button(page, /92 10-79-19/).click();
  await button(page, 'Remove from all active ads').click();
  await button(page, /^Remove$/).click();
  await expect(button(page, 'Add to all active ads')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Add Phone Number').last().click();
  await page.getByLabel('Skype').filter({ visible: true }).fill('ani.skype');
  await button(page, 'Save').click();
  await expect(button(page, 'ani.skype')).toBeVisible();
  await expectNumbers(otherPage, ad, ['077 12-34-56']);
  // The Skype name appears on the seller's page but not on the ad.
  await expectNumbers(otherPage, '/user/1', ['077 12-34-56', 'Skype: ani.skype']);
});

test('an ad shows the numbers ticked for it, unless its seller takes no calls', async ({ page, otherPage, market }) => {
  const account = market.state().accounts.get(1);
  const second = { type: 0, country_code: '+374', contact: '77 12-34-56' } as const;
  // Added before the app opens, so that the form loads both numbers. This one starts off the ads.
  account?.contacts.push({ ...second, id: 2, isOnAds: false });
  await openApp(otherPage, { signedInAs: 'professional' });
  await openApp(page, { path: '/add-item', signedInAs: 'private' });
  await chooseCategory(page, 'Pets');
  // One click on each box swaps the two: the first number loses its tick and the second gets one.
  for (const number of ['092 10-79-19', '077 12-34-56']) await page.getByRole('checkbox', { name: number }).click();
  await post(page, 'Grey parrot');
  const posted = adsOf(market).at(-1) ?? '';
  await expectNumbers(otherPage, posted, ['077 12-34-56']);
  await expectNumbers(otherPage, '/user/1', ['092 10-79-19', '077 12-34-56']);

  await page.goto('/account');
  await button(page, /^Ani Sargsyan/).click();
  await switchOf(page, 'Let buyers call me').click();
  await button(page, 'Save').click();
  // The switch disappears once the form has closed, so the buyer's page doesn't load before the
  // change is saved.
  await expect(switchOf(page, 'Let buyers call me')).toHaveCount(0);
  await expectNumbers(otherPage, posted, []);
  await expectNumbers(otherPage, '/user/1', []);
});

test('a phone number confirmed for posting is on the new ad', async ({ page, otherPage, market }) => {
  // Empties the list in place. A seller without a number has to verify one before choosing a
  // category.
  market.state().accounts.get(1)?.contacts.splice(0);
  await openApp(otherPage, { signedInAs: 'professional' });
  await openApp(page, { path: '/add-item', signedInAs: 'private' });
  await button(page, 'Verify').click();
  await confirmPhone(page, market, '77123456');
  await expect(button(page, /77 12-34-56/)).toBeVisible();
  await button(page, 'Back').click();
  await chooseCategory(page, 'Pets');
  await post(page, 'Grey parrot');
  await expectNumbers(otherPage, adsOf(market).at(-1) ?? '', ['077 12-34-56']);
});
