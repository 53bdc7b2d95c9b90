/*
 * Buys bundles of ads and account plans through the app's pages, and compares what people see with
 * what the marketplace server received and stored. Tests change accounts directly in the server's
 * state, plan delayed or refused answers before the requests they are meant for, and then read
 * back requests, wallets and bundles. The business account has id 3 and the private one id 1.
 * Where timing matters, a gate holds an answer until people have moved on.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { back, button, message } from './seen';
import { leavePaymentApp, openPaymentApp, payInApp, signIn } from './ways';

const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });

/** Opens rows one after another, starting in the account menu. */
async function open(page: Page, rows: (string | RegExp)[], signedInAs: 'private' | 'business' = 'business') {
  const stored = { user: { account_type: signedInAs === 'business' ? 2 : 0 } };
  await openApp(page, { signedInAs, stored });
  await page.getByRole('tab', { name: 'Profile' }).click();
  for (const name of rows) await button(page, name).click();
}

/**
 * Merges the query and the body parts of the recorded requests into flat objects. A part wins over
 * a query entry of the same name, and whatever wasn't sent is undefined.
 */
const sent = (market: Marketplace, method: string) =>
  market
    .requests(`User/${method}`)
    .map(({ query, parts }) => ({ ...query, ...Object.fromEntries(parts.map(({ name, value }) => [name, value])) }));

const pay = (page: Page) => button(page, /^Pay \(/);

/**
 * The field is found by how its name starts, because its current value follows, as in "Category,
 * Jobs". Waiting for the new value at the end keeps the next step from acting on the old form.
 */
async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: new RegExp(`^${field}`) }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await button(page, 'Save').click();
  await expect(page.getByRole('combobox', { name: `${field}, ${option}` })).toBeVisible();
}

test('a bundle shows its price, can be bought, and is then in the list', async ({ page, market }) => {
  await open(page, ['Bundles']);
  // Not "Cars": the home feed beneath has that word, too.
  await expect(text(page, '91/100 renewals')).toBeVisible();
  await button(page, 'New Bundle').click();

  await choose(page, 'Category', 'Real estate');
  await choose(page, 'Number of ads', '5');
  await expect(pay(page)).toBeHidden();
  await choose(page, 'Category', 'Jobs');
  // Another category resets the number of ads to 0, so the request for Jobs below carries no
  // number.
  await expect(page.getByRole('combobox', { name: 'Number of ads, 0' })).toBeVisible();
  await choose(page, 'Subcategory', 'Vacancies');
  await choose(page, 'Number of ads', '20');
  await expect(text(page, '25,500\u00a0֏')).toBeVisible();
  // One request per choice, in order. With a subcategory, the category itself becomes the
  // subcategory's id: Jobs is 60, and after choosing Vacancies both fields hold 61.
  expect(
    sent(market, 'updateAddBundleParams').map(({ category, sub_categories, number_of_postings }) => [
      category,
      sub_categories,
      number_of_postings,
    ]),
  ).toEqual([
    ['20', undefined, undefined],
    ['20', undefined, '5'],
    ['60', undefined, undefined],
    ['61', '61', undefined],
    ['61', '61', '20'],
  ]);

  await pay(page).click();
  await expect(text(page, 'Vacancies')).toBeVisible();
  await expect(text(page, '20/20 ads')).toBeVisible();
  expect(sent(market, 'buyBundle')).toEqual([
    expect.objectContaining({
      category: '61',
      number_of_postings: '20',
      number_of_renewals: '0',
      number_of_republishes: '0',
    }),
  ]);
  // 34,500 is what remains after 25,500 has been paid, which means the account starts with 60,000.
  expect(market.state().accounts.get(3)?.wallet.balance).toBe(34_500);
});

test('a bundle doesn’t include ads in a category where they are free', async ({ page, market }) => {
  await open(page, ['Bundles', 'New Bundle']);
  await choose(page, 'Category', 'Electronics');
  await choose(page, 'Subcategory', 'Phones');
  await choose(page, 'Number of ads', '20');
  await expect(text(page, 'Ads of this category are free')).toBeVisible();
  await expect(pay(page)).toBeHidden();
  await choose(page, 'Number of renewals', '10');
  await expect(text(page, '450\u00a0֏')).toBeVisible();
  await pay(page).click();
  await expect(text(page, '10/10 renewals')).toBeVisible();
  // The 20 ads chosen above are free in this category and so aren't part of the bundle; the 450
  // paid for the renewals alone.
  expect(market.state().accounts.get(3)?.bundles[0].postings.from).toBe(0);
});

test('only the price of the latest choice can be paid; if it can’t be loaded, people can try again', async ({
  page,
  market,
}) => {
  await open(page, ['Bundles', 'New Bundle']);
  await choose(page, 'Category', 'Services');
  await choose(page, 'Number of ads', '5');
  await expect(text(page, '4,000\u00a0֏')).toBeVisible();

  // The answer for 100 ads is held until 10 ads have been chosen and priced. When it is let go it
  // is out of date, and must not replace the 8,000.
  const reply = createGate();
  market.plan({ method: 'User/updateAddBundleParams', times: 1, until: reply.opened });
  const late = answerTo(page, 'User/updateAddBundleParams');
  await choose(page, 'Number of ads', '100');
  await expect(pay(page)).toBeDisabled();
  await choose(page, 'Number of ads', '10');
  await expect(text(page, '8,000\u00a0֏')).toBeVisible();
  reply.open();
  await late;
  await expect(text(page, '8,000\u00a0֏')).toBeVisible();

  // Three ways to get no price: a server error, an answer without content, and a refusal. Each is
  // planned for one request, so "Try again" reaches the ordinary answer.
  for (const [renewals, failure] of [
    ['10', { status: 500 }],
    ['20', { answer: {} }],
    ['50', { answer: { error_msg: 'Closed' } }],
  ] as const) {
    market.plan({ method: 'User/updateAddBundleParams', times: 1, ...failure });
    await choose(page, 'Number of renewals', renewals);
    await expect(pay(page)).toBeHidden();
    await button(page, 'Try again').click();
    await expect(pay(page)).toBeEnabled();
  }

  market.plan({ method: 'User/buyBundle', times: 1, answer: { error_msg: 'Sold out' } });
  await pay(page).click();
  await expect(text(page, 'Sold out')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Close' }).click();
  await expect(pay(page)).toBeEnabled();
});

test('a bundle that costs more than one payment may bring is paid in two, and bought after the second', async ({
  page,
  market,
}) => {
  const { wallet } = market.state().accounts.get(3)!;
  // The bundle costs 112,500: 500 from the wallet, then payments of 100,000 and 12,000. The wallet
  // ends at 0 because nothing is left over.
  wallet.balance = 500;
  const amount = page.getByRole('textbox', { name: 'Amount' }).filter({ visible: true });
  await open(page, ['Bundles', 'New Bundle']);
  await choose(page, 'Category', 'Jobs');
  await choose(page, 'Subcategory', 'Vacancies');
  await choose(page, 'Number of ads', '100');
  // Declined payments leave the wallet at 500, so the first round of the loop below still asks for
  // the full 100,000.
  for (const app of ['Telcell', 'Idram']) {
    await page.getByRole('radio', { name: app }).click();
    await payInApp(page, pay(page), 'Decline');
    await expect(text(page, /^The money hasn’t reached your wallet yet/)).toBeInViewport();
  }
  for (const missing of ['100000', '12000']) {
    expect(sent(market, 'buyBundle')).toEqual([]);
    await expect(amount).toHaveValue(missing);
    // An emptied field goes back to the missing amount when it loses focus.
    await amount.fill('');
    await amount.blur();
    await expect(amount).toHaveValue(missing);
    await payInApp(page, pay(page));
  }
  await expect(text(page, '100/100 ads')).toBeVisible();
  expect(wallet.balance).toBe(0);
});

/**
 * Ways to leave while the purchase is under way, with the step that leads back to the list once it
 * has been answered.
 */
const interruptions: [what: string, leave: (page: Page) => Promise<void>, comeBack: (page: Page) => Promise<void>][] = [
  [
    'people went back',
    async (page) => {
      await back(page);
      await expect(text(page, '3/20 ads')).toBeVisible();
    },
    async () => {},
  ],
  [
    'a link opened an ad above its page',
    async (page) => {
      await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1005');
      await expect(button(page, 'Message').last()).toBeVisible();
    },
    async (page) => {
      // Going back waits until no progress bar is visible, so that it doesn't interrupt something
      // still loading.
      await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
      await back(page);
    },
  ],
];
for (const [what, leave, comeBack] of interruptions) {
  test(`a bundle is in the list even if ${what} before it was bought`, async ({ page, market }) => {
    await open(page, ['Bundles', 'New Bundle']);
    await choose(page, 'Category', 'Services');
    await choose(page, 'Number of ads', '5');
    const reply = createGate();
    market.plan({ method: 'User/buyBundle', times: 1, until: reply.opened });
    await pay(page).click();
    // The request must have reached the server before people leave; its answer is let go after
    // that.
    await expect.poll(() => sent(market, 'buyBundle')).toHaveLength(1);
    await leave(page);
    reply.open();
    await comeBack(page);
    await expect(text(page, '5/5 ads')).toBeVisible();
    await expect(pay(page)).toHaveCount(0);
  });
}

test('people whose session ends while they pay for a bundle are told about their money after signing in', async ({
  page,
  market,
}) => {
  // Five ads in Services cost 4,000, so a wallet of 500 forces a payment.
  market.state().accounts.get(3)!.wallet.balance = 500;
  await open(page, ['Bundles', 'New Bundle']);
  await choose(page, 'Category', 'Services');
  await choose(page, 'Number of ads', '5');
  const app = await openPaymentApp(page, pay(page));
  // The session ends while the payment app is open. The bundle then can't be bought on return, and
  // people have to hear of it after signing in.
  market.state().sessions.clear();
  await leavePaymentApp(app);
  await signIn(page, 'auto@kelvo.example', 'auto-local');
  await expect(message(page)).toContainText('Your purchase isn’t finished');
  expect(sent(market, 'buyBundle')).toEqual([]);
});

test('people who buy a bundle during another purchase return to that purchase', async ({ page, market }) => {
  await openApp(page, { path: '/kit#Money', signedInAs: 'business' });
  await page.getByRole('combobox', { name: /^Terms/ }).click();
  await page.getByRole('radio', { name: 'Bundle used up' }).click();
  await button(page, 'Sell it in a sheet').click();
  // One button is the page's, the other the sheet's.
  await expect(text(page, 'Purchase a Bundle')).toHaveCount(2);
  await text(page, 'Purchase a Bundle').last().click();
  await choose(page, 'Category', 'Services');
  await choose(page, 'Number of ads', '5');
  await pay(page).last().click();
  await expect(page.getByRole('combobox', { name: /^Category/ })).toHaveCount(0);
  // Sheets of the previous screen close shortly after a change of screens; this one must stay.
  await page.waitForTimeout(1500);
  await expect(text(page, 'Purchase a Bundle')).toHaveCount(2);
  await expect(button(page, 'Pay').last()).toBeInViewport();
  expect(sent(market, 'buyBundle')).toHaveLength(1);
});

test('a plan that is paid through a payment app is bought once', async ({ page, market }) => {
  await open(page, [/^Ani Sargsyan/, /^Account type/], 'private');
  // The evaluate call below doesn't wait for elements, so a first offer has to be there before it.
  await button(page, 'Get').first().waitFor();
  // Of two buttons pressed at once, only the last one opens its sheet.
  await page.evaluate(() => {
    const offers = [...document.querySelectorAll<HTMLElement>('[role=button]')].filter(
      (one) => one.textContent === 'Get',
    );
    // Clicking in reverse order makes the first offer the last one pressed, which is why the sheet
    // for Professional opens.
    offers.reverse().forEach((offer) => offer.click());
  });
  await expect(text(page, 'Get Professional')).toBeVisible();
  await expect(button(page, 'Pay')).toHaveCount(1);
  await payInApp(page, button(page, 'Pay'));
  await expect.poll(() => sent(market, 'changeAccountType')).toEqual([expect.objectContaining({ accountType: '1' })]);
  await expect(button(page, 'Add Funds')).toBeVisible();
  await expect(text(page, 'Professional')).toBeVisible();
  // A second request could still follow the first, so the count is taken again after half a
  // second.
  await page.waitForTimeout(500);
  expect(sent(market, 'changeAccountType')).toHaveLength(1);
  expect(market.state().accounts.get(1)).toMatchObject({ accountType: 1, wallet: { balance: 0 } });
});

test('the plans stay open after a purchase, even if they can’t be reloaded', async ({ page, market }) => {
  const account = market.state().accounts.get(1)!;
  account.wallet.balance = 5000;
  await open(page, ['Change'], 'private');
  await expect(text(page, 'Current Plan')).toBeVisible();
  // No number of times is given, so loading the plans keeps failing from here on, and the page has
  // to live with what it has.
  market.plan({ method: 'User/getAccountTypeForm', status: 500 });
  await button(page, 'Get').first().click();
  await button(page, 'Pay').click();
  await expect(button(page, 'Pay')).toHaveCount(0);
  await expect(text(page, '30 days')).toHaveCount(1);
  await expect(text(page, 'Current Plan')).toBeVisible();
  expect(account).toMatchObject({ accountType: 1, wallet: { balance: 0 } });
  await button(page, 'Back').click();
  await expect(button(page, 'Add Funds')).toBeVisible();
  await expect(text(page, 'Professional')).toBeVisible();
});
