/*
 * Runs the renewal and republishing sheet of the "My Ads" list against a marketplace whose replies
 * can be replaced. `market.plan` sets up such replies: the plan added last is used first, and one
 * with `times: 1` gives way to the earlier plans, or to the marketplace's own reply, after a
 * single request. Tests therefore add a lasting reply first and exceptions later, just before the
 * action that should meet them. Loading a form and submitting it go to the same method, so an
 * exception added too early would be used up by a load. What was submitted is read back through
 * `sent` and `renewals`.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { on } from './seen';
import { payInApp, translatePage } from './ways';

const FAILED = 'There has been an error communicating with the server';

/**
 * Gives locators, not elements, so tests can take them apart before the sheet is open. `title`
 * matches both variants of the sheet, and its absence is how tests tell that neither is open.
 */
const onSheet = (page: Page) => ({
  ...on(page),
  // The visibility filter leaves out equal choices that are in the page but hidden. `exact`
  // matters for string names only; Playwright ignores it for patterns.
  choice: (name: string | RegExp) => page.getByRole('radio', { name, exact: true }).filter({ visible: true }),
  title: page.getByRole('heading', { name: /^(Renew|Republish) Your Ad$/ }),
  count: page.getByRole('textbox', { name: 'Renewal count' }),
});

/**
 * A request with a body becomes one string in the order of its parts: `repeat` 1 and `renew_count`
 * 2 give "repeat=1&renew_count=2". One without a body stays an object of its query. `renewals`
 * relies on that difference in type, and the republishing tests compare objects because their
 * requests carry no parts.
 */
const sent = (market: Marketplace, method: string) =>
  market
    .requests(`User/${method}`)
    .map(({ query, parts }) => (parts.length ? parts.map(({ name, value }) => `${name}=${value}`).join('&') : query));

/** The forms that were submitted, without the requests that only loaded one. */
const renewals = (market: Marketplace) =>
  sent(market, 'itemRenewForm').filter((request) => typeof request === 'string');

/**
 * The values of `account_type` that the app is started with. The keys also limit which accounts
 * `openMyAds` accepts.
 */
const kinds = { private: 0, professional: 1 };

/**
 * Reaches the list by a tapped notification instead of a path. The messages have to be on screen
 * first, which shows that the app is running when the event is sent.
 */
async function openMyAds(page: Page, signedInAs: keyof typeof kinds = 'professional') {
  const stored = { user: { account_type: kinds[signedInAs] } };
  await openApp(page, { signedInAs, path: '/messages', stored });
  await expect(onSheet(page).text('Messages')).toBeVisible();
  await sendToApp(page, 'kelvo:push-tap', { data: { type: 'my_ads' } });
  await expect(onSheet(page).button('Promote')).toBeVisible();
}

/** Opens the renewal sheet of an ad, by its position in the list. */
const openRenewal = (page: Page, place = 0) =>
  page.getByRole('button', { name: 'Renew', exact: true }).filter({ visible: true }).nth(place).click();

/**
 * Returns only when the sheet is gone, so that a following `openRenewal` doesn't click behind one
 * that is still closing.
 */
async function closeSheet(page: Page) {
  await page.keyboard.press('Escape');
  await expect(onSheet(page).title).toHaveCount(0);
}

/**
 * The box is found by the start of its name, since the name ends with the current choice, as in
 * "Auto-renewal, Weekly".
 */
async function repeat(page: Page, how: string) {
  await page.getByRole('combobox', { name: /^Auto-renewal/ }).click();
  await onSheet(page).choice(how).click();
}

/**
 * Starts from an open sheet and ends with the click that pays. It doesn't wait for the purchase,
 * so each caller has to check for itself what follows.
 */
async function buyBundle(page: Page, field: string) {
  await onSheet(page).button('Purchase a Bundle').click();
  await page.getByRole('combobox', { name: new RegExp(`^${field}`) }).click();
  await onSheet(page).choice('10').click();
  await onSheet(page).button('Save').click();
  await onSheet(page)
    .button(/^Pay \(/)
    .click();
}

/** A reply with a price and choices, for tests that need another one than the marketplace's. */
const offer = (price: number, info: object = {}) => ({
  formData: [{ repeat: { data: { Never: 0, Weekly: 1 } }, renew_count: { data: { 1: 1, 2: 2, 3: 3 }, value: 3 } }],
  infoData: { price, bundle: { available: 5, from: 9 }, ...info },
});

test('auto-renewal can be activated, and then shows the next date', async ({ page, market }) => {
  const { text, button, choice, count } = onSheet(page);
  // React crashes if a text that it removes was replaced, as by a browser's translation.
  await translatePage(page);
  await openMyAds(page);
  await openRenewal(page);
  await choice('Wallet').click();
  await repeat(page, 'Every day');
  await count.fill('2');
  await expect(text('600\u00a0֏')).toBeVisible();
  // Choosing the selected interval again keeps the count.
  await repeat(page, 'Every day');
  // The double click stands for an impatient person: the list of submitted forms below must still
  // have one entry.
  await button('Renew').dblclick();
  await expect(text('Auto-renewal was successfully activated.')).toBeVisible();
  expect(renewals(market)).toEqual([
    expect.stringMatching(
      /^_form_confirm=0&form0_form_visited=1&_form_action=Send&id=\d+&payment_method=1&repeat=1&renew_count=2$/,
    ),
  ]);
  // A second charge of 600 would have left 23,800.
  expect(market.state().accounts.get(2)?.wallet.balance).toBe(24_400);

  await button('My Ads').click();
  await expect(text('Auto-renewal was successfully activated.')).toBeHidden();
  await page.getByRole('button', { name: 'Renewed' }).click();
  await expect(text('Next renewal')).toBeVisible();
  await expect(button('Renew')).not.toBeInViewport();
});

test('only the reply to the latest choice counts, for the ad that is open', async ({ page, market }) => {
  const { text, button, choice, count } = onSheet(page);
  await openMyAds(page);
  market.plan({ method: 'User/itemRenewForm', answer: offer(222) });
  const reply = createGate();
  // Added last, so the first ad's request meets this plan and is held. The second ad's request
  // then gets 222, and the late 111 must not replace it.
  market.plan({ method: 'User/itemRenewForm', times: 1, until: reply.opened, answer: offer(111) });
  await openRenewal(page);
  // Waits until the sheet begins to open; before that, Escape would leave the page.
  await expect(page.getByRole('progressbar').last()).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await openRenewal(page, 1);
  await choice('Wallet').click();
  reply.open();
  await expect(text('222\u00a0֏')).toBeVisible();

  market.plan({ method: 'User/itemRenewForm', times: 1, answer: offer(333) });
  const next = createGate();
  // Again the later plan is used first: the count of 2 gets the held reply with 444, the count of
  // 3 gets 333 at once. When 444 is released, it answers a choice that no longer holds.
  market.plan({ method: 'User/itemRenewForm', times: 1, until: next.opened, answer: offer(444) });
  const late = answerTo(page, 'User/itemRenewForm');
  await count.fill('2');
  // Without a price for the current count, the renewal can't be submitted. The button comes back
  // with the reply for 3, although the one for 2 is still pending.
  await expect(button('Renew')).toBeDisabled();
  await count.fill('3');
  await expect(text('333\u00a0֏')).toBeVisible();
  await expect(button('Renew')).toBeEnabled();
  next.open();
  await late;
  await expect(text('333\u00a0֏')).toBeVisible();
});

test('a form that couldn’t be loaded has a retry; a refused one closes the sheet', async ({ page, market }) => {
  const { text, button, title } = onSheet(page);
  await openMyAds(page);
  // This failure is used up by the first load, so "Try again" gets the marketplace's own form.
  market.plan({ method: 'User/itemRenewForm', times: 1, status: 500 });
  await openRenewal(page);
  await text('Try again').click();
  await expect(title).toBeVisible();
  await closeSheet(page);

  // Here the server did reply, but refused. Retrying wouldn't help, so the sheet has to close and
  // leave the list usable behind the message.
  market.plan({ method: 'User/itemRenewForm', times: 1, answer: { error: 1 } });
  await openRenewal(page);
  await expect(text(FAILED)).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await button('Close').click();
  await expect(button('Promote')).toBeVisible();
});

test('a refused renewal changes nothing, and keeps the choices', async ({ page, market }) => {
  const { text, button } = onSheet(page);
  await openMyAds(page);
  market.plan({ method: 'User/itemRenewForm', answer: offer(300) });
  await openRenewal(page);
  await repeat(page, 'Weekly');
  const tooMany = { formData: { errors: { renew_count: { label: 'Count', message: 'Too many' } } } };
  // Four ways to fail: a refusal with a text, an error for one field, a server error and an empty
  // reply. `as const` keeps each entry a pair, so that `plan` and `words` get types of their own.
  for (const [plan, words] of [
    [{ answer: { error_msg: 'Not today' } }, 'Not today'],
    [{ answer: tooMany }, 'Too many'],
    [{ status: 500 }, FAILED],
    [{ text: '' }, FAILED],
  ] as const) {
    // An enabled button means that the form isn't loading. Otherwise that load could use up the
    // failure meant for the submission.
    await expect(button('Renew')).toBeEnabled();
    market.plan({ method: 'User/itemRenewForm', times: 1, ...plan });
    await button('Renew').click();
    await expect(text(words)).toBeVisible();
    // The error of a field stands in the form itself, while the others come as a message that has
    // to be closed before the next attempt.
    if (words !== 'Too many') await button('Close').click();
  }
  await expect(page.getByRole('combobox', { name: 'Auto-renewal, Weekly' })).toBeVisible();
  // The attempts submitted equal strings, so the set keeps one of them. A choice lost after any
  // failure would add a second.
  expect(new Set(renewals(market)).size).toBe(1);
  await closeSheet(page);
  await expect(page.getByRole('button', { name: 'Renewed' })).toHaveCount(0);
});

test('people with a private account are offered an upgrade for auto-renewal', async ({ page, market }) => {
  const { text, button } = onSheet(page);
  await openMyAds(page);
  market.plan({ method: 'User/itemRenewForm', answer: offer(300, { republishText: 'It ends soon' }) });
  await openRenewal(page);
  await repeat(page, 'Weekly');
  await expect(button('Renew')).toBeEnabled();
  const errors = { repeat: { label: 'Auto-renewal', message: 'Not for private accounts' } };
  // The account was opened as a professional one, by the default of `openMyAds`. It is this flag
  // in the refusal that makes the sheet offer the upgrade.
  const refusal = { formData: { errors }, infoData: { isUserIndividiual: 1 } };
  market.plan({ method: 'User/itemRenewForm', times: 1, answer: refusal });
  await button('Renew').click();
  await expect(text('Not for private accounts')).toBeVisible();
  await expect(page.getByRole('combobox', { name: 'Auto-renewal, Never' })).toBeVisible();
  // From the refusal on, choosing an interval no longer changes the box, which stays at "Never",
  // and brings up the upgrade instead. Choosing "Never" takes the offer away again.
  await repeat(page, 'Weekly');
  await expect(page.getByRole('combobox', { name: 'Auto-renewal, Never' })).toBeVisible();
  await expect(button('Upgrade Account')).toBeVisible();
  await repeat(page, 'Never');
  await expect(button('Upgrade Account')).toBeHidden();
  await repeat(page, 'Weekly');
  await button('Upgrade Account').click();
  await expect(text('Account type')).toBeVisible();
});

test('a renewal can be postponed until it is free; a refusal shows over the list', async ({ page, market }) => {
  const { text, button, choice, title } = onSheet(page);
  await openMyAds(page);
  // These two fields add the choice "Later: 5 May" to the sheet; the plain `offer` has neither of
  // them.
  const later = { inPaidRenewPeriod: 1, nextFreeRenewDateString: '5 May' };
  market.plan({ method: 'User/itemRenewForm', answer: offer(300, later) });
  await openRenewal(page);
  await choice('Later: 5 May').click();
  await expect(button('Remind Me Later')).toBeEnabled();
  // An auto-renewal can't be postponed.
  await repeat(page, 'Weekly');
  await expect(button('Remind Me Later')).toBeHidden();
  await expect(button('Renew')).toBeEnabled();
  await closeSheet(page);

  await openRenewal(page);
  await choice('Later: 5 May').click();
  // The delay of a second gives the sheet time to close before the refusal arrives, which then has
  // no sheet to show in and must appear over the list.
  market.plan({ method: 'User/itemRenewForm', times: 1, delay: 1000, answer: { error_msg: 'Not even then' } });
  await button('Remind Me Later').click();
  await expect(title).toHaveCount(0);
  await expect(text('Not even then')).toBeVisible();
  // The pattern ends with `renew_later=1`, so a postponed renewal is sent without a `renew_count`.
  expect(renewals(market)).toEqual([expect.stringMatching(/payment_method=0&repeat=0&renew_later=1$/)]);
});

test('the wallet stays chosen for another number of renewals, also if that couldn’t be loaded', async ({
  page,
  market,
}) => {
  const { text, button, choice, count } = onSheet(page);
  await openMyAds(page);
  market.plan({ method: 'User/itemRenewForm', answer: offer(300) });
  await openRenewal(page);
  await choice('Wallet').click();
  await repeat(page, 'Weekly');
  // Both the price and the number left in the bundle change, from 5 to 8, so the new reply gives
  // the sheet a reason to choose the payment anew. The wallet has to survive that.
  market.plan({ method: 'User/itemRenewForm', answer: offer(200, { bundle: { available: 8, from: 9 } }) });
  await count.fill('2');
  await expect(text('200\u00a0֏')).toBeVisible();
  // Added after the lasting reply of 200, so only the next load fails, and the retry finds 200
  // again.
  market.plan({ method: 'User/itemRenewForm', times: 1, status: 500 });
  await count.fill('1');
  await text('Try again').click();
  await expect(text('200\u00a0֏')).toBeVisible();
  await button('Renew').click();
  await expect.poll(() => renewals(market)).toEqual([expect.stringContaining('payment_method=1&')]);
});

test('after a top-up, the renewal chosen last is made once', async ({ page, market }) => {
  const { text, button, choice } = onSheet(page);
  await openMyAds(page);
  // Too little for the renewal, so "Renew" leads to a payment first. It is set before the sheet
  // loads its form.
  market.state().accounts.get(2)!.wallet.balance = 100;
  await openRenewal(page);
  await choice('Wallet').click();
  await repeat(page, 'Every day');
  // Coming back this way must not renew anything. The interval is then changed, to tell the two
  // attempts apart.
  await payInApp(page, button('Renew'), 'Come back without a link');
  await repeat(page, 'Every 3 days');
  await expect(button('Renew')).toBeEnabled();
  expect(renewals(market)).toEqual([]);

  await payInApp(page, button('Renew'));
  await expect(text('Auto-renewal was successfully activated.')).toBeVisible();
  // "Every 3 days" is sent as `repeat=2`, whereas the abandoned attempt had "Every day", which is
  // 1. A single entry with 2 shows that the first attempt wasn't carried out later.
  expect(renewals(market)).toEqual([expect.stringMatching(/payment_method=1&repeat=2&renew_count=\d+$/)]);
});

test('a bundle bought during a renewal pays for it, and the choices are kept', async ({ page, market }) => {
  const { text, button, count } = onSheet(page);
  await openMyAds(page);
  await openRenewal(page);
  await repeat(page, 'Every day');
  await count.fill('2');
  await expect(button('Renew')).toBeDisabled();
  // Meets the load of the form that follows the purchase, since buying goes to another method. The
  // interval and the count have to outlast both the change of screens and this failure.
  market.plan({ method: 'User/itemRenewForm', times: 1, status: 500 });
  await buyBundle(page, 'Number of renewals');
  await text('Try again').click();
  await expect(page.getByRole('combobox', { name: 'Auto-renewal, Every day' })).toBeVisible();
  await expect(count).toHaveValue('2');
  // Sheets of the previous screen close shortly after going back.
  await page.waitForTimeout(1500);
  await button('Renew').click();
  await expect(text('Auto-renewal was successfully activated.')).toBeVisible();
  // `payment_method=0` stands for the bundle here, as 1 does for the wallet in the tests above.
  expect(renewals(market)).toEqual([expect.stringMatching(/payment_method=0&repeat=1&renew_count=2$/)]);
});

test('the renewal sheet doesn’t open again for people who left before the bundle was bought', async ({
  page,
  market,
}) => {
  const { text, button, title } = onSheet(page);
  await openMyAds(page);
  await openRenewal(page);
  const reply = createGate();
  // Keeps the purchase unanswered until the person has left its screen.
  market.plan({ method: 'User/buyBundle', times: 1, until: reply.opened });
  const bought = answerTo(page, 'User/buyBundle');
  await buyBundle(page, 'Number of renewals');
  await page.keyboard.press('Escape');
  reply.open();
  await bought;
  // Goes on using the list, which gives a late sheet time to appear before its absence is checked.
  await button(/^Inactive/).click();
  await button(/^Activate/).click();
  await expect(text('Activate your ad')).toBeInViewport();
  await expect(title).toHaveCount(0);
});

test('an expired ad can be republished', async ({ page, market }) => {
  const { text, button, title } = onSheet(page);
  await openMyAds(page);
  const counts = page.getByText(/^(Active|Inactive) {2}\d+$/);
  // The labels have two spaces before the number: "Active  12" splits into "Active", an empty
  // string and "12", and the last one is taken.
  const [active, inactive] = (await counts.allTextContents()).map((label) => Number(label.split(' ').at(-1)));
  await button(/^Inactive/).click();
  // Without a price there is nothing to choose, so the sheet must not stay open behind the
  // message.
  market.plan({ method: 'User/getItemRepublishPrice', times: 1, status: 500 });
  await button('Republish').click();
  await expect(text(FAILED)).toBeVisible();
  await button('Close').click();
  await expect(title).toHaveCount(0);

  await button('Republish').click();
  await buyBundle(page, 'Number of republishes');
  // The purchase leads back to the sheet by itself; nothing here opens it again.
  await expect(title).toBeVisible();
  await page.waitForTimeout(1500);
  market.plan({ method: 'User/republishItem', times: 1, answer: { fail: 1 } });
  await button('Republish').click();
  await expect(text(FAILED)).toBeVisible();
  await button('Close').click();
  await button('Republish').dblclick();
  await expect(text('Your Ad was successfully republished.')).toBeVisible();
  // One entry is the refused attempt and the other the double click, which may count only once.
  // Both are paid from the bundle, hence `fromWallet` is false.
  expect(sent(market, 'republishItem')).toEqual([
    expect.objectContaining({ isActive: 'false', fromWallet: 'false' }),
    expect.objectContaining({ isActive: 'false', fromWallet: 'false' }),
  ]);

  await button('My Ads').click();
  // One ad has moved between the lists: 4 active and 3 inactive would become 5 and 2.
  await expect(counts).toHaveText([`Active  ${active + 1}`, `Inactive  ${inactive - 1}`]);
  // Climbs three levels from the ad's title to the element around its whole card, so the days left
  // are those of this ad and not of a neighbour.
  const card = button('Pixa 9 Max').locator('xpath=../../..');
  await expect(card.getByText(/30 days left/)).toBeInViewport();
});

test('an ad is republished once people are back from paying', async ({ page, market }) => {
  const { text, button, choice } = onSheet(page);
  // Taken from the marketplace's state itself, so the new balance below is what the app gets to
  // load.
  const { wallet } = market.state().accounts.get(2)!;
  wallet.balance = 100;
  await openMyAds(page);
  await button(/^Inactive/).click();
  await button('Republish').click();
  await choice('Wallet').click();
  await choice('Telcell').click();
  await payInApp(page, button('Republish'), 'Decline');
  await expect(text(/^The money hasn’t reached your wallet yet/)).toBeVisible();
  // The declined payment left the wallet as it was, so nothing may have been sent. The sheet stays
  // open for another way to pay.
  expect(sent(market, 'republishItem')).toEqual([]);

  await choice('Idram').click();
  await payInApp(page, button('Republish'));
  await expect(text('Your Ad was successfully republished.')).toBeVisible();
  expect(sent(market, 'republishItem')).toEqual([expect.objectContaining({ fromWallet: 'true' })]);
});

test('an ad can be renewed from a notification', async ({ page, market }) => {
  const { text, button, title } = onSheet(page);
  await openApp(page, { signedInAs: 'private', path: '/account', stored: { user: { account_type: 0 } } });
  await button(/^Notifications/).click();
  await page.getByRole('button', { name: 'Renew', exact: true }).first().click();
  await expect(title).toBeVisible();
  // Time for a sheet that would close by itself after the change of screens. The click on "Renew"
  // then needs it to be still there.
  await page.waitForTimeout(2000);
  await button('Renew').click();
  await expect(title).toHaveCount(0);
  await expect(text('Renewed')).toBeVisible();
  expect(renewals(market)).toHaveLength(1);
});
