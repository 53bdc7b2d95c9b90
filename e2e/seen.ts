import { expect, type Locator, type Page } from '@playwright/test';

// Only visible elements: screens beneath the one in front are in the page, too.

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

/** The one in front, if the same text is on several screens. */
export const text = (page: Page, name: string) =>
  page.getByText(name, { exact: true }).filter({ visible: true }).last();

/** Elements of the screen in front, as in `on(page).text('Save')`. Of several that match, it takes the last one. */
export function on(page: Page) {
  const last = (found: Locator) => found.filter({ visible: true }).last();

  return {
    text: (name: string | RegExp) => last(page.getByText(name, { exact: true })),
    button: (name: string | RegExp) => last(page.getByRole('button', { name, exact: true })),
    field: (name: string) => last(page.getByRole('textbox', { name, exact: true })),
    heading: (name: string) => last(page.getByRole('heading', { name, exact: true })),
    back: last(page.getByRole('button', { name: 'Back' })),
  };
}

/** The app's message box. */
export const message = (page: Page) => page.getByRole('alertdialog');

/** Escape is the phone's back button in a browser. */
export const back = (page: Page) => page.keyboard.press('Escape');

export const settled = (page: Page) => page.evaluate(() => new Promise((done) => requestIdleCallback(done)));

/** Goes back until `place` shows. Waits after each step, since one too many would go past it. */
export const goBackTo = (page: Page, place: Locator, press = () => back(page)) =>
  expect(async () => {
    await press();
    await settled(page);
    await expect(place).toBeVisible({ timeout: 1500 });
  }).toPass();
