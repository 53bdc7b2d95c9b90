/*
 * Opens messages, pickers, sheets, a calendar and a spinner from the app's kit page, and checks
 * which layer a press or a step back reaches. The hook loads the Overlays section before a test
 * starts; the test then presses a button there and acts on what opens. A wrong layer closing, or a
 * press falling through, shows in what is left on the screen.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, sendToApp, test } from './fixtures';
import { back, message } from './seen';

/**
 * The exact name is needed: a looser match for "Picker" would also find "Message over a picker",
 * and a click fails when several buttons match.
 */
const open = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const picker = (page: Page) => page.getByRole('dialog').filter({ hasText: 'Duration' });

test.beforeEach(async ({ page }) => {
  await openApp(page, { path: '/kit#Overlays' });
  await expect(page.getByRole('heading', { name: 'Overlays' })).toBeVisible();
});

test('a message replaces the spinner, and once back has closed it, the screen can be pressed at once', async ({
  page,
}) => {
  await open(page, 'Message in place of the spinner');
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(1);
  await expect(message(page)).toBeVisible();
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  await back(page);
  // The click waits for the button to be uncovered, so a layer left behind by the message would
  // make it time out.
  await open(page, 'Picker');
  await expect(picker(page)).toBeVisible();
});

test('back closes a message before the page that has opened beneath it', async ({ page }) => {
  await open(page, 'Title and body');
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1005');
  // The new page lies beneath the message, so its button is awaited as attached, not visible.
  // Without this wait, back could come before the page has opened.
  await expect(page.getByRole('button', { name: 'Call' })).toBeAttached();
  await back(page);
  await expect(message(page)).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Call' })).toBeVisible();
});

test('the second tap of a double tap on a message doesn’t press the screen beneath', async ({ page }) => {
  await open(page, 'Title and body');
  await page.getByRole('button', { name: 'Close', exact: true }).dblclick();
  await expect(message(page)).toHaveCount(0);
  // A message opened by a stray second tap could appear a little late, and the check above passes
  // as soon as none is there. The pause gives it time to show.
  await page.waitForTimeout(500);
  await expect(message(page)).toHaveCount(0);
});

test('while only the spinner shows, back leaves the screen', async ({ page }) => {
  await open(page, 'Spinner');
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(1);
  await back(page);
  await expect(page.getByRole('heading', { name: 'Kit' })).toBeVisible();
});

test('the calendar returns after the spinner, and closes at a tap beside it, not on it', async ({ page }) => {
  const title = page.getByText('Renewal Schedule');
  await open(page, 'Spinner over a calendar');
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(1);
  await expect(title).toBeHidden();
  // A click waits until its target is visible, so this waits for the spinner to end. It is also
  // the tap on the calendar that mustn't close it.
  await title.click();
  await expect(title).toBeVisible();
  await expect(page.getByText(/^[A-Z][a-z]+ 20\d\d$/)).toBeVisible();
  await expect(page.getByRole('button', { name: / 20\d\d Renewed$/ })).toHaveCount(2);
  await expect(page.getByRole('button', { name: / 20\d\d Renewal$/ })).toHaveCount(3);
  // Tries again: presses are ignored for a moment after the calendar has opened.
  await expect(async () => {
    await page.mouse.click(195, 20);
    await expect(title).toBeHidden({ timeout: 300 });
  }).toPass();
});

test('closing a message over a picker also closes the picker', async ({ page }) => {
  await open(page, 'Message over a picker');
  await message(page).getByRole('button', { name: 'Close' }).click();
  await expect(message(page)).toBeHidden();
  await expect(picker(page)).toBeHidden();
});

test('a picker only returns its choice after "Select"', async ({ page }) => {
  await open(page, 'Picker');
  await page.getByRole('radio', { name: '30 days' }).click();
  await back(page);
  await expect(picker(page)).toBeHidden();
  // With the exact text, a result such as "Result: [30]" doesn't match, so this shows that the
  // choice was dropped.
  await expect(page.getByText('Result:', { exact: true })).toBeVisible();

  await open(page, 'Picker');
  await page.getByRole('radio', { name: '30 days' }).click();
  await page.getByRole('button', { name: 'Select' }).click();
  await expect(page.getByText('Result: [30]')).toBeVisible();
});

test('a message taller than the window keeps its button visible', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open(page, 'Long message');
  await expect(message(page).getByRole('button', { name: 'Close' })).toBeInViewport({ ratio: 1 });
  await message(page).getByRole('button', { name: 'Close' }).click();
  await expect(message(page)).toBeHidden();
});

test('a message covers an open sheet, which is still there afterwards', async ({ page }) => {
  const inSheet = page.getByRole('button', { name: 'Open the message' });
  await open(page, 'Message over a sheet');
  await inSheet.click();
  await message(page).getByRole('button', { name: 'Close' }).click();
  await expect(message(page)).toBeHidden();
  await expect(inSheet).toBeVisible();
  // One step back must close the sheet and no more, so the heading of the page is checked as well.
  await back(page);
  await expect(inSheet).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Overlays' })).toBeVisible();
});
