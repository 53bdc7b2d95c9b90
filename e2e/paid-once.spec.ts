/*
 * Loses, holds back or refuses the server's answers to purchases and ad postings, then checks what
 * was paid and posted. The tests reach into the marketplace server, where they set how a method is
 * answered and read or change the live accounts and ads. Gates keep a reply waiting until a test
 * has seen the request leave and has set the scene, so that the order of events doesn't hang on
 * timing. The page shows what the person is told, the server what was really taken.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { back, button, goBackTo, message, on, text, words } from './seen';
import { chooseCategory, comeBack, countPayments, payInApp } from './ways';

const FAILED = 'There has been an error communicating with the server';
const NO_FUNDS = 'You do not have sufficient funds';

/**
 * Gives the server's own wallet object, so a test can change the balance as well as read it. The
 * person must exist among the accounts.
 */
const walletOf = (market: Marketplace, person = 1) => market.state().accounts.get(person)!.wallet;

async function closeFailure(page: Page) {
  await expect(message(page)).toContainText(FAILED);
  await message(page).getByRole('button', { name: 'Close' }).click();
}

/**
 * Loses the reply to the request that `press` sends, though the server has done the work. The requests in `proofs`,
 * which would show that, fail until `meanwhile` ends.
 */
async function loseAnswer(
  page: Page,
  market: Marketplace,
  method: string,
  proofs: string[],
  press: () => unknown,
  meanwhile = async () => {},
) {
  const loss = createGate();
  // The gate holds the reply until the proofs are blocked. If it opened sooner, the app could
  // learn from the wallet or the ad lists that the request went through, and the failure wouldn't
  // be put to the test.
  market.plan({ method, times: 1, lose: true, until: loss.opened });
  const sent = page.waitForRequest(new RegExp(method));
  await press();
  await sent;
  // Blocked only now, since the app may need the same methods to get as far as the press.
  for (const proof of proofs) market.plan({ method: proof, drop: true });
  loss.open();
  await closeFailure(page);
  await meanwhile();
  for (const proof of proofs) market.plan({ method: proof });
}

/** Watches whether a text ever shows in the page from now on. */
async function watchFor(page: Page, wanted: string) {
  // The watch object stays in the page and the observer keeps setting it, so a text that shows for
  // a moment is caught too. The returned function reads the flag later; a reload of the page would
  // lose both.
  const seen = await page.evaluateHandle((sought) => {
    const watch = { hasSeen: false };
    const check = () => (watch.hasSeen ||= document.body.innerText.includes(sought));
    new MutationObserver(check).observe(document.body, { childList: true, subtree: true, characterData: true });
    return watch;
  }, wanted);
  return () => seen.evaluate(({ hasSeen }) => hasSeen);
}

const pay = (page: Page) => button(page, 'Pay').click();

async function openPlans(page: Page) {
  await openApp(page, { signedInAs: 'private', path: '/account', stored: { user: { account_type: 0 } } });
  await button(page, 'Change').click();
}

async function closePlan(page: Page) {
  await back(page);
  await expect(button(page, 'Pay')).toHaveCount(0);
}

/**
 * The balance is set before the app opens, and before runs when the account page is open but no
 * plan is. Once the answer is lost, next does what the person does. topUps is the number of
 * payments expected, none if left out.
 */
type Case = {
  balance: number;
  before?: (market: Marketplace) => void;
  next: (page: Page, market: Marketplace) => Promise<unknown>;
  topUps?: number;
};

/** What people do after buying a plan for 5,000 ֏, when the answer was lost. */
const cases: Record<string, Case> = {
  'on a slow connection, before the wallet is loaded': {
    balance: 12_000,
    before: (market) => market.plan({ method: 'User/getWalletInfo', times: 2, delay: 800 }),
    next: pay,
  },
  'after the wallet couldn’t be loaded': {
    balance: 12_000,
    before: (market) => market.plan({ method: 'User/getWalletInfo', times: 1, status: 500, answer: {} }),
    next: pay,
  },
  'while a renewal takes money, too': {
    balance: 12_000,
    // The balance falls by 5,300 in all, from 12,000 to 6,700, so it matches neither an unpaid
    // plan nor the plan alone. The plan must still be recognised as paid.
    next: (page, market) => {
      walletOf(market).balance -= 300;
      return pay(page);
    },
  },
  'with money for just one': { balance: 5000, next: pay },
  'back from the background': { balance: 5000, next: comeBack },
  'with the sheet opened again': {
    balance: 5000,
    // Pay isn't pressed here: the shared checks expect the opened sheet to close by itself once
    // the first purchase is found.
    next: async (page) => {
      await closePlan(page);
      await button(page, 'Get').first().click();
    },
  },
  'with another plan opened next': {
    balance: 25_000,
    next: async (page) => {
      await closePlan(page);
      await button(page, 'Get').nth(1).click();
    },
  },
  'with a top-up before the next press': {
    balance: 5000,
    topUps: 1,
    next: async (page, market) => {
      await closePlan(page);
      await goBackTo(page, button(page, 'Add Funds'));
      // With the wallet out of reach, the first try at a top-up must fail; the one payment
      // expected comes from the second. The balance goes from 5,000 to 0 for the plan and then up
      // to 3,000, so a plain comparison no longer shows the plan's price.
      market.plan({ method: 'User/getWalletInfo', drop: true });
      await button(page, 'Add Funds').click();
      await pay(page);
      await closeFailure(page);
      market.plan({ method: 'User/getWalletInfo' });
      await payInApp(page, button(page, 'Pay'));
      await expect(words(page, '3,000\u00a0֏')).toBeVisible();
      await button(page, 'Change').click();
      await button(page, 'Get').first().click();
    },
  },
};

for (const [name, { balance, before, next, topUps = 0 }] of Object.entries(cases)) {
  test(`a plan whose answer is lost is paid once: ${name}`, async ({ page, market }) => {
    const account = market.state().accounts.get(1)!;
    account.wallet.balance = balance;
    const payments = countPayments(page);
    await openPlans(page);
    before?.(market);
    await button(page, 'Get').first().click();
    await loseAnswer(page, market, 'User/changeAccountType', ['User/getWalletInfo'], () => pay(page));
    // A balance of 5,000 is used up by the first purchase, so a second attempt could show this
    // refusal for a moment. The watch begins before the next step in order to catch it.
    const hasSeenLack = await watchFor(page, NO_FUNDS);
    await next(page, market);
    await expect(button(page, 'Pay')).toHaveCount(0);
    await expect(words(page, 'Current Plan').locator('..')).toContainText('5,000');
    expect(await hasSeenLack()).toBe(false);
    expect(market.requests('User/changeAccountType')).toHaveLength(1);
    expect(account.accountType).toBe(1);
    expect(payments()).toBe(topUps);
  });
}

test('a purchase that never arrived is made at the next try, even if something else was bought meanwhile', async ({
  page,
  market,
}) => {
  const price = page.getByRole('textbox', { name: 'Price' });
  await openApp(page, { path: '/kit#Money', signedInAs: 'private' });
  await price.fill('400');
  // Nothing is bought by this request, unlike one whose answer is lost, so a later try for 400
  // must be a real purchase.
  market.plan({ method: 'Kit/buy', times: 1, status: 500, answer: {} });
  await pay(page);
  await closeFailure(page);
  // Buying for 500 first lowers the balance, which mustn't be taken as proof that the failed 400
  // was paid. The count goes to 1 and then 2, and 1,500 less 500 and 400 leaves 600.
  for (const [times, sum] of ['500', '400'].entries()) {
    await price.fill(sum);
    await pay(page);
    await expect(words(page, `Bought: ${times + 1}`)).toBeVisible();
  }
  expect(walletOf(market).balance).toBe(600);
});

test('people who leave during a purchase still see why it was refused', async ({ page, market }) => {
  walletOf(market).balance = 5000;
  await openPlans(page);
  await button(page, 'Get').first().click();
  const reply = createGate();
  // The gate holds the refusal until the person has left both the plan and the account page.
  market.plan({
    method: 'User/changeAccountType',
    until: reply.opened,
    answer: { error_msg: 'This plan is sold out' },
  });
  const sent = page.waitForRequest(/changeAccountType/);
  await pay(page);
  await sent;
  await closePlan(page);
  await back(page);
  reply.open();
  await expect(message(page)).toContainText('This plan is sold out');
});

test('buying the same again on purpose is paid again', async ({ page, market }) => {
  const wallet = walletOf(market);
  wallet.balance = 15_000;
  await openPlans(page);
  // Protection against paying twice mustn't swallow purchases that were answered: three at 5,000
  // use up the 15,000 exactly. Waiting for Pay to go keeps the next press off the old sheet.
  for (const way of ['Get', 'Prolong', 'Prolong']) {
    await button(page, way).first().click();
    await pay(page);
    await expect(button(page, 'Pay')).toHaveCount(0);
  }
  expect(market.requests('User/changeAccountType')).toHaveLength(3);
  expect(wallet.balance).toBe(0);
});

test('if the answer for a bundle is lost, changing the choice doesn’t buy a second one', async ({ page, market }) => {
  const { wallet, bundles } = market.state().accounts.get(3)!;
  wallet.balance = 20_000;
  const choose = async (field: string, option: string) => {
    await page.getByRole('combobox', { name: new RegExp(`^${field}`) }).click();
    await page.getByRole('radio', { name: option, exact: true }).click();
    await button(page, 'Save').click();
  };
  await openApp(page, { signedInAs: 'business', path: '/account', stored: { user: { account_type: 2 } } });
  await button(page, 'Bundles').click();
  await button(page, 'New Bundle').click();
  await choose('Category', 'Services');
  await choose('Number of ads', '5');
  await loseAnswer(page, market, 'User/buyBundle', ['User/getWalletInfo'], () =>
    button(page, 'Pay (4,000\u00a0֏)').click(),
  );
  await choose('Number of ads', '10');
  // The press asks for 10 ads at 8,000, but must end in the 5 already bought. The balance falls
  // from 20,000 by 4,000 just once.
  await button(page, 'Pay (8,000\u00a0֏)').click();
  await expect(words(page, '5/5 ads')).toBeVisible();
  expect(wallet.balance).toBe(16_000);
  expect(bundles[0].postings.from).toBe(5);
});

test('after lost answers, a republishing and a renewal are each paid once', async ({ page, market }) => {
  const account = market.state().accounts.get(2)!;
  const none = { available: 0, from: 0 };
  // The same object goes into the bundle for each own ad's category, so this one count falls from
  // 4 to 3 whichever ad is republished.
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
  await button(page, 'Renew').first().click();
  await page.getByRole('radio', { name: 'Wallet' }).click();
  const renew = () => button(page, 'Renew').last().click();
  await loseAnswer(page, market, 'User/itemRenewForm', ['User/getWalletInfo'], renew);
  await renew();
  await expect(page.getByRole('heading', { name: 'Renew Your Ad' })).toHaveCount(0);
  expect(account.wallet.balance).toBe(24_700);

  await button(page, /^Inactive/).click();
  await button(page, 'Republish').first().click();
  await expect(words(page, /From Bundle/)).toBeVisible();
  const republish = () => button(page, 'Republish').last().click();
  // A bundle pays here, so the request to be blocked is the one for the republishing price instead
  // of the wallet.
  await loseAnswer(page, market, 'User/republishItem', ['User/getItemRepublishPrice'], republish);
  await republish();
  await expect(words(page, 'Your Ad was successfully republished.')).toBeVisible();
  expect(market.requests('User/republishItem')).toHaveLength(1);
  expect(republishes.available).toBe(3);
});

const titleField = (page: Page) => on(page).field('Title');

/**
 * A free ad takes no money, so its trace is in the lists of the person's own ads, and those are
 * what must be blocked.
 */
const ownAds = ['User/getItems', 'User/getPendingItems'];
/**
 * The last name in first sends the ad, and those before it lead there. The presses in then follow
 * the lost answer, and paid is what the wallet's 1,500 must go down by. With isLeft the person
 * leaves the form before continuing.
 */
type AdCase = { path: string[]; proofs: string[]; first: string[]; then: string[]; paid: number; isLeft?: boolean };
const ads: [string, AdCase][] = [
  ['a free ad', { path: ['Pets'], proofs: ownAds, first: ['Post'], then: ['Post'], paid: 0 }],
  [
    'a paid ad',
    {
      path: ['Services', 'Wallet', 'Continue'],
      proofs: ['User/getWalletInfo'],
      first: ['Post'],
      then: ['Post'],
      paid: 1000,
    },
  ],
  [
    'a paid ad, left and then continued,',
    {
      path: ['Services', 'Wallet', 'Continue'],
      proofs: ['User/getWalletInfo'],
      first: ['Post'],
      then: ['Continue Editing'],
      paid: 1000,
      isLeft: true,
    },
  ],
  [
    'an ad with its promotion',
    {
      path: ['Real estate', 'Apartments', 'Apartments for rent'],
      proofs: ['User/getWalletInfo'],
      first: ['Next', 'Post with Promotion', 'Post (1,500 ֏)'],
      then: ['Next'],
      paid: 1500,
    },
  ],
];

for (const [kind, { path, proofs, first, then, paid, isLeft }] of ads) {
  test(`${kind} whose answer is lost is posted and paid once, also if it is changed`, async ({ page, market }) => {
    const title = titleField(page);
    const press = async (names: string[]) => {
      for (const name of names) await text(page, name).click();
    };
    await openApp(page, { signedInAs: 'private', path: '/add-item' });
    await chooseCategory(page, ...path);
    await title.fill('I feed parrots');
    await press(['Location', 'Shirak', 'Gyumri', 'Next']);
    await expect(text(page, 'Preview')).toBeVisible();
    // Splits off the sending press, so that the answer is lost for that one. For the promoted ad,
    // Next and Post with Promotion come first and Post (1,500 ֏) sends; for a single Post, this
    // first part is empty.
    await press(first.slice(0, -1));
    const post = () => press(first.slice(-1));
    await loseAnswer(page, market, 'User/itemAddSubmit', proofs, post, async () => {
      await goBackTo(page, title);
      // The title is changed while the proofs are still blocked, so the ad in the form no longer
      // equals the one on the server.
      await title.fill('I feed all parrots');
      if (isLeft) return goBackTo(page, text(page, 'Continue Editing'));
      // Waits until the preview's own check has failed: if it found the ad, the preview would close.
      const asked = proofs.map((proof) => page.waitForRequest(new RegExp(proof)).then((request) => request.response()));
      await press(['Next']);
      await Promise.all(asked);
    });
    await press(then);
    await expect(text(page, 'Your Ad was successfully activated.')).toBeVisible();
    const posted = [...market.state().ads.values()].filter((ad) => String(ad.title).includes('parrots'));
    expect(posted).toHaveLength(1);
    expect(walletOf(market).balance).toBe(1500 - paid);
  });
}

/** Fills in an ad and opens its preview. */
async function fillIn(page: Page, title: string, ...path: string[]) {
  await chooseCategory(page, ...path);
  await titleField(page).fill(title);
  for (const name of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(page, name).click();
  await expect(text(page, 'Preview')).toBeVisible();
}

async function preview(page: Page, title: string, ...path: string[]) {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await fillIn(page, title, ...path);
}

const parrots = (market: Marketplace) =>
  [...market.state().ads.values()].filter((ad) => String(ad.title).includes('parrots'));

for (const [kind, path] of [
  ['a free ad', ['Pets']],
  ['a paid ad', ['Services', 'Wallet', 'Continue']],
  ['an ad from the last of a bundle', ['Services', 'Continue']],
] as const) {
  test(`${kind} posted just before the app closed is found at the next start, and not posted again`, async ({
    page,
    market,
  }) => {
    const account = market.state().accounts.get(1)!;
    const none = { available: 0, from: 0 };
    const postings = { available: 1, from: 5 };
    account.bundles = [{ id: 1, categoryId: 70, expires: 2e12, postings, republishes: none, renewals: none }];
    await preview(page, 'I feed parrots', ...path);
    // The ad is stored well before its answer, which takes 20 seconds, so the reload below comes
    // between the two. The poll makes sure that the ad exists before the page is thrown away.
    market.plan({ method: 'User/itemAddSubmit', times: 1, delay: 20_000 });
    await text(page, 'Post').click();
    await expect.poll(() => parrots(market)).toHaveLength(1);
    await page.goto('/add-item');
    await text(page, 'Continue Editing').click();
    await expect(text(page, 'Your Ad was successfully activated.')).toBeVisible();
    await text(page, 'Post another Ad').click();
    await expect(text(page, 'What type of posting would you like to add')).toBeVisible();
  });
}

/** Posts an ad whose answer comes when the returned function is called. */
async function postSlowly(page: Page, market: Marketplace, name: string, lose = false) {
  const gate = createGate();
  market.plan({ method: 'User/itemAddSubmit', times: 1, until: gate.opened, lose });
  const sent = page.waitForRequest(/itemAddSubmit/);
  await text(page, name).click();
  // Returning after the request has left means that the caller's next steps happen while the ad is
  // being posted.
  await sent;
  return gate.open;
}

const toForm = (page: Page) => goBackTo(page, titleField(page));

async function toHomepage(page: Page) {
  await goBackTo(page, text(page, 'Continue Editing'));
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
}

// The steps lead from the preview to the button that sends, which is Post unless named otherwise.
// In the last case the answer is lost, so the app has to find out by itself that the ad was
// posted.
for (const { place, path, steps = [], post = 'Post', leave, isLost } of [
  { place: 'the form', path: ['Services', 'Wallet', 'Continue'], leave: toForm },
  {
    place: 'the form of a promoted ad',
    path: ['Real estate', 'Apartments', 'Apartments for rent'],
    steps: ['Next', 'Post with Promotion'],
    post: 'Post (1,500 ֏)',
    leave: toForm,
  },
  { place: 'the homepage', path: ['Pets'], leave: toHomepage },
  { place: 'the homepage, on a weak connection,', path: ['Pets'], leave: toHomepage, isLost: true },
]) {
  test(`people who have gone back to ${place} are told when their ad is posted`, async ({ page, market }) => {
    await preview(page, 'I feed parrots', ...path);
    for (const step of steps) await text(page, step).click();
    const answer = await postSlowly(page, market, post, isLost);
    await leave(page);
    answer();
    await text(page, 'Post another Ad').click();
    await expect(text(page, 'What type of posting would you like to add')).toBeVisible();
    expect(parrots(market)).toHaveLength(1);
  });
}

test('changes made while an ad is being posted don’t make a second ad', async ({ page, market }) => {
  const field = page.getByPlaceholder('Type your message...');
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  const refusal = createGate();
  // The held reply puts a refusal on the screen in the middle of the posting. Its request goes out
  // before the ad does, and it is released once the form is back in view.
  market.plan({ method: 'Message/Reply', times: 1, until: refusal.opened, answer: { error_msg: 'Blocked' } });
  await field.fill('On my way');
  await button(page, 'Send').click();
  await back(page);
  await page.getByRole('tab', { name: 'Post an Ad' }).click();
  await fillIn(page, 'I feed parrots', 'Pets');
  const answer = await postSlowly(page, market, 'Post');
  await toForm(page);
  // Closing this message also removes the loading veil.
  refusal.open();
  await message(page).getByRole('button', { name: 'Close' }).click();
  // The answer still to come belongs to the older title, but must finish this changed draft too,
  // leaving one ad.
  await titleField(page).fill('I feed all parrots');
  answer();
  await text(page, 'Post another Ad').click();
  await expect(text(page, 'What type of posting would you like to add')).toBeVisible();
  expect(parrots(market)).toHaveLength(1);
});

test('an ad isn’t sent again before the app knows whether the first one was posted', async ({ page, market }) => {
  const wallet = walletOf(market);
  const title = titleField(page);
  const post = async () => {
    await text(page, 'Next').click();
    await expect(text(page, 'Preview')).toBeVisible();
    await text(page, 'Post').click();
  };
  await preview(page, 'I feed parrots', 'Services', 'Wallet', 'Continue');
  const loss = createGate();
  market.plan({ method: 'User/itemAddSubmit', times: 1, lose: true, until: loss.opened });
  await text(page, 'Post').click();
  // The charge has to be in before the balance is changed. From 1,500 the ad takes 1,000 and the
  // 300 below comes back, which gives the 800 expected at the end.
  await expect.poll(() => parrots(market)).toHaveLength(1);
  // The server charged less than the app expected, so the balance proves nothing.
  wallet.balance += 300;
  loss.open();
  await closeFailure(page);
  // With the balance of no use, the list of own ads is the proof that remains. While it can't be
  // read, Post must end in the failure message, not in a second ad.
  market.plan({ method: 'User/getItems', drop: true });
  await goBackTo(page, title);
  await title.fill('I feed all parrots');
  await post();
  await closeFailure(page);

  // The doubt must outlast a restart: the changed draft is still there, and posting it is still
  // held back.
  await page.goto('/add-item');
  await text(page, 'Continue Editing').click();
  await expect(title).toHaveValue('I feed all parrots');
  await post();
  await closeFailure(page);
  expect(parrots(market)).toHaveLength(1);
  // Once the list can be read again, the next press must find the first ad and report success
  // without making another.
  market.plan({ method: 'User/getItems' });
  await text(page, 'Post').click();
  await expect(text(page, 'Your Ad was successfully activated.')).toBeVisible();
  expect(parrots(market)).toHaveLength(1);
  expect(wallet.balance).toBe(800);
});
