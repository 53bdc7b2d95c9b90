/*
 * Checks what a page does when someone returns to it after the data changed elsewhere. The pattern
 * is to open a page, change the server's state directly or through a second phone, call
 * `comeBack`, and see which content is new and which stayed. Failed requests, late replies and
 * unsaved input are the cases where a plain reload would lose something. Waits for a request or
 * its answer start together with the return, so that a quick one isn't missed.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { answerTo, expect, openApp, test } from './fixtures';
import { back, button, words } from './seen';
import { comeBack, confirmPhone, openAsBuyer, openOwnAds } from './ways';

const anew = 'Changed meanwhile';
/**
 * All three entries are equal, so the new text shows whichever of them the page picks.
 */
const texts = [anew, anew, anew] as const;

async function openMenu(page: Page) {
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await expect(button(page, /^Ads Active/)).toBeVisible();
}

const renameAds = (market: Marketplace) => market.state().ads.forEach((ad) => Object.assign(ad, { title: texts }));
/**
 * If the account is missing, the change goes to a throwaway object, and the test fails later while
 * it waits for the new text.
 */
const renameAni = (market: Marketplace) => Object.assign(market.state().accounts.get(1) ?? {}, { name: texts });

// In each row, `sign` is a text that proves the page is still there, and `change` alters data
// which that page shows.
for (const { name, open, sign, change } of [
  { name: 'the homepage', open: (page: Page) => openApp(page), sign: 'Business pages', change: renameAds },
  { name: 'the own ads', open: openOwnAds, sign: 'Renew', change: renameAds },
  { name: "the account's menu", open: openMenu, sign: 'Add Funds', change: renameAni },
])
  test(`back from another app, ${name}: new content shows, and offline the old one stays`, async ({
    page,
    context,
    market,
  }) => {
    await open(page);
    await expect(words(page, sign).first()).toBeVisible();
    change(market);
    await context.setOffline(true);
    // The failed request proves that the page did try to reload; without it, the old content would
    // prove nothing.
    await Promise.all([page.waitForEvent('requestfailed'), comeBack(page)]);
    // Leaves time for an error page to replace the content, which the next check would then
    // notice.
    await page.waitForTimeout(500);
    await expect(words(page, sign).first()).toBeVisible();
    await expect(words(page, anew)).toHaveCount(0);

    await context.setOffline(false);
    await comeBack(page);
    await expect(words(page, anew).first()).toBeVisible();
  });

test('a failed reload after a return to the app keeps the homepage and the open categories', async ({
  page,
  market,
}) => {
  const comeBackInVain = () => Promise.all([answerTo(page, 'App/init'), comeBack(page)]);
  await openApp(page);
  await expect(button(page, 'Vehicles')).toBeVisible();
  // Both returns below need this failure, so the plan isn't limited with `times: 1`.
  market.plan({ method: 'App/init', status: 500 });
  await comeBackInVain();
  await button(page, 'Categories').click();
  // The homepage has a button of the same name, so the last one is taken.
  await button(page, 'Vehicles').last().click();
  await expect(button(page, 'Motorcycles')).toBeVisible();
  await comeBackInVain();
  await expect(button(page, 'Motorcycles')).toBeVisible();
});

test('a reply that came while another app was open isn’t a timeout', async ({ page, market }) => {
  // The promise runs its callback at once, so `answer` is already the real `resolve` when it is
  // called below. The empty function only gives it a value until then.
  let answer = () => {};
  market.plan({ method: 'Item/getInfo', until: new Promise<void>((resolve) => (answer = resolve)) });
  // Must come before the page opens, so that the app's timers run on this clock.
  await page.clock.install();
  await Promise.all([page.waitForRequest('**/api/Item/getInfo/**'), openApp(page, { path: '/item/1000' })]);
  // Jumps 30 seconds ahead while the reply is pending, like a device that slept; the reply
  // afterwards must still be accepted.
  await page.clock.fastForward('00:30');
  answer();
  await expect(words(page, 'Report This Ad')).toBeVisible();
});

test('the page about technical works doesn’t interrupt people who are writing', async ({ page, market }) => {
  await openMenu(page);
  await button(page, /^Ani Sargsyan/).click();
  await page.getByLabel('Name').fill('Ani S.');
  market.plan({ method: 'App/init', text: '' });
  await Promise.all([answerTo(page, 'App/init'), comeBack(page)]);
  await expect(page.getByLabel('Name')).toHaveValue('Ani S.');
  await back(page);
  await page.getByRole('tab', { name: 'Home' }).click();
  // With the form closed there is no input left to lose, so the app may give way, and its tabs
  // disappear.
  await expect(page.getByRole('tablist')).toBeHidden();
});

test('two phones of one person don’t overwrite each other’s changes', async ({ page, otherPage, market }) => {
  const phones = [page, otherPage];
  const switchOf = (phone: Page, name: string) => phone.getByRole('switch', { name }).filter({ visible: true });
  const save = (phone: Page) => button(phone, 'Save').click();
  for (const phone of phones) {
    await openMenu(phone);
    await button(phone, /^Ani Sargsyan/).click();
  }
  await page.getByLabel('Name').fill('Ani S.');
  await button(otherPage, /^City/).click();
  for (const place of ['Shirak', 'Gyumri']) await words(otherPage, place).click();
  await save(otherPage);
  await expect(button(otherPage, /^Ads Active/)).toBeVisible();
  // The name is typed but not saved, the city is saved by the other phone. The return has to bring
  // in the city and leave the name alone.
  await comeBack(page);
  await expect(button(page, 'City Gyumri')).toBeVisible();
  await expect(page.getByLabel('Name')).toHaveValue('Ani S.');

  for (const phone of phones) {
    // Saving closed the form on this phone, while the first one still has it open.
    if (phone === otherPage) await button(phone, /^Ani Sargsyan/).click();
    await button(phone, 'Notifications').click();
  }
  await switchOf(page, 'News of Kelvo').click();
  await switchOf(otherPage, 'New messages').click();
  await save(otherPage);
  await expect(switchOf(otherPage, 'New messages')).toHaveCount(0);
  await comeBack(page);
  await expect(switchOf(page, 'New messages')).not.toBeChecked();
  await save(page);
  await expect(switchOf(page, 'New messages')).toHaveCount(0);
  await expect(page.getByLabel('Name')).toHaveValue('Ani S.');
  // The first phone saved last. Had it sent the whole set as it was when opened, `push_messages`
  // would be on again.
  expect(market.state().accounts.get(1)?.notificationChoices).toMatchObject({ push_messages: 0, mail_news: 0 });

  // The Save before closed the notifications; this one stores the form beneath, with the name.
  await save(page);
  await expect(button(page, /^Ani S\. /)).toBeVisible();
  await comeBack(otherPage);
  await expect(otherPage.getByLabel('Name')).toHaveValue('Ani S.');
  await expect(button(otherPage, 'City Gyumri')).toBeVisible();
});

for (const [path, next] of [
  ['/add-item', 'What type of posting would you like to add'],
  ['/write-review/2', 'Select your rating'],
])
  test(`a phone number confirmed on another phone is enough for ${path}`, async ({ page, otherPage, market }) => {
    // Empties the array in place, which leaves the account without a phone number, so both pages
    // ask for one.
    market.state().accounts.get(1)?.contacts.splice(0);
    for (const phone of [page, otherPage]) await openApp(phone, { path, signedInAs: 'private' });
    await expect(words(page, 'Verify Your Phone')).toBeVisible();
    await button(otherPage, 'Verify').click();
    await confirmPhone(otherPage, market, '77123456');
    await expect(words(otherPage, 'Verify Your Phone')).toHaveCount(0);
    await expect(words(otherPage, 'Verification Code')).toHaveCount(0);
    await comeBack(page);
    await expect(words(page, next)).toBeVisible();
  });

test('a note and an email address changed on another phone show on this one', async ({ page, market }) => {
  await openAsBuyer(page, '/saved-items');
  await expect(words(page, 'Ask for a trial drive on Saturday')).toBeVisible();
  const account = market.state().accounts.get(2);
  if (!account) throw new Error('Nobody is signed in.');
  account.saved.ads[0].user_note = 'Sunday is better';
  account.email = 'aram.new@kelvo.example';
  await comeBack(page);
  await expect(words(page, 'Sunday is better')).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Settings').click();
  await button(page, 'Contact information').click();
  await expect(button(page, 'aram.new@kelvo.example')).toBeVisible();
  // The page with the address is open now. The first check could pass because the page was just
  // opened; this one needs an open page to update itself.
  account.email = 'aram@kelvo.example';
  await comeBack(page);
  await expect(button(page, 'aram@kelvo.example')).toBeVisible();
});
