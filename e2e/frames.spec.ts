/*
 * Tries out the frames around the app's screens, mostly on the kit page: headers, the tab bar,
 * stacks, modals and lists of options. The helpers match visible elements only, because covered
 * screens can stay in the page with the same names. Many checks use the Back arrow or a heading to
 * tell which screen is in front. Where something must not happen, a test waits for a moment before
 * it looks, since the wrong result might appear late.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { back } from './seen';
import { comeBack } from './ways';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
const arrow = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true });

async function openKit(page: Page, section = '') {
  await openApp(page, { path: `/kit#${section}` });
  await expect(heading(page, section || 'Kit')).toBeVisible();
}

/**
 * Gives NaN if the text has no box on the page, for instance because it is hidden.
 */
const top = async (page: Page, text: string) => (await page.getByText(text, { exact: true }).boundingBox())?.y ?? NaN;

test('a half-hidden header opens again without moving the content', async ({ page }) => {
  await openKit(page, 'Frames');
  // A function, as the header moves and has to be measured anew for each check.
  const title = () => heading(page, 'Frames').boundingBox();
  await expect(page.getByText('Line 1', { exact: true })).toBeVisible();
  const open = await title();
  const start = await top(page, 'Line 1');

  // The wheel scrolls what lies under the pointer, so the pointer goes over the content first.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 30);
  // The header is only briefly 30 pixels higher before it opens again, so the position is read
  // every 50 ms to catch it.
  await expect.poll(async () => (await title())?.y, { intervals: [50] }).toBe((open?.y ?? 0) - 30);
  await expect.poll(async () => (await title())?.y).toBe(open?.y);
  // The header is back in its place, but the line stays 30 pixels higher: only the header moved.
  expect(await top(page, 'Line 1')).toBe(start - 30);

  // If people scroll further, the header doesn't open again by itself.
  await page.mouse.wheel(0, 300);
  await page.waitForTimeout(1200);
  expect((await title())?.y).toBeLessThan(open?.y ?? 0);
});

test('the tab bar can be hidden, and stays if it is shown again while it fades', async ({ page }) => {
  await openKit(page, 'Frames');
  const bar = page.getByRole('tablist');
  await press(page, 'Hide and show the tab bar');
  // Gives the interrupted fade time to end, as its end could still hide the bar.
  await page.waitForTimeout(500);
  await expect(bar).toBeVisible();
  await press(page, 'Hide the tab bar');
  await expect(bar).toBeHidden();
  // A return from another app must not show it, either.
  await comeBack(page);
  await page.waitForTimeout(500);
  await expect(bar).toBeHidden();
  await press(page, 'Show the tab bar');
  await expect(bar).toBeVisible();
});

test('back on the first screen of a stack closes the whole stack', async ({ page }) => {
  await openKit(page);
  await expect(arrow(page)).toHaveCount(0);
  // Runs once with the `back` helper and once with the arrow in the header, as both must leave the
  // stack in the same way.
  for (const leave of [back, () => press(page, 'Back')]) {
    await press(page, 'Stack with a way back');
    await expect(arrow(page)).toHaveCount(1);
    await leave(page);
    // The kit page has no arrow of its own, so a count of 0 means that no screen of the stack is
    // left in front.
    await expect(arrow(page)).toHaveCount(0);
  }
});

test('back doesn’t affect the screens of another tab', async ({ page }) => {
  await openKit(page, 'Frames');
  await page.getByRole('tab', { name: 'Second' }).click();
  await expect(heading(page, 'Kit')).toBeVisible();
  // Goes back in the second tab. The first tab must still show "Frames" afterwards, and not the
  // screen before it.
  await back(page);
  await page.getByRole('tab', { name: 'First' }).click();
  await expect(heading(page, 'Frames')).toBeVisible();
});

test('in a modal stack, back goes one screen back; "Close" and the last back close it and call its handler', async ({
  page,
}) => {
  const said: string[] = [];
  // The modal's handler shows itself by a line in the console, and counting these lines tells how
  // often it was called.
  page.on('console', (line) => said.push(line.text()));
  const wasClosed = () => said.filter((text) => text.includes('modal stack was closed')).length;

  await openKit(page);
  await press(page, 'Modal stack');
  await press(page, 'Next screen');
  await expect(arrow(page)).toHaveCount(1);
  await back(page);
  await expect(arrow(page)).toHaveCount(0);
  expect(wasClosed()).toBe(0);
  await back(page);
  await expect(heading(page, 'Kit')).toBeVisible();
  expect(wasClosed()).toBe(1);

  await press(page, 'Modal stack');
  await press(page, 'Next screen');
  await press(page, 'Close');
  await expect(heading(page, 'Kit')).toBeVisible();
  // "Close" was pressed on the second screen and closed both, but the count rises by one: the
  // handler is called once for the stack, not for each screen.
  expect(wasClosed()).toBe(2);
});

test('a long list of options has a search field; pressing the chosen option keeps the choice', async ({ page }) => {
  const search = page.getByPlaceholder('Search...').filter({ visible: true });
  const rows = page.getByRole('radio').filter({ visible: true });
  await openKit(page, 'Frames');
  // 19 options have no search field and 20 have one, so the two buttons lie on either side of the
  // limit.
  await press(page, 'Choose one of 19');
  await expect(rows.first()).toBeVisible();
  await expect(search).toHaveCount(0);
  await page.getByRole('radio', { name: 'Option 2', exact: true }).click();
  await expect(heading(page, 'Frames')).toBeVisible();
  await expect(page.getByText('Chosen: 2')).toBeVisible();

  await press(page, 'Choose one of 20');
  await search.click();
  // One step back must leave the list even while the search field has the focus.
  await back(page);
  await expect(heading(page, 'Frames')).toBeVisible();

  await press(page, 'Choose one of 20');
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 400);
  await expect(page.getByRole('radio', { name: 'Option 1', exact: true })).not.toBeInViewport();
  await expect(search).toBeInViewport();
  // The search ignores case and finds text inside a name: "ON 1" matches "Option 1" and "Option
  // 10" to "Option 19", which makes 11 rows.
  await search.fill('ON 1');
  await expect(rows).toHaveCount(11);
  await page.getByRole('radio', { name: 'Option 12' }).click();
  await expect(page.getByText('Chosen: 12')).toBeVisible();
});

test('the second tap of a double tap doesn’t press anything on the screen that the first one opened', async ({
  page,
}) => {
  await openApp(page);
  const shown = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await shown('Cars').first().click();
  // On the home screen, "Categories" is in the same place: the second press must not reach it.
  await shown('Back').dblclick();
  await expect(shown('Cars under 5 million')).toBeVisible();
  // A screen opened by the second press might take a moment to appear, so the check is repeated
  // after a wait.
  await page.waitForTimeout(500);
  await expect(shown('Cars under 5 million')).toBeVisible();

  await shown('How to sell faster').click();
  // "Close" lies over the home screen's search field.
  await shown('Close').dblclick();
  await expect(shown('Categories')).toBeVisible();
  await page.waitForTimeout(500);
  // A single press works again, so the protection against double taps doesn't last.
  await shown('Categories').click();
  await expect(shown('Cars under 5 million')).toHaveCount(0);
});
