import type { Locator, Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import type { Saved } from '../marketplace/common/state';
import { expect, openApp } from './fixtures';
import { button, text } from './seen';

type Start = Parameters<typeof openApp>[1];

/** A double tap: the second tap hits whatever is at that place by then. */
export const tapTwice = (target: Locator) =>
  target.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    // SVG elements have no `click` method.
    const tap = () =>
      document
        .elementFromPoint(x + width / 2, y + height / 2)
        ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
    tap();
    return new Promise<void>((done) =>
      setTimeout(() => {
        tap();
        done();
      }, 280),
    );
  });

/** Simulates a browser that translates the page by replacing each text. Call it before the app opens. */
export const translatePage = (page: Page) =>
  page.addInitScript(() => {
    const translate = (text: Text) => {
      if (!text.data.trim() || text.parentElement?.closest('font, script, style')) return;
      const font = document.createElement('font');
      font.appendChild(document.createElement('font')).append(text.data);
      text.replaceWith(font);
    };
    const translateIn = (node: Node) => {
      if (node instanceof Text) translate(node);
      else [...node.childNodes].forEach(translateIn);
    };
    new MutationObserver((changes) => changes.forEach(({ addedNodes }) => addedNodes.forEach(translateIn))).observe(
      document,
      { childList: true, subtree: true },
    );
  });

/** Sets the clock back by an hour, as when a phone corrects its time. */
export const setClockBack = (page: Page) =>
  page.evaluate(() => {
    const { now } = Date;
    Date.now = () => now() - 3_600_000;
  });

/** Drags an element sideways with the mouse. */
export async function drag(page: Page, target: Locator, distance: number) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const [startX, startY] = [x + width * 0.8, y + height / 2];
  await page.mouse.move(startX, startY);
  await page.mouse.down();
  await page.mouse.move(startX + distance, startY, { steps: 8 });
  await page.mouse.up();
}

/** Signs in from a tab that asks for it. */
export async function signIn(page: Page, login: string, password: string) {
  await button(page, 'Login').click();
  await button(page, 'Login with email or phone').click();
  await page.getByLabel('Phone number or email').last().fill(login);
  await page.getByLabel('Password', { exact: true }).last().fill(password);
  await page.keyboard.press('Enter');
}

/** Chooses a category for a new ad, and answers the questions before the form. */
export async function chooseCategory(page: Page, ...titles: string[]) {
  await expect(text(page, 'What type of posting would you like to add')).toBeVisible();
  for (const title of titles) await text(page, title).click();
}

export type WayBack = 'Pay' | 'Pay, and come back without a link' | 'Decline' | 'Come back without a link';

/** Leaves the payment app by one of its buttons. Its window may close during the press, which then throws. */
export async function leavePaymentApp(app: Page, way: WayBack = 'Pay') {
  const isClosed = app.waitForEvent('close');
  await app
    .getByRole('button', { name: way, exact: true })
    .click()
    .catch(() => isClosed);
  await isClosed;
}

/** Presses `opener`, which opens the payment app, and returns the app's page. */
export async function openPaymentApp(page: Page, opener: Locator) {
  const [app] = await Promise.all([page.waitForEvent('popup'), opener.click()]);
  await expect(button(app, 'Pay')).toBeVisible();
  return app;
}

/** Opens the payment app and comes back; paid, unless `way` says otherwise. */
export async function payInApp(page: Page, opener: Locator, way?: WayBack) {
  await leavePaymentApp(await openPaymentApp(page, opener), way);
}

/** Returns a function that counts the payment pages opened since. Windows that stay empty don't count. */
export function countPayments(page: Page) {
  let count = 0;
  page.context().on('request', (request) => {
    if (request.isNavigationRequest() && request.url().includes('/payment-app?')) count += 1;
  });
  return () => count;
}

/** Opens a business's page, and waits until its header is measured and the ads are drawn. */
export async function openBusiness(page: Page) {
  await openApp(page, { path: '/u/ararat-auto' });
  await expect.poll(async () => (await text(page, 'Newest').boundingBox())?.y).toBeGreaterThan(400);
}

/** Opens My Ads from the account menu. */
export async function openOwnAds(page: Page, start?: Start) {
  await openApp(page, { signedInAs: 'private', path: '/account', ...start });
  await page.getByRole('button', { name: /^Ads/ }).click();
  await expect(page.getByRole('button', { name: /^Active/ }).last()).toBeVisible();
}

/** Opens the form of an ad from the user's list of ads. */
export async function editAd(page: Page, index = 0) {
  await page.getByRole('button', { name: 'Options' }).filter({ visible: true }).nth(index).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).filter({ visible: true }).click();
}

export const openAsBuyer = (page: Page, path: string) =>
  openApp(page, { path, signedInAs: 'professional', stored: { user: { tutorial: { listSwipe: 1 } } } });

/** Saves one of the private seller's ads for the buyer, and returns it. */
export function saveForBuyer(market: Marketplace, row: Partial<Saved> = {}) {
  const { ads, accounts } = market.state();
  const ad = [...ads.values()].find(({ sellerId }) => sellerId === 1)!;
  accounts.get(2)?.saved.ads.unshift({ id: String(ad.id), user_note: null, since: 0, ...row });
  return ad;
}

/** From the page of an ad to the report about it, or to the sign-in. */
export async function reportAd(page: Page) {
  await button(page, 'Report This Ad').click();
  await expect(button(page, 'Cancel')).toBeInViewport();
  await button(page, 'Report This Ad').last().click();
  await expect(button(page, 'Cancel')).toHaveCount(0);
}

/** From a seller's page to the form for a review, or to the sign-in. */
export async function openReviewForm(page: Page) {
  await button(page, /reviews?$/).click();
  await button(page, 'Write a Review').click();
}

/** Deletes the open conversation. */
export async function deleteConversation(page: Page) {
  await button(page, 'Settings').last().click();
  await button(page, 'Delete Conversation').click();
  await button(page, 'Delete').last().click();
}

/** Simulates leaving the app and coming back. */
export const comeBack = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

export const codeField = (page: Page) => page.getByLabel('Verification Code').filter({ visible: true });

/** Waits for the code field: by then the code has been sent. */
export async function typeCode(page: Page, market: Marketplace, to: string) {
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill(market.state().codes[to]);
}

/** Adds and confirms a phone number, starting from the contacts page. */
export async function confirmPhone(page: Page, market: Marketplace, number: string) {
  await button(page, 'Add Phone Number').first().click();
  await page.getByLabel('Phone Number').filter({ visible: true }).fill(number);
  await button(page, 'Receive Code').click();
  await typeCode(page, market, `+374${number}`);
}
