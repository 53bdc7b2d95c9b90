/*
 * Checks what people learn about a purchase that was interrupted between the payment app and the
 * order. The tests set the balance of account 1 in the marketplace's state, open the payment app,
 * and then close, hide or cover the page. Afterwards they look at the message on the page, at the
 * `unfinishedPurchase` record in local storage and at the requests that reached the marketplace.
 * The record outlives a page load and holds the balance from before the payment.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { receivePayment } from '../marketplace/services/Wallet';
import { expect, openApp, sendToApp, test } from './fixtures';
import { back, button, goBackTo, message, on, text, words } from './seen';
import { chooseCategory, comeBack, editAd, leavePaymentApp, openOwnAds, openPaymentApp, payInApp } from './ways';

const UNFINISHED = 'Your purchase isn’t finished';

/**
 * Tells two kinds of nothing apart: `null` if the app has cleared the record, `undefined` if there
 * is no stored state or no such field. `toBeNull` accepts the first alone, so it also proves that
 * the app has written its state.
 */
const record = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/app') ?? '{}').unfinishedPurchase);

/** Opens the payment app, then closes Kelvo, as phones may do in the background. Returns the payment app's page. */
async function leaveForGood(page: Page, name: string | RegExp) {
  const app = await openPaymentApp(page, button(page, name).last());
  // A picture of the same origin takes the place of the app: its scripts stop, while local storage
  // and the payment app's window remain.
  await page.goto('/tiles/1/1/1.png');
  return app;
}

/**
 * Has to change the marketplace before `openApp`, so that the app loads the ad as one of account
 * 1's without promotions. The balance of 300 is the number that the tests compare with later: more
 * means that money has come in. Without a seeded ad with photos in category 12, `Object.assign`
 * throws.
 */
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
  // At least three requests must have been lost before the record is checked, which shows that the
  // app asks again and keeps the record while it doesn't know the balance.
  await expect.poll(() => market.requests('User/getWalletInfo').length, { timeout: 15_000 }).toBeGreaterThan(2);
  expect(await record(page)).toMatchObject({ balance: 300 });
  market.plan({ method: 'User/getWalletInfo' });
  await page.reload();
  await expect.poll(() => record(page), { timeout: 15_000 }).toBeNull();
  // Means something only now: as long as the record was there, the message could still have come.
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

const processing = (page: Page) => words(page, 'Your payment is being processed.');

test('people who close the page before their money comes buy nothing, and are told when it is there', async ({
  page,
  market,
}) => {
  await openPromotion(page, market);
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, button(page, 'Add to Top').last(), 'Decline');
  await expect(processing(page)).toBeVisible();
  await back(page);
  // The money has to arrive after `back`: the page that waited for it has been left, so it is the
  // return to the app that must bring up the message.
  receivePayment(market.state(), 'TCFM-1-1', 500, 'Telcell');
  await comeBack(page);
  await expect(message(page)).toContainText(UNFINISHED);
  expect(market.requests('Item/payItemWallet')).toHaveLength(0);
});

test('a notification that covers the page doesn’t keep it from buying', async ({ page, market }) => {
  await openPromotion(page, market);
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, button(page, 'Add to Top').last());
  await expect(processing(page)).toBeVisible();
  await sendToApp(page, 'kelvo:push-tap', { data: { type: 'post_detail', post_id: '1005' } });
  await expect(button(page, 'Message')).toBeVisible();
  // The covered page sends the order itself, before anybody goes back to it.
  await expect.poll(() => market.requests('Item/payItemWallet').length).toBe(1);
  await back(page);
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeVisible();
});

test('people who have paid for an ad’s place and go on to its form aren’t told anything', async ({ page, market }) => {
  market.state().accounts.get(1)!.wallet.balance = 0;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Services');
  await words(page, 'Wallet').last().click();
  await payInApp(page, button(page, 'Add Funds').last());
  await expect(button(page, 'Continue')).toBeVisible();
  expect(await record(page)).toMatchObject({ what: 'placement in category 70' });
  await button(page, 'Continue').click();
  await expect.poll(() => record(page)).toBeNull();
});

test('nobody is told about a top-up for a draft that was posted since, even from a reopened form', async ({
  page,
  market,
}) => {
  market.plan({ method: 'Category/isPromotionComboEnabled', answer: { isEnabled: 1 } });
  market.state().accounts.get(1)!.wallet.balance = 300;
  await openOwnAds(page);
  await button(page, /^Drafts/).click();
  const { text: last } = on(page);
  const openOffer = async () => {
    await editAd(page);
    await last('Next').click();
    await expect(last('Preview')).toBeVisible();
    await last('Next').click();
  };
  await openOffer();
  await last('Post with Promotion').click();
  await payInApp(page, button(page, /^Post \(/), 'Come back without a link');
  await goBackTo(page, button(page, /^Drafts/));
  await openOffer();
  // Opening the form again mustn't clear the record, or the end of the test would prove nothing:
  // posting is what has to clear it.
  expect(await record(page)).toMatchObject({ balance: 300 });
  await last('Post without promotion').click();
  await expect(last('Your ad has been posted')).toBeVisible();
  await expect.poll(() => record(page)).toBeNull();
});
