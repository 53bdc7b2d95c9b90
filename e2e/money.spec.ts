import type { Page } from '@playwright/test';
import { expect, openApp, sendToApp, test } from './fixtures';

type Way = 'Pay' | 'Pay, and come back without a link' | 'Decline' | 'Come back without a link';

const pay = (page: Page) => page.getByRole('button', { name: 'Pay', exact: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Amount' });
const bought = (page: Page, times: number) => expect(page.getByText(`Bought: ${times}`)).toBeVisible();
const processing = (page: Page) => page.getByText('Your payment is being processed.');

/** Somebody with 1,500 ֏ in the wallet in front of a sample that costs more. */
async function openSample(page: Page, { price = 3000, stored = {} } = {}) {
  await openApp(page, { path: '/kit#Money', signedInAs: 'private', stored });
  if (price !== 3000) await page.getByRole('textbox', { name: 'Price' }).fill(`${price}`);
  await expect(page.getByText('1,500\u00a0֏').filter({ visible: true })).toBeVisible();
}

async function leaveToPay(page: Page) {
  const [app] = await Promise.all([page.waitForEvent('popup'), pay(page).click()]);
  return app;
}

/** Leaves for the payment app and comes back from it. */
async function payInApp(page: Page, way: Way = 'Pay') {
  const app = await leaveToPay(page);
  await Promise.all([app.waitForEvent('close'), app.getByRole('button', { name: way, exact: true }).click()]);
}

const recorded = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/app') ?? '{}').data?.lastStateBeforeAppRedirection);

test('who tops up through Idram gets what they pay for, once', async ({ page, market }) => {
  const purchases = () => market.requests().filter(({ method }) => method === 'Kit/buy').length;
  await openSample(page);
  const app = await leaveToPay(page);
  await expect(app.getByText('1,500\u00a0֏')).toBeVisible();
  await app.getByRole('button', { name: 'Pay', exact: true }).click();
  await bought(page, 1);
  await expect(page.getByText('0\u00a0֏', { exact: true }).filter({ visible: true })).toBeVisible();

  // The same link brings people back from the next payment, too.
  await payInApp(page);
  await bought(page, 2);
  await payInApp(page, 'Decline');
  await expect(page.getByText('There is not enough money in your wallet')).toBeVisible();
  expect(purchases()).toBe(3);
});

test('without a return link nothing is bought; when it comes after all, one purchase', async ({ page, market }) => {
  const purchases = () => market.requests().filter(({ method }) => method === 'Kit/buy').length;
  await openSample(page);
  await payInApp(page, 'Pay, and come back without a link');
  await expect(page.getByText('3,000\u00a0֏')).toHaveCount(2);
  await expect.poll(() => recorded(page)).toMatchObject({ screen: 'promotion', id: null, isPaymentCompleted: null });
  expect(purchases()).toBe(0);

  await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram');
  await bought(page, 1);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram?again');
  await page.waitForTimeout(500);
  expect(purchases()).toBe(1);
});

test.describe('a return that comes too late buys nothing', () => {
  const comeBack = async (page: Page) => {
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram');
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await page.waitForTimeout(700);
  };

  test('after a purchase by hand', async ({ page, market }) => {
    await openSample(page);
    await payInApp(page, 'Pay, and come back without a link');
    await pay(page).click();
    await bought(page, 1);
    market.state().accounts.get(1)!.wallet.balance = 9000;
    await comeBack(page);
    expect(market.requests().filter(({ method }) => method === 'Kit/buy')).toHaveLength(1);
  });

  test('after the sheet has closed', async ({ page, market }) => {
    await openSample(page);
    await page.getByRole('button', { name: 'Leave what is sold here' }).click();
    await page.getByRole('button', { name: 'Sell it in a sheet' }).click();
    await payInApp(page, 'Pay, and come back without a link');
    await page.keyboard.press('Escape');
    await expect(pay(page)).toHaveCount(0);
    await comeBack(page);
    expect(market.requests().filter(({ method }) => method === 'Kit/buy')).toHaveLength(0);
  });

  test('after a restart', async ({ page, market }) => {
    await openSample(page);
    await payInApp(page, 'Pay, and come back without a link');
    await expect.poll(() => recorded(page)).toMatchObject({ screen: 'promotion' });
    await page.reload();
    await expect(pay(page)).toBeVisible();
    expect(await recorded(page)).toMatchObject({ screen: 'promotion' });
    await comeBack(page);
    expect(market.requests().filter(({ method }) => method === 'Kit/buy')).toHaveLength(0);
  });
});

test('Telcell’s money gets its time; leaving and buying by hand meanwhile pays once', async ({ page, market }) => {
  const asked = () =>
    market
      .requests()
      .map(({ method }) => method)
      .filter((method) => /createTelcellBill|buy/.test(method));
  await openSample(page);
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page);
  await expect(processing(page)).toBeVisible();
  await page.waitForTimeout(5000);
  expect(asked()).toEqual(['User/createTelcellBill']);
  await bought(page, 1);
  await expect(processing(page)).toBeHidden();

  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, 'Decline');
  await expect(page.getByText(/^Your payment could not be completed/)).toBeVisible({ timeout: 15_000 });

  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page);
  await expect(processing(page)).toBeVisible();
  await page.getByRole('button', { name: 'Leave what is sold here' }).click();
  market.state().accounts.get(1)!.wallet.balance = 6000;
  await page.getByRole('button', { name: 'Come back to it' }).click();
  await pay(page).click();
  await bought(page, 1);
  await page.waitForTimeout(7000);
  expect(asked().filter((method) => method === 'Kit/buy')).toHaveLength(2);
});

test('only an amount that will do goes out', async ({ page }) => {
  let popups = 0;
  page.on('popup', () => (popups += 1));
  await openSample(page, { price: 6500 });
  await expect(field(page)).toHaveValue('5000');
  await field(page).fill('3000');
  await expect(page.getByText('The entered amount is less than the required balance.')).toBeVisible();
  await pay(page).click();
  await field(page).fill('');
  await expect(page.getByText('The entered amount is less than the required balance.')).toBeHidden();
  await pay(page).click();
  await expect(page.getByText(/^Please enter an amount between/)).toBeVisible();
  expect(popups).toBe(0);

  await field(page).blur();
  await expect(field(page)).toHaveValue('5000');
  const app = await leaveToPay(page);
  await expect(app.getByText('5,000\u00a0֏')).toBeVisible();
});

test('a purchase that isn’t answered may have gone through: it says so, and reads the wallet', async ({
  page,
  market,
}) => {
  await openSample(page, { price: 400 });
  for (const answer of [{ status: 500 }, { answer: {} }, { text: '' }]) {
    market.plan({ method: 'Kit/buy', times: 1, ...answer });
    const before = market.requests().length;
    await pay(page).click();
    await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();
    await expect
      .poll(() =>
        market
          .requests()
          .slice(before)
          .map(({ method }) => method),
      )
      .toEqual(['Kit/buy', 'User/getWalletInfo']);
  }
  await bought(page, 0);
});

test('pay waits for a wallet that isn’t known yet, and says when it can’t be read', async ({ page, market }) => {
  market.plan({ method: 'User/getWalletInfo', drop: true });
  await openApp(page, { path: '/kit#Money', signedInAs: 'private' });
  await pay(page).click();
  await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  market.plan({ method: 'User/getWalletInfo', merge: {} });
  await pay(page).click();
  await expect(field(page)).toHaveValue('1500');
  expect(market.requests().filter(({ method }) => method === 'Kit/buy')).toHaveLength(0);
});
