/*
 * Opens the business menu and checks its statistics, its homepage placement and the balance it
 * shows. Answers are planned or held so that purchases are refused, lost or answered after their
 * sheet was closed, and the wallet in the server's state then shows what was really paid. A
 * placement costs 5,000, which the chosen balances either fall short of or cover.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, holdRequest, sendToApp, test } from './fixtures';
import { button, goBackTo, message, words } from './seen';

/** Opens the business menu, which only a notification leads to. */
async function openMenu(page: Page, market: Marketplace) {
  const row = {
    type: 'notif_check',
    subject: 'Your page',
    actionData: { title: 'Open', action: 'see_feature_announcement' },
  };
  // The planned list holds a single notification whose button leads to the menu. It stays planned,
  // so "Open" can be pressed again later.
  market.plan({ method: 'User/getNotifications', answer: { list: [row], isLastPage: 1 } });
  await openApp(page, { path: '/account', signedInAs: 'business' });
  await button(page, /^Notifications/).click();
  await button(page, 'Open').click();
}

test('the chart of a business’s views adds up to the total', async ({ page, market }) => {
  // With no conversations there are no messages to count, so the Messages chart must be missing
  // below.
  market.state().conversations = [];
  // The name "ab" must not appear although its entry does, "Active ads" comes first although it is
  // sent last, and pressing "Unknown" must leave the menu usable.
  market.plan({
    method: 'User/getBusinessInfo',
    answer: { Main: { Numbers: 'stats', Unknown: 'other' }, ab: { Bundles: 'bundles' }, info: { 'Active ads': '29' } },
  });
  await openMenu(page, market);
  await expect(words(page, /^(Active ads|Main|Numbers|ab|Bundles)$/)).toHaveText([
    'Active ads',
    'Main',
    'Numbers',
    'Bundles',
  ]);
  await button(page, 'Unknown').click();
  await button(page, 'Numbers').click();

  await expect(button(page, /^Followers/)).toHaveCount(0);
  await expect(button(page, /^Messages/)).toHaveCount(0);
  const views = button(page, /^Views/).first();
  // Dropping all but the digits turns a label such as "Views 1,234" into 1234.
  const total = Number((await views.textContent())?.replace(/\D/g, ''));
  await views.click();
  const bars = page.getByLabel(/^\d+ \w+: \d+$/).filter({ visible: true });
  await expect(bars.first()).toBeVisible();
  const counts = await bars.evaluateAll((all) => all.map((bar) => Number(bar.ariaLabel?.split(': ')[1])));
  // Without a start value, reduce would throw on an empty list; waiting for a bar above rules that
  // out.
  expect(counts.reduce((sum, count) => sum + count)).toBe(total);
  await page.keyboard.press('Escape');

  market.plan({ method: 'User/getBusinessChartData', answer: { message: 'Come back later' } });
  await button(page, /^Calls/).click();
  await expect(words(page, 'Statistics will appear here once there is enough data.')).toBeVisible();
});

test('a homepage placement can be bought from the business menu, and tried again after a refusal', async ({
  page,
  market,
}) => {
  const { wallet } = market.state().accounts.get(3)!;
  wallet.balance = 1000;
  await openMenu(page, market);
  await button(page, 'Place on the homepage').click();
  // The request is held until the sheet has been closed, so the refusal must reach people without
  // it.
  const send = await holdRequest(page, 'User/addBusinessToHomepage');
  await button(page, 'Place my business').click();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Place my business')).toHaveCount(0);
  send();
  await expect(words(page, 'There is not enough money in your wallet')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Place on the homepage').click();
  await button(page, 'Place my business').click();
  await expect(words(page, 'There is not enough money in your wallet')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(words(page, '5,000')).toBeVisible();

  wallet.balance = 9000;
  // The double click must pay once: 9,000 less 5,000 leaves 4,000.
  await button(page, 'Place my business').dblclick();
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  expect(wallet.balance).toBe(4000);
  await page.keyboard.press('Escape');
  await button(page, 'Place on the homepage').click();
  await button(page, 'Homepage').last().click();
  // Both may be on the page, and an assertion on a locator that matches two elements fails in
  // strict mode; taking the first avoids this.
  await expect(
    button(page, /^Ararat Auto/)
      .or(words(page, 'Business pages'))
      .first(),
  ).toBeVisible();
});

test('after a lost answer, a homepage placement isn’t offered again before its result is known', async ({
  page,
  market,
}) => {
  const { wallet } = market.state().accounts.get(3)!;
  // 12,000 would cover two placements, so ending at 7,000 proves that one was paid.
  wallet.balance = 12_000;
  await openMenu(page, market);
  await button(page, 'Place on the homepage').click();
  await expect(button(page, 'Place my business')).toBeVisible();
  // The placement is paid but its answer is lost, and asking for the result fails, too. Until that
  // is known, another purchase must not be offered.
  market.plan({ method: 'User/addBusinessToHomepage', lose: true });
  market.plan({ method: 'User/getBusinessHomepageInfo', drop: true, delay: 500 });
  await button(page, 'Place my business').dblclick();
  await expect(words(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Place my business')).toHaveCount(0);
  // Planning the method without changes lets it answer normally again.
  market.plan({ method: 'User/getBusinessHomepageInfo' });
  await words(page, 'Try again').click();
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  expect(wallet.balance).toBe(7000);
});

test('a homepage placement isn’t mistaken for an earlier purchase that never arrived', async ({ page, market }) => {
  const ad = [...market.state().ads.values()].findLast(({ categoryId, photos }) => categoryId === 12 && photos.length)!;
  // The ad is given to the signed-in business without promotions, so that it can be made top.
  Object.assign(ad, { sellerId: 3, promotions: {} });
  await openMenu(page, market);
  const makeTop = async (link: string) => {
    await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${ad.id}${link}`);
    await button(page, 'Make top').click();
    await button(page, 'Add to Top').last().click();
  };
  // The first attempt is dropped and leaves the app with a purchase of unknown result. The
  // placement's success must not settle it, so the later attempt has to send a second request.
  market.plan({ method: 'Item/payItemWallet', times: 1, drop: true });
  await makeTop('');
  await expect(message(page)).toContainText('There has been an error communicating with the server');
  await goBackTo(page, button(page, 'Place on the homepage'));
  await button(page, 'Place on the homepage').click();
  await button(page, 'Place my business').click();
  await expect(words(page, 'Your business is on the homepage')).toBeVisible();
  await makeTop('?again');
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeVisible();
  expect(market.requests('Item/payItemWallet')).toHaveLength(2);
});

test('the business menu shows the new balance after a purchase, and not the old one if it can’t reload', async ({
  page,
  market,
}) => {
  market.state().accounts.get(3)!.wallet.balance = 9000;
  await openMenu(page, market);
  await expect(words(page, /^9,000\s֏/)).toBeVisible();
  await button(page, 'Place on the homepage').click();
  const send = await holdRequest(page, 'User/addBusinessToHomepage');
  await button(page, 'Place my business').click();
  await page.keyboard.press('Escape');
  // The sheet is closed but the request is still held, so the old balance is right at this point.
  await expect(words(page, /^9,000\s֏/)).toBeVisible();
  send();
  await expect(words(page, /^4,000\s֏/)).toBeVisible();

  await page.keyboard.press('Escape');
  market.plan({ method: 'User/getBusinessInfo', times: 1, drop: true });
  await button(page, 'Open').click();
  await button(page, 'Try again').click();
  await expect(words(page, /^4,000\s֏/)).toBeVisible();
});
