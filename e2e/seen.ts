import { expect, type Locator, type Page } from '@playwright/test';

// What a person sees: the screens beneath the one in front are in the page, too.

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

/** What holds these words, among others. */
export const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

/** The box that the app tells of failures in. */
export const message = (page: Page) => page.getByRole('alertdialog');

/** The phone's own button. */
export const back = (page: Page) => page.keyboard.press('Escape');

/** Until the page has nothing more to do. */
export const settled = (page: Page) => page.evaluate(() => new Promise((done) => requestIdleCallback(done)));

/** However many steps it is. One too many leads past the place, so each gets the time that a busy machine needs. */
export const goBackTo = (page: Page, place: Locator, press = () => back(page)) =>
  expect(async () => {
    await press();
    await settled(page);
    await expect(place).toBeVisible({ timeout: 1500 });
  }).toPass();
