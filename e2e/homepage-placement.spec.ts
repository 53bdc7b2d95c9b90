/*
 * Drives the purchase of a homepage placement in a real browser, from the sheet on the business's
 * account page to the result. The fake marketplace is steered from the test: its state is changed
 * directly, planned replies replace or delay the usual ones, and the recorded requests show what
 * the app has sent. Each test waits for the price before it presses the button in the sheet,
 * because the offer is loaded when the sheet opens. Plans have to be set before the step that
 * sends the request they are meant for.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, holdRequest, test } from './fixtures';
import { button, message, words } from './seen';
import { payInApp } from './ways';

/** The price of 5,000 ֏, but not the wallet's 55,000 ֏. */
const price = (page: Page) => words(page, /^5,000/);

/**
 * Only clicks and doesn't wait for the offer, so callers check for the price or for an error next.
 */
const openSheet = (page: Page) => button(page, 'Promote on the homepage').click();

test('a business can top up its wallet to get on the homepage', async ({ page, market }) => {
  // 1,000 is less than the price of 5,000, so a payment has to come in before the placement can be
  // bought.
  market.state().accounts.get(3)!.wallet.balance = 1000;
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await openSheet(page);
  await expect(price(page)).toBeVisible();
  await payInApp(page, button(page, 'Place on Homepage').last());
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  // This check doesn't retry. It is reliable here because the success text, awaited just before,
  // shows that the purchase is over.
  expect(market.requests('User/addBusinessToHomepage')).toHaveLength(1);
  await expect(button(page, 'Learn more')).toHaveCount(0);

  await page.keyboard.press('Escape');
  await openSheet(page);
  await expect(words(page, 'Valid until')).toBeVisible();
  // Index 1 is the second button with this label. `toBeHidden` also passes if there is no such
  // button.
  await expect(button(page, 'Place on Homepage').nth(1)).toBeHidden();
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, 'Ararat Auto')).toBeVisible();
});

test('if one payment can’t bring enough, nothing is bought before the second', async ({ page, market }) => {
  const { wallet } = market.state().accounts.get(3)!;
  wallet.balance = 0;
  // One payment brings 3,000 at most, so the price of 5,000 takes two from an empty wallet: 3,000,
  // and then the remaining 2,000.
  market.plan({ method: 'User/me', merge: { payments: { minAmount: 500, maxAmount: 3000 } } });
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await openSheet(page);
  for (const amount of ['3000', '2000']) {
    // In the second round this runs after the first payment, and proves that 3,000 in the wallet
    // didn't start a purchase.
    expect(market.requests('User/addBusinessToHomepage')).toHaveLength(0);
    await expect(page.getByRole('textbox', { name: 'Amount' })).toHaveValue(amount);
    await payInApp(page, button(page, 'Place on Homepage').last());
  }
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  // 3,000 + 2,000 − 5,000 leaves nothing.
  expect(wallet.balance).toBe(0);
});

test('the sheet loads a new offer each time it opens, and shows why there is none', async ({ page, market }) => {
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await openSheet(page);
  await expect(price(page)).toBeInViewport();
  await page.keyboard.press('Escape');
  // Waits until the first sheet is gone, so that its price can't be mistaken for one in the next
  // sheet.
  await expect(price(page)).toHaveCount(0);

  const reply = createGate();
  market.plan({
    method: 'User/getBusinessHomepageInfo',
    times: 1,
    until: reply.opened,
    answer: { errorMessage: 'Not today' },
  });
  await openSheet(page);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
  // The answer is still held back, so a price here could only be left over from the first offer.
  await expect(price(page)).toHaveCount(0);
  reply.open();
  // Once in the message, once in the sheet beneath it.
  await expect(words(page, 'Not today')).toHaveCount(2);
  // The first Escape closes the message and leaves the text in the sheet; the second closes the
  // sheet as well.
  await page.keyboard.press('Escape');
  await expect(words(page, 'Not today')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(words(page, 'Not today')).toHaveCount(0);

  // An answer with neither an offer nor an error still has to lead to "Try again". It is planned
  // for one request, so the next one gets the usual offer.
  market.plan({ method: 'User/getBusinessHomepageInfo', times: 1, answer: {} });
  await openSheet(page);
  await words(page, 'Try again').click();
  await expect(price(page)).toBeVisible();

  market.plan({ method: 'User/addBusinessToHomepage', times: 1, answer: { error_msg: 'Ask later' } });
  await button(page, 'Place on Homepage').last().click();
  await expect(words(page, 'Ask later')).toBeVisible();
  // Closes only the message about the refused purchase. The sheet stays open with its price, so
  // people can try again.
  await page.keyboard.press('Escape');
  await expect(words(page, 'Ask later')).toHaveCount(0);
  await expect(price(page)).toBeVisible();
});

for (const method of ['User/getWalletInfo', 'User/addBusinessToHomepage']) {
  test(`if the session has ended before ${method}, the login shows without a message over it`, async ({
    page,
    market,
  }) => {
    await openApp(page, { path: '/account', signedInAs: 'business' });
    await openSheet(page);
    await expect(price(page)).toBeInViewport();
    const send = await holdRequest(page, method);
    const answer = answerTo(page, method);
    // Waiting starts together with the click, so the request can't slip by unnoticed. It is held
    // at this point, and the sessions end before the server gets to see it.
    await Promise.all([page.waitForRequest(`**/api/${method}/**`), button(page, 'Place on Homepage').last().click()]);
    market.state().sessions.clear();
    send();
    // Without this wait, the check for no message could pass before the app has had any answer to
    // react to.
    await answer;
    await expect(button(page, 'Login')).toBeVisible();
    await expect(message(page)).toHaveCount(0);
  });
}

test('a sheet that is opened again during the purchase shows the result', async ({ page, market }) => {
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await openSheet(page);
  await expect(price(page)).toBeInViewport();
  const reply = createGate();
  // No answer is planned, only a delay: once the gate opens, the purchase succeeds as usual.
  market.plan({ method: 'User/addBusinessToHomepage', times: 1, until: reply.opened });
  await button(page, 'Place on Homepage').last().click();
  await expect(words(page, 'Your payment is being processed.')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(words(page, 'Your payment is being processed.')).toHaveCount(0);
  await openSheet(page);
  // The purchase was started from the first sheet, but its result has to reach the second one,
  // which was opened while the answer was pending.
  reply.open();
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  await expect(button(page, 'Place on Homepage').nth(1)).toBeHidden();
});
