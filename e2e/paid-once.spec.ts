import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { chooseCategory, payInApp } from './ways';

const FAILED = 'There has been an error communicating with the server';
const NO_FUNDS = 'You do not have sufficient funds';

/** The server does its work, and nobody hears of it. The line takes its time to go. */
const lost = { lose: true, delay: 300 };

/** It does nothing. */
const inVain = { status: 500, answer: {} };

const walletOf = (market: Marketplace, person = 1) => market.state().accounts.get(person)!.wallet;

const loseWallet = (market: Marketplace) => market.plan({ method: 'User/getWalletInfo', drop: true });
const findWallet = (market: Marketplace) => market.plan({ method: 'User/getWalletInfo' });

const comeBack = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

async function openPlans(page: Page) {
  await openApp(page, { signedInAs: 'private', path: '/account', stored: { user: { account_type: 0 } } });
  await button(page, 'Change').click();
}

async function openPlan(page: Page) {
  await button(page, 'Get').first().click();
  await expect(words(page, 'Get Professional')).toBeVisible();
}

const pay = (page: Page) => button(page, 'Pay').click();

async function payInVain(page: Page) {
  await pay(page);
  await expect(message(page)).toContainText(FAILED);
  await message(page).getByRole('button', { name: 'Close' }).click();
}

/** Whether these words are ever in the page from now on, however briefly. */
async function watchFor(page: Page, text: string) {
  const seen = await page.evaluateHandle((wanted) => {
    const watch = { hasSeen: false };
    const look = () => (watch.hasSeen ||= document.body.innerText.includes(wanted));
    new MutationObserver(look).observe(document.body, { childList: true, subtree: true, characterData: true });
    return watch;
  }, text);
  return () => seen.evaluate(({ hasSeen }) => hasSeen);
}

type Between = (page: Page, market: Marketplace) => Promise<unknown>;

const cases: [
  string,
  { balance: number; topUps?: number; before?: (market: Marketplace) => void; between: Between },
][] = [
  [
    'on a slow line, pressed before the wallet was known',
    {
      balance: 12_000,
      before: (market) => market.plan({ method: 'User/getWalletInfo', times: 2, delay: 800 }),
      between: pay,
    },
  ],
  [
    'after a renewal has taken money, too',
    {
      balance: 12_000,
      between: async (page, market) => {
        walletOf(market).balance -= 300;
        await pay(page);
      },
    },
  ],
  ['when the app comes back from the background', { balance: 5000, between: comeBack }],
  [
    'when the sheet is opened again',
    {
      balance: 5000,
      between: async (page) => {
        await back(page);
        await expect(button(page, 'Pay')).toHaveCount(0);
        await button(page, 'Get').first().click();
      },
    },
  ],
  ['with money for just one', { balance: 5000, between: pay }],
  [
    'with a top-up before the next press',
    {
      balance: 5000,
      topUps: 1,
      between: async (page) => {
        await back(page);
        await expect(button(page, 'Pay')).toHaveCount(0);
        await back(page);
        await button(page, 'Add Funds').click();
        await payInApp(page, button(page, 'Pay'));
        await expect(words(page, '3,000\u00a0֏')).toBeVisible();
        await button(page, 'Change').click();
        await button(page, 'Get').first().click();
      },
    },
  ],
];

for (const [name, { balance, topUps = 0, before, between }] of cases) {
  test(`a plan whose answer is lost is paid once: ${name}`, async ({ page, market }) => {
    const account = market.state().accounts.get(1)!;
    account.wallet.balance = balance;
    let popups = 0;
    page.on('popup', () => (popups += 1));
    await openPlans(page);
    before?.(market);
    await openPlan(page);
    market.plan({ method: 'User/changeAccountType', times: 1, ...lost });
    await page.waitForTimeout(400);
    const sent = page.waitForRequest(/changeAccountType/).then(() => loseWallet(market));
    await payInVain(page);
    await sent;
    const hasSeenLack = await watchFor(page, NO_FUNDS);
    findWallet(market);
    await between(page, market);
    await expect(button(page, 'Pay')).toHaveCount(0);
    await expect(words(page, 'Current Plan')).toBeVisible();
    expect(await hasSeenLack()).toBe(false);
    expect(market.requests('User/changeAccountType')).toHaveLength(1);
    expect(account.accountType).toBe(1);
    expect(popups).toBe(topUps);
  });
}

test('a purchase that never arrived is made when it is sent again, whatever was bought meanwhile', async ({
  page,
  market,
}) => {
  const price = page.getByRole('textbox', { name: 'Price' });
  await openApp(page, { path: '/kit#Money', signedInAs: 'private' });
  await price.fill('400');
  market.plan({ method: 'Kit/buy', times: 1, ...inVain });
  await payInVain(page);
  await price.fill('500');
  await pay(page);
  await expect(words(page, 'Bought: 1')).toBeVisible();
  await price.fill('400');
  await pay(page);
  await expect(words(page, 'Bought: 2')).toBeVisible();
  expect(walletOf(market).balance).toBe(600);
});

test('whoever wants the same twice pays twice', async ({ page, market }) => {
  const { wallet } = market.state().accounts.get(1)!;
  wallet.balance = 15_000;
  await openPlans(page);
  for (const way of ['Get', 'Prolong', 'Prolong']) {
    await button(page, way).first().click();
    await pay(page);
    await expect(button(page, 'Pay')).toHaveCount(0);
  }
  expect(market.requests('User/changeAccountType')).toHaveLength(3);
  expect(wallet.balance).toBe(0);
});

test('one republishing is taken from the bundle, however often the answer is lost', async ({ page, market }) => {
  const account = market.state().accounts.get(2)!;
  const none = { available: 0, from: 0 };
  const republishes = { available: 4, from: 5 };
  account.bundles = [...market.state().ownAds.values()].map(({ categoryId }) => ({
    id: 1,
    categoryId,
    expires: 2e12,
    postings: none,
    renewals: none,
    republishes,
  }));
  await openApp(page, { signedInAs: 'professional', path: '/account', stored: { user: { account_type: 1 } } });
  await button(page, /^Ads/).click();
  await button(page, /^Inactive/).click();
  await button(page, 'Republish').first().click();
  await expect(words(page, /From Bundle/)).toBeVisible();
  market.plan({ method: 'User/republishItem', times: 1, ...lost });
  market.plan({ method: 'User/getItemRepublishPrice', times: 1, ...inVain });
  await button(page, 'Republish').last().click();
  await expect(message(page)).toContainText(FAILED);
  await message(page).getByRole('button', { name: 'Close' }).click();
  await button(page, 'Republish').last().click();
  await expect(words(page, 'Your Ad was successfully republished.')).toBeVisible();
  expect(market.requests('User/republishItem')).toHaveLength(1);
  expect(republishes.available).toBe(3);
});

for (const [kind, category, lists] of [
  ['a paid ad', 'Services', ['User/getWalletInfo']],
  ['a free ad', 'Pets', ['User/getItems', 'User/getPendingItems']],
] as const) {
  test(`${kind} whose answer is lost is posted and paid once, also when it was changed`, async ({ page, market }) => {
    const text = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true }).last();
    const title = page.getByRole('textbox', { name: 'Title', exact: true }).filter({ visible: true }).last();
    await openApp(page, { signedInAs: 'private', path: '/add-item' });
    await chooseCategory(page, category);
    if (category === 'Services') {
      await text('Wallet').click();
      await text('Continue').click();
    }
    await title.fill('I feed parrots');
    for (const name of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(name).click();
    await expect(text('Preview')).toBeVisible();

    market.plan({ method: 'User/itemAddSubmit', times: 1, ...lost });
    const sent = page.waitForRequest(/itemAddSubmit/);
    await text('Post').click();
    await sent;
    for (const method of lists) market.plan({ method, drop: true });
    await expect(message(page)).toContainText(FAILED);
    await message(page).getByRole('button', { name: 'Close' }).click();
    for (const method of lists) market.plan({ method });
    await back(page);
    await title.fill('I feed all parrots');
    await text('Next').click();
    await expect(text('Preview')).toBeVisible();
    await text('Post').click();
    await expect(text('Your Ad was successfully activated.')).toBeVisible();
    const ads = [...market.state().ads.values()].filter((ad) => String(ad.title).includes('parrots'));
    expect(ads).toHaveLength(1);
    expect(walletOf(market).balance).toBe(category === 'Services' ? 500 : 1500);
  });
}
