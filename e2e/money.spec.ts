/*
 * Buys a sample on the kit page and tops up the wallet, with the payment app in a popup and the
 * marketplace steered by plans. The usual path is: "Pay" loads the wallet, a popup asks for the
 * missing sum, and the app buys once the return link or the money has come. Most tests start from
 * a price of 3,000 ֏ and a balance of 1,500 ֏, so 1,500 ֏ are missing. The number of `Kit/buy`
 * requests and the balance on the server show whether something was paid twice, which the screen
 * alone couldn't prove.
 */
import type { Page } from '@playwright/test';
import type { Plan } from '../marketplace/http/steering';
import { receivePayment } from '../marketplace/services/Wallet';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { comeBack, leavePaymentApp, payInApp } from './ways';

/**
 * Without `exact`, the name would also match longer ones such as "Payments".
 */
const pay = (page: Page) => page.getByRole('button', { name: 'Pay', exact: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Amount' });
/**
 * Returns the pending expectation, so each caller has to await it.
 */
const bought = (page: Page, times: number) => expect(page.getByText(`Bought: ${times}`)).toBeVisible();
const processing = (page: Page) => page.getByText('Your payment is being processed.');

/** Opens the kit page's sample purchase, with 1,500 ֏ in the wallet. */
async function openSample(page: Page, { price = 3000, stored = {} } = {}) {
  await openApp(page, { path: '/kit#Money', signedInAs: 'private', stored });
  // The page starts with a price of 3,000, so the field is touched for other prices alone.
  if (price !== 3000) await page.getByRole('textbox', { name: 'Price' }).fill(`${price}`);
  // Waits for the balance, so that the wallet is loaded before a test presses "Pay".
  await expect(page.getByText('1,500\u00a0֏').filter({ visible: true })).toBeVisible();
}

async function leaveToPay(page: Page) {
  // The wait for the popup starts before the click. The other way round, the popup could open
  // before anybody listens, and the wait would time out.
  const [app] = await Promise.all([page.waitForEvent('popup'), pay(page).click()]);
  return app;
}

/**
 * Reads what the app has noted in its storage before it sends people to a payment. Gives undefined
 * while there is no such note.
 */
const recorded = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/app') ?? '{}').data?.lastStateBeforeAppRedirection);

test('a top-up through Idram pays for the purchase, once', async ({ page, market }) => {
  const purchases = () => market.requests('Kit/buy').length;
  await openSample(page);
  const app = await leaveToPay(page);
  // The missing part of the price: 3,000 − 1,500.
  await expect(app.getByText('1,500\u00a0֏')).toBeVisible();
  await leavePaymentApp(app);
  await bought(page, 1);
  // 1,500 + 1,500 − 3,000 leaves nothing. `exact` matters here, since "1,500 ֏" ends with the same
  // characters.
  await expect(page.getByText('0\u00a0֏', { exact: true }).filter({ visible: true })).toBeVisible();

  // The second payment returns through the same link, which has to work again.
  await payInApp(page, pay(page));
  await bought(page, 2);
  await payInApp(page, pay(page), 'Decline');
  await expect(page.getByText(/^The money hasn’t reached your wallet yet/)).toBeVisible();
  expect(purchases()).toBe(2);
});

test('nothing is bought until the return link comes, and then only once', async ({ page, market }) => {
  const purchases = () => market.requests('Kit/buy').length;
  await openSample(page);
  await payInApp(page, pay(page), 'Pay, and come back without a link');
  // The money is there, 1,500 + 1,500 = 3,000, and would be enough for the purchase. Still, the
  // app has to wait for the link.
  await expect(page.getByText('3,000\u00a0֏')).toHaveCount(2);
  await expect.poll(() => recorded(page)).toMatchObject({ screen: 'promotion', id: null, isPaymentCompleted: null });
  expect(purchases()).toBe(0);

  await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram');
  await bought(page, 1);
  await comeBack(page);
  // The query makes this link differ from the first, so comparing links wouldn't be enough to
  // prevent a second purchase.
  await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram?again');
  await page.waitForTimeout(500);
  expect(purchases()).toBe(1);
});

test.describe('a return that comes too late buys nothing', () => {
  // Tries the ways of returning one after the other: the window comes back, the link arrives, the
  // window comes back again. The pause at the end gives an unwanted purchase time to show up in
  // the log.
  const comeBackLate = async (page: Page) => {
    await comeBack(page);
    await sendToApp(page, 'kelvo:link', 'kelvo://payment/idram');
    await comeBack(page);
    await page.waitForTimeout(700);
  };

  test('after a purchase by hand', async ({ page, market }) => {
    await openSample(page);
    await payInApp(page, pay(page), 'Pay, and come back without a link');
    await pay(page).click();
    await bought(page, 1);
    // Enough for three more purchases, so a lack of money can't be the reason why nothing is
    // bought.
    market.state().accounts.get(1)!.wallet.balance = 9000;
    await comeBackLate(page);
    expect(market.requests('Kit/buy')).toHaveLength(1);
  });

  test('after the sheet has closed', async ({ page, market }) => {
    await openSample(page);
    await page.getByRole('button', { name: 'Leave what is sold here' }).click();
    await page.getByRole('button', { name: 'Sell it in a sheet' }).click();
    await payInApp(page, pay(page), 'Pay, and come back without a link');
    await page.keyboard.press('Escape');
    await expect(pay(page)).toHaveCount(0);
    await comeBackLate(page);
    expect(market.requests('Kit/buy')).toHaveLength(0);
  });

  test('after a restart; the account shows the money', async ({ page, market }) => {
    await openSample(page);
    const app = await leaveToPay(page);
    // The note must be stored before the reload, or the app would start again without knowing of
    // the payment.
    await expect.poll(() => recorded(page)).toMatchObject({ screen: 'promotion' });
    await page.reload();
    await expect(pay(page)).toBeVisible();
    expect(await recorded(page)).toMatchObject({ screen: 'promotion' });
    // The payment ends after the restart. The app then leads to the account with 1,500 + 1,500 =
    // 3,000 ֏, and leaves the purchase to people.
    await leavePaymentApp(app);
    await expect(page.getByRole('tab', { name: 'Profile' })).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByText('3,000\u00a0֏').filter({ visible: true })).toBeVisible();
    expect(market.requests('Kit/buy')).toHaveLength(0);
  });
});

test('the app waits for Telcell’s money, and buying by hand meanwhile pays only once', async ({ page, market }) => {
  // Keeps just the bills and the purchases, in order, so that the repeated loading of the wallet
  // doesn't disturb the comparison.
  const asked = () =>
    market
      .requests()
      .map(({ method }) => method)
      .filter((method) => /createTelcellBill|buy/.test(method));
  await openSample(page);
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, pay(page));
  await expect(processing(page)).toBeVisible();
  await page.waitForTimeout(5000);
  // Five seconds later there is still nothing but the bill: no purchase is tried before the money
  // has arrived.
  expect(asked()).toEqual(['User/createTelcellBill']);
  await bought(page, 1);
  await expect(processing(page)).toBeHidden();

  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, pay(page), 'Decline');
  await expect(page.getByText(/^The money hasn’t reached your wallet yet/)).toBeVisible();

  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, pay(page));
  await expect(processing(page)).toBeVisible();
  await page.getByRole('button', { name: 'Leave what is sold here' }).click();
  // Twice the price, so both the purchase by hand and one by the waiting payment could be paid.
  // That makes a double purchase possible, and the test able to notice it.
  market.state().accounts.get(1)!.wallet.balance = 6000;
  await page.getByRole('button', { name: 'Come back to it' }).click();
  await pay(page).click();
  // The counter starts anew when the sample is opened again, so it says 1 although this is the
  // second purchase of the test.
  await bought(page, 1);
  // Time for the abandoned wait to end. Two requests in all are right: one after the first
  // payment, one by hand.
  await page.waitForTimeout(7000);
  expect(asked().filter((method) => method === 'Kit/buy')).toHaveLength(2);
});

test('a purchase continues when people leave its screen and open it again', async ({ page, market }) => {
  await openSample(page);
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await payInApp(page, pay(page));
  await expect(processing(page)).toBeVisible();
  await page.getByRole('button', { name: 'Leave what is sold here' }).click();
  await page.getByRole('button', { name: 'Come back to it' }).click();
  await bought(page, 1);
  // Leaving the screen neither cancels the waiting purchase nor starts a second one on return.
  expect(market.requests('Kit/buy')).toHaveLength(1);
});

test('the payment window opens at the press itself, and closes if there is nothing to pay', async ({
  page,
  market,
}) => {
  const account = market.state().accounts.get(1)!;
  /** Presses "Pay". The payment window is still empty while the wallet loads. */
  const press = async (end: Partial<Plan>) => {
    const { open, opened } = createGate();
    // The wallet's reply is held until `open()`, so the popup's address is read while the app
    // can't know the sum yet. `end` is spread last and can turn the held reply into a failure.
    market.plan({ method: 'User/getWalletInfo', times: 1, until: opened, ...end });
    const app = await leaveToPay(page);
    expect(app.url()).toBe('about:blank');
    open();
    return app;
  };
  // Polls, because the app closes the window some time after the reply.
  const isClosed = (app: Page) => expect.poll(() => app.isClosed()).toBe(true);

  await openSample(page);
  await isClosed(await press({ status: 500, answer: {} }));
  await page.getByRole('button', { name: 'Close' }).click();
  const app = await press({});
  await expect(app.getByText('1,500\u00a0֏')).toBeVisible();
  // A payment page that is already open stays when another press fails.
  market.plan({ method: 'User/getWalletInfo', times: 1, status: 500, answer: {} });
  await pay(page).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await leavePaymentApp(app, 'Decline');

  await expect(page.getByText(/^The money hasn’t reached your wallet yet/)).toBeVisible();
  // Exactly the price. The window still opens at the press, since the balance isn't known then,
  // and closes when nothing turns out to be missing; the purchase goes on without it.
  account.wallet.balance = 3000;
  await isClosed(await press({}));
  await bought(page, 1);

  await page.goto('/account');
  await page.getByRole('button', { name: 'Add Funds' }).click();
  await expect(field(page)).toHaveValue('3000');
  // Without a session the held wallet request can't succeed. The empty window must not stay
  // behind, and people are asked to log in.
  market.state().sessions.clear();
  await isClosed(await press({}));
  await expect(page.getByRole('button', { name: 'Login', exact: true })).toBeVisible();
});

test('the payment app only opens for an amount that is allowed and sufficient', async ({ page }) => {
  let popups = 0;
  page.on('popup', () => (popups += 1));
  await openSample(page, { price: 6500 });
  // The missing part is suggested: 6,500 − 1,500 = 5,000. The 3,000 typed next is too little for
  // the purchase, even if it could be paid in.
  await expect(field(page)).toHaveValue('5000');
  await field(page).fill('3000');
  await expect(page.getByText('The entered amount is less than the required balance.')).toBeVisible();
  await pay(page).click();
  await field(page).fill('');
  await expect(page.getByText('The entered amount is less than the required balance.')).toBeHidden();
  await pay(page).click();
  await expect(page.getByText(/^Please enter an amount between/)).toBeVisible();
  // Neither press has opened a window, though the second had an empty field.
  expect(popups).toBe(0);

  // An empty field gets the missing sum back when it loses the focus, and with it the payment can
  // start.
  await field(page).blur();
  await expect(field(page)).toHaveValue('5000');
  const app = await leaveToPay(page);
  await expect(app.getByText('5,000\u00a0֏')).toBeVisible();
});

test('after a purchase without a valid answer, the app shows an error and reloads the wallet', async ({
  page,
  market,
}) => {
  // The wallet covers a price of 400, so no payment app comes between the press and the purchase.
  await openSample(page, { price: 400 });
  // An error status, an answer without content and an answer without even JSON: each must count as
  // unknown, not as bought.
  for (const plan of [{ status: 500, answer: {} }, { answer: {} }, { text: '' }]) {
    market.plan({ method: 'Kit/buy', times: 1, ...plan });
    const before = market.requests().length;
    await pay(page).click();
    await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();
    // The wallet is loaded before the purchase, and once more after it, because the lost answer
    // leaves open whether money was taken.
    await expect
      .poll(() =>
        market
          .requests()
          .slice(before)
          .map(({ method }) => method),
      )
      .toEqual(['User/getWalletInfo', 'Kit/buy', 'User/getWalletInfo']);
  }
  await bought(page, 0);
});

test('if the wallet shows that a purchase with a lost answer was made, it isn’t paid again', async ({
  page,
  market,
}) => {
  const balance = () => market.state().accounts.get(1)!.wallet.balance;
  await openSample(page, { price: 400 });
  // The server makes the purchase, but answers with an error.
  market.plan({ method: 'Kit/buy', status: 500 });
  await pay(page).click();
  await bought(page, 1);
  // 1,500 − 400: paid once. The plan for `Kit/buy` has no `times`, so the answers to later
  // purchases are lost as well.
  expect(balance()).toBe(1100);

  // While the wallet can't be loaded, the app can't know whether the purchase was made.
  market.plan({ method: 'User/getWalletInfo', status: 500 });
  // Two presses that end in an error must not add up to several payments.
  for (let press = 0; press < 2; press += 1) {
    await pay(page).click();
    await page.getByRole('button', { name: 'Close' }).click();
  }
  market.plan({ method: 'User/getWalletInfo', merge: {} });
  await pay(page).click();
  await bought(page, 2);
  // 1,100 − 400: of the three presses since the last check, just one has cost money.
  expect(balance()).toBe(700);
});

test('"Pay" waits until the wallet is loaded, and shows an error if it can’t be', async ({ page, market }) => {
  market.plan({ method: 'User/getWalletInfo', drop: true });
  await openApp(page, { path: '/kit#Money', signedInAs: 'private' });
  await pay(page).click();
  await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  // An empty `merge` lets the server's own answers through again, which ends the dropped requests.
  market.plan({ method: 'User/getWalletInfo', merge: {} });
  await pay(page).click();
  // Now the balance is known, and with it the missing 3,000 − 1,500. Nothing was bought on the
  // press that came too early.
  await expect(field(page)).toHaveValue('1500');
  expect(market.requests('Kit/buy')).toHaveLength(0);
});

const openAt = async (page: Page, name: string) => {
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await page.getByRole('button', { name, exact: true }).click();
};

test('the wallet can be topped up without a purchase, and the account shows the new balance', async ({
  page,
  market,
}) => {
  await openAt(page, 'Add Funds');
  const sum = page.getByRole('textbox', { name: 'Amount' }).last();
  await expect(sum).toHaveValue('3000');
  // The comma disappears from the field. The sum of 250,000 is refused as too high, while 100,000
  // is accepted.
  await sum.fill('250,000');
  await expect(sum).toHaveValue('250000');
  await pay(page).last().click();
  await expect(page.getByText(/^Please enter an amount between/)).toBeVisible();
  await sum.fill('100000');
  await expect(page.getByText(/^Please enter an amount between/)).toBeHidden();
  await page.getByRole('tab', { name: 'EasyPay' }).click();
  await expect(page.getByText(/Enter your wallet number:/)).toContainText(
    market.state().accounts.get(1)!.wallet.number,
  );
  await page.getByRole('tab', { name: 'Telcell' }).click();
  await payInApp(page, pay(page).last());
  // 1,500 + 100,000. The form has closed too, so no "Pay" is left.
  await expect(page.getByText('101,500\u00a0֏')).toBeVisible();
  await expect(pay(page)).toHaveCount(0);
});

const scrollToEnd = async (page: Page, times: number) => {
  await page.mouse.move(200, 500);
  for (let i = 0; i < times; i += 1) {
    await page.mouse.wheel(0, 3000);
    // The pause lets a page load and make the list longer before the next turn of the wheel.
    await page.waitForTimeout(150);
  }
};

test('the list of payments loads page by page, and shows receipts', async ({ page, market }) => {
  const asked = () => market.requests('User/getPayments').map(({ query }) => query.pg);
  await openAt(page, 'Payments');
  const receipts = page.getByRole('button', { name: 'Electronic receipt' });
  // Fails one request: the first round meets the error and the second the receipt, so a failure
  // must not be remembered.
  market.plan({ method: 'Ehdm/getReceipt', times: 1, status: 500 });
  for (const outcome of ['There has been an error communicating with the server', 'Paid by']) {
    await receipts.first().click();
    await receipts.filter({ hasText: 'Electronic receipt' }).click();
    await expect(page.getByText(outcome)).toBeInViewport();
    await page.keyboard.press('Escape');
    await expect(page.getByText(outcome)).toBeHidden();
  }
  await scrollToEnd(page, 20);
  // Twenty turns of the wheel ask for each page once, and stop after the third.
  await expect.poll(asked).toEqual(['1', '2', '3']);

  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  // The payment arrives while the list is closed; opening it again has to show the new row.
  receivePayment(market.state(), 'IDWM-1-1', 777, 'Idram');
  await page.getByRole('button', { name: 'Payments', exact: true }).click();
  // The amount is below the large title, not covered by it.
  await expect.poll(async () => (await page.getByText('777\u00a0֏').boundingBox())?.y).toBeGreaterThan(100);
});

test('the list of operations loads until an empty page, and shows rows with the same id', async ({ page, market }) => {
  const asked = () => market.requests('User/getWalletLog').map(({ query }) => query.pg);
  const row = (id: number, what: string) => ({ id, date: '1.1.2026', payment_type: what, amount: '−5' });
  // The latest plan is used first, so read these from the bottom: page 1 has two rows, page 2 has
  // one, and the pages after that are empty. Page 2 claims to be the last, yet page 3 is asked
  // for, since just an empty page ends the list. The rows share the id 1, and none may be taken
  // for another.
  market.plan({ method: 'User/getWalletLog', answer: { list: [] } });
  market.plan({ method: 'User/getWalletLog', times: 1, answer: { list: [row(1, 'Third')], isLastPage: 1 } });
  market.plan({
    method: 'User/getWalletLog',
    times: 1,
    answer: { list: [row(1, 'First'), row(1, 'Second')], isLastPage: 0 },
  });
  await openAt(page, 'Operations');
  for (const what of ['First', 'Second', 'Third']) await expect(page.getByText(what)).toBeVisible();
  await expect.poll(asked).toEqual(['1', '2', '3']);
  await scrollToEnd(page, 3);
  expect(asked()).toHaveLength(3);
});

test('payments with a server message show as empty; a failed next page replaces the list with a retry', async ({
  page,
  market,
}) => {
  // The message is merged into an otherwise normal answer; the app shows its own text for an empty
  // list instead of it.
  market.plan({ method: 'User/getPayments', times: 1, merge: { message: 'Nothing yet' } });
  await openAt(page, 'Payments');
  await expect(page.getByText("You've Not Made Any Payments Yet")).toBeVisible();
  await expect(page.getByText('Nothing yet')).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();

  await openAt(page, 'Operations');
  await expect(page.getByText('Bonus').first()).toBeVisible();
  // Planned after the first page is on the screen, so the failure hits the next one.
  market.plan({ method: 'User/getWalletLog', times: 1, status: 500 });
  await scrollToEnd(page, 10);
  await page.getByText('Try again').click();
  await expect(page.getByText('Bonus').first()).toBeVisible();
});
