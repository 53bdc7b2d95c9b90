import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { button, message, text } from './seen';
import { chooseCategory, leavePaymentApp, openPaymentApp } from './ways';

const UNFINISHED = 'Your purchase isn’t finished';

const record = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/app') ?? '{}').unfinishedPurchase);

/** Opens the payment app, then closes Kelvo, as phones may do in the background. Returns the payment app's page. */
async function leaveForGood(page: Page, name: string | RegExp) {
  const app = await openPaymentApp(page, button(page, name).last());
  await page.goto('/tiles/1/1/1.png');
  return app;
}

async function openPromotion(page: Page, market: Marketplace) {
  const ad = [...market.state().ads.values()].findLast(({ categoryId, photos }) => categoryId === 12 && photos.length)!;
  Object.assign(ad, { sellerId: 1, promotions: {} });
  market.state().accounts.get(1)!.wallet.balance = 300;
  await openApp(page, { signedInAs: 'private', path: `/item/${ad.id}` });
  await button(page, 'Make top').click();
}

test('people whose app was closed while they paid are told that nothing is bought yet', async ({ page, market }) => {
  await openPromotion(page, market);
  const app = await leaveForGood(page, 'Add to Top');
  await leavePaymentApp(app, 'Pay, and come back without a link');
  await page.goto('/');
  await expect(message(page)).toContainText(UNFINISHED);
  await expect(message(page).getByRole('button')).toHaveText('Close');
  expect(market.state().accounts.get(1)!.wallet.balance).toBeGreaterThan(300);
  expect(await record(page)).toBeNull();
});

test('people who didn’t pay aren’t told anything, once the wallet has answered', async ({ page, market }) => {
  await openPromotion(page, market);
  const app = await leaveForGood(page, 'Add to Top');
  await leavePaymentApp(app, 'Decline');
  market.plan({ method: 'User/getWalletInfo', drop: true });
  await page.goto('/');
  await expect.poll(() => market.requests('User/getWalletInfo').length, { timeout: 15_000 }).toBeGreaterThan(2);
  expect(await record(page)).toMatchObject({ balance: 300 });
  market.plan({ method: 'User/getWalletInfo' });
  await page.reload();
  await expect.poll(() => record(page), { timeout: 15_000 }).toBeNull();
  await expect(message(page)).toHaveCount(0);
});

test('after a new ad, the message leads to its draft', async ({ page, market }) => {
  market.state().accounts.get(1)!.wallet.balance = 300;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  const title = page.getByLabel('Title', { exact: true }).filter({ visible: true });
  await title.fill('Two rooms');
  for (const name of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(page, name).click();
  await expect(text(page, 'Preview')).toBeVisible();
  await button(page, 'Next').click();
  await text(page, 'Post with Promotion').click();
  const app = await leaveForGood(page, /^Post \(/);
  await leavePaymentApp(app, 'Pay, and come back without a link');
  await page.goto('/');
  await message(page).getByRole('button', { name: 'Continue' }).click();
  await button(page, 'Continue Editing').click();
  await expect(title).toHaveValue('Two rooms');
});
