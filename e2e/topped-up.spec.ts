/*
 * Follows people through paying: they leave for a payment app in a popup, come back in different
 * ways, and the app has to notice the money whenever it arrives. `leaveToPay` covers a trip there
 * and back, while `receivePayment` adds money from the server's side, as a payment that arrives
 * late. Tests then compare the balance on screen, and some count the bills requested to show that
 * no payment is started twice.
 */
import type { Locator, Page } from '@playwright/test';
import { receivePayment } from '../marketplace/services/Wallet';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { chooseCategory, comeBack, countPayments, leavePaymentApp, openPaymentApp, type WayBack } from './ways';

/** Opens the payment app and returns. Resolves when the app has begun to check the wallet. */
async function leaveToPay(page: Page, label: string, way: WayBack) {
  const app = await openPaymentApp(page, button(page, label).last());
  // Set up before leaving, because the return itself causes the wallet check, and a later listener
  // could miss it.
  const isNoticed = page.waitForRequest(/getWalletInfo/);
  await leavePaymentApp(app, way);
  await isNoticed;
}

/**
 * A no-break space joins the amount and the sign. Written as an escape, it can't be mistaken for
 * an ordinary one.
 */
const balance = (page: Page, text: string) => words(page, `${text}\u00a0֏`);

test('the account shows a top-up however people return, and stays open', async ({ page, market }) => {
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, 'Add Funds').click();
  await leaveToPay(page, 'Pay', 'Pay, and come back without a link');
  await expect(button(page, 'Pay')).toHaveCount(0);
  await expect(balance(page, '4,500')).toBeVisible();

  // Telcell's money arrives after people have returned and gone on to another screen.
  await button(page, 'Add Funds').click();
  await page.getByRole('tab', { name: 'Telcell' }).click();
  // A double tap on a slow phone: the second tap comes before the loading veil covers the button.
  await button(page, 'Pay').evaluate((pay: HTMLElement) =>
    pay.addEventListener('click', () => pay.click(), { once: true }),
  );
  market.plan({ method: 'User/getWalletInfo', times: 2, delay: 100 });
  // Listens from the moment the popup opens for the next load of the profile data. The count taken
  // afterwards is the base for the check below that the late money causes exactly one more load.
  const menu = page.waitForEvent('popup').then(() => answerTo(page, 'User/getProfileData'));
  await leaveToPay(page, 'Pay', 'Come back without a link');
  await menu;
  const menus = market.requests('User/getProfileData').length;
  // With a payment still pending, this press has to wait for the money and not ask for a second
  // bill. The count of one at the end covers this press and the double tap.
  await button(page, 'Pay').click();
  await expect(words(page, 'Your payment is being processed.')).toBeVisible();
  await back(page);
  await expect(button(page, 'Pay')).toHaveCount(0);
  receivePayment(market.state(), 'TCFM-1-1', 3000, 'Telcell');
  await expect(balance(page, '7,500')).toBeVisible();
  await expect.poll(() => market.requests('User/getProfileData').length).toBe(menus + 1);
  expect(market.requests('User/createTelcellBill')).toHaveLength(1);
});

// The first round leaves by the button on screen, the second by going back.
test('the wallet opens above the account menu, and back returns there', async ({ page }) => {
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, 'Wallet').click();
  await expect(page.getByRole('heading', { name: 'Wallet' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Add Funds')).toBeVisible();
  await button(page, 'Wallet').click();
  await expect(button(page, 'Pay')).toBeVisible();
  await back(page);
  await expect(button(page, 'Add Funds')).toBeVisible();
});

test('a press soon after a Telcell payment waits for the money, and opens no second invoice', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/kit#Money', signedInAs: 'private' });
  await expect(balance(page, '1,500')).toBeVisible();
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await leaveToPay(page, 'Pay', 'Come back without a link');
  // Pressed while the bill is unpaid. Once the 1,500 ֏ arrive, the purchase goes through without
  // another press.
  await button(page, 'Pay').click();
  await expect(words(page, 'Your payment is being processed.')).toBeVisible();
  receivePayment(market.state(), 'TCFM-1-1', 1500, 'Telcell');
  await expect(words(page, 'Bought: 1')).toBeVisible();
  expect(market.requests('User/createTelcellBill')).toHaveLength(1);
});

test('a paid ad can be continued once the money is there, and its form shows the balance', async ({ page, market }) => {
  market.state().accounts.get(1)!.wallet.balance = 0;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Services');
  await words(page, 'Wallet').last().click();
  await leaveToPay(page, 'Add Funds', 'Decline');
  const error = words(page, /^The money hasn’t reached your wallet yet/);
  await expect(error).toBeVisible();
  // Arrives after the first check has failed. The next return has to find it and remove the error;
  // the second trip then brings the balance to 1,000.
  receivePayment(market.state(), 'IDWM-1-1', 400, 'Idram');
  await comeBack(page);
  await expect(error).toHaveCount(0);
  await leaveToPay(page, 'Add Funds', 'Pay');
  await button(page, 'Continue').click();
  await expect(words(page, 'Wallet Balance')).toBeVisible();
  await expect(balance(page, '1,000')).toHaveCount(2);
});

test('after a refusal the sheet shows the new price; another choice corrects the amount and clears its error', async ({
  page,
  market,
}) => {
  const { wallet } = market.state().accounts.get(1)!;
  // Enough for the first price of 5,000. Once the price is 6,000, 6,000 − 5,200 = 800 is missing,
  // and the amount field has to ask for that.
  wallet.balance = 5200;
  await openApp(page, { signedInAs: 'private', path: '/account', stored: { user: { account_type: 0 } } });
  await button(page, 'Change').click();
  await button(page, 'Get').first().click();
  await expect(balance(page, '5,000').last()).toBeVisible();
  const dearer = { id: 2, value: 1, label: 'Professional', price: 6000, valid_for: '30 days', is_available_to_buy: 1 };
  // Has no `times`, unlike the refusal, so the form keeps the dearer price each time it is loaded
  // from now on.
  market.plan({ method: 'User/getAccountTypeForm', merge: { options: [dearer] } });
  market.plan({ method: 'User/changeAccountType', times: 1, answer: { error_msg: 'Not enough money' } });
  await button(page, 'Pay').click();
  await expect(message(page)).toContainText('Not enough money');
  await message(page).getByRole('button', { name: 'Close' }).click();
  await expect(balance(page, '6,000').last()).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('800');

  const ad = [...market.state().ads.values()].findLast(({ categoryId, photos }) => categoryId === 12 && photos.length)!;
  Object.assign(ad, { sellerId: 1, promotions: {} });
  wallet.balance = 300;
  await page.goto(`/am/item/${ad.id}`);
  await button(page, 'Make top').click();
  const tile = (name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });
  const amount = page.getByRole('textbox').filter({ visible: true });
  await expect(amount).toHaveValue('300');
  await amount.fill('100');
  await button(page, 'Add to Top').last().click();
  await expect(words(page, /^Please enter an amount between/)).toBeVisible();
  // The typed 100 is too little. Choosing another duration has to replace it, with 700 for 7 days
  // and 300 for 3, and the error has to go with it.
  await tile('7 days').click();
  await expect(amount).toHaveValue('700');
  await expect(words(page, /^Please enter an amount between/)).toHaveCount(0);
  await tile('3 days').click();
  await expect(amount).toHaveValue('300');
  await expect(words(page, /^Please enter an amount between/)).toHaveCount(0);
});

test('Telcell doesn’t open for people who have closed the page before the bill is ready', async ({ page, market }) => {
  const payments = countPayments(page);
  const closePage = async (pay: Locator) => {
    const bill = createGate();
    market.plan({ method: 'User/createTelcellBill', times: 1, until: bill.opened });
    // The popup opens with the click, before there is a bill to pay. The listeners have to be in
    // place by then, so all three are started together.
    const [app] = await Promise.all([
      page.waitForEvent('popup'),
      page.waitForRequest(/createTelcellBill/),
      pay.click(),
    ]);
    await back(page);
    await expect(pay).toHaveCount(0);
    // The app has to close the waiting popup itself once the bill comes, as the page that asked
    // for it is gone.
    const isClosed = app.waitForEvent('close');
    bill.open();
    await isClosed;
  };
  await openApp(page, { path: '/account', signedInAs: 'private', stored: { user: { account_type: 0 } } });
  await button(page, 'Add Funds').click();
  await page.getByRole('tab', { name: 'Telcell' }).click();
  await closePage(button(page, 'Pay'));
  // The same again from the sheet for changing the account type, which has its own choice of
  // payment and its own button.
  await button(page, 'Change').click();
  await button(page, 'Get').first().click();
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await closePage(button(page, 'Pay'));
  expect(payments()).toBe(0);
});
