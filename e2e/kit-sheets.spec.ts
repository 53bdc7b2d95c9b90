/*
 * Checks how the sheets of the kit page open, stack and close. Tests open a sheet by its button,
 * then close it with Back, a press outside, its own button or a drag. The page itself reports
 * which sheets are open and how many were dismissed, and that count runs on across sheets until
 * the page is loaded again. Waiting for this report also tells a test that a sheet has finished
 * opening.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { back } from './seen';
import { setClockBack } from './ways';

/**
 * The last visible match is taken because a sheet comes after the page beneath it, where a button
 * can have the same name.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
const pressOutside = (page: Page) => page.mouse.click(195, 50);

/**
 * Drags by the title inside the sheet, hence the last match: the button that opened the sheet has
 * the same text. The ten steps send moves along the way, as a finger would, instead of one jump.
 */
async function dragDown(page: Page, title: string) {
  const box = await page.getByText(title, { exact: true }).last().boundingBox();
  await page.mouse.move(195, box?.y ?? 0);
  await page.mouse.down();
  await page.mouse.move(195, 830, { steps: 10 });
  await page.mouse.up();
}

/** Expects the names of the open sheets and the number of closed ones, which the page shows. */
const expectSheets = (page: Page, open: string, dismissed: number) =>
  expect(page.getByText(`Open: ${open}. Dismissed: ${dismissed}`)).toBeAttached();

test.beforeEach(({ page }) => openApp(page, { path: '/kit#Sheets' }));

test('a sheet closes once, in each possible way, and can be opened again', async ({ page }) => {
  // The index doubles as the expected count: the first way starts at 0 dismissed and ends at 1,
  // the fourth ends at 4. A sheet that reported its closing twice would break the next number.
  const ways = [back, pressOutside, () => press(page, 'Close'), () => dragDown(page, 'Plain sheet')];
  for (const [index, close] of ways.entries()) {
    await press(page, 'Plain sheet');
    await expectSheets(page, 'plain', index);
    await setClockBack(page);
    await close(page);
    await expectSheets(page, 'none', index + 1);
  }
  await expect(page.getByText('Up to 250')).toHaveCount(0);
});

test('a sheet closes only in the ways that it allows', async ({ page }) => {
  await press(page, 'Not to be dragged');
  await expectSheets(page, 'fixed', 0);
  await pressOutside(page);
  await dragDown(page, 'Not to be dragged');
  // Nothing should happen here, and a check made at once would pass even if the sheet were about
  // to close. The pause gives a wrong closing time to show.
  await page.waitForTimeout(600);
  await expectSheets(page, 'fixed', 0);
  await back(page);
  await expectSheets(page, 'none', 1);

  await press(page, 'Deaf to back');
  await expectSheets(page, 'deaf', 1);
  await dragDown(page, 'Deaf to back');
  await expectSheets(page, 'none', 2);
  await press(page, 'Deaf to back');
  await expectSheets(page, 'deaf', 2);
  // The sheet ignores Back, so the screen beneath it closes.
  await back(page);
  await expect(page.getByRole('heading', { name: 'Kit', exact: true })).toBeVisible();
});

test('back right after opening a sheet closes only the sheet', async ({ page }) => {
  await press(page, 'Plain sheet');
  // Back comes without waiting for the sheet to be reported open, so it falls into the opening.
  // The heading checked below proves that the screen itself wasn't left.
  await back(page);
  await page.waitForTimeout(600);
  await expect(page.getByText('Up to 250')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Sheets', exact: true })).toBeVisible();
});

test('fields work inside a sheet, and back closes only the sheet on top', async ({ page }) => {
  await press(page, 'Tall sheet');
  await expectSheets(page, 'tall', 0);

  const number = page.getByLabel('Up to 250');
  // 300 is above the limit, so it is refused as a whole: the field shows 25, not a shortened 30.
  await number.fill('300');
  await expect(number).toHaveValue('25');
  const toast = page.getByText('Max. number of renewals - 250');
  await expect(toast).toBeVisible();
  // Nothing covers the toast.
  await toast.click({ trial: true });

  await press(page, 'Հայաստան, +374');
  await page.getByText('Россия').click();
  await expect(page.getByText('Choose Country Code')).toHaveCount(0);
  const phone = page.getByLabel('Phone', { exact: true });
  // The letter is dropped and twelve digits remain, grouped as 926, 123, 45 and 6789.
  await phone.pressSequentially('926123a456789');
  // A number too long for the mask stays as typed.
  await expect(phone).toHaveValue('926 123-45-6789');

  await press(page, 'Россия, +7');
  await expect(page.getByText('Choose Country Code')).toBeInViewport({ ratio: 1 });
  await back(page);
  await expect(page.getByText('Choose Country Code')).toHaveCount(0);
  // The country list was a sheet on top of this one. Closing it neither closes the tall sheet nor
  // adds to the count.
  await expectSheets(page, 'tall', 0);
});

test('a dropdown list in a sheet stays open until something is chosen', async ({ page }) => {
  await press(page, 'Tall sheet');
  await expectSheets(page, 'tall', 0);
  await page.getByRole('combobox', { name: '1', exact: true }).click();
  // A press elsewhere in the sheet must leave the list open, or the option pressed next would be
  // gone.
  await page.getByText('Verify your account').last().click();
  await page.getByRole('radio', { name: '3', exact: true }).click();
  await expect(page.getByRole('combobox', { name: '3', exact: true })).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
});

test('a form in a sheet has its screen, tooltips and room for the keyboard, even after another sheet', async ({
  page,
}) => {
  const amount = page.getByLabel('Amount');
  const top = async () => Math.round((await amount.boundingBox())?.y ?? 0);
  await press(page, 'Form');
  await expect(page.getByText('On KitSectionScreen')).toBeInViewport();
  // Waits until the sheet is open: a press before that would scroll it.
  await expectSheets(page, 'form', 0);
  await press(page, 'Help');
  await expect(page.getByText('Your Ad will be published again.')).toBeVisible();

  const start = await top();
  for (const country of ['Россия', 'Հայաստան']) {
    await amount.click();
    // Focusing the field scrolls the form up by 200 pixels to make room for the keyboard. The
    // second round repeats this after the country sheet has been open.
    await expect.poll(top).toBe(start - 200);
    // Tries again, as the sheet ignores the wheel while it scrolls by itself.
    await expect(async () => {
      await page.mouse.wheel(0, -200);
      expect(await top()).toBe(start);
    }).toPass();
    await press(page, country === 'Россия' ? 'Հայաստան, +374' : 'Россия, +7');
    await page.getByText(country).click();
    await expect(page.getByText('Choose Country Code')).toHaveCount(0);
  }
});

test('sheets open and close with reduced motion, too', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The page was opened before the setting changed, so it is loaded again to start with reduced
  // motion. This also returns the count to 0.
  await page.reload();
  for (const count of [1, 2]) {
    await press(page, 'Plain sheet');
    await press(page, 'Close');
    await expectSheets(page, 'none', count);
  }
});

test('focusing something while its sheet opens doesn’t move the sheet', async ({ page }) => {
  // The first "Close" is the backdrop.
  const close = page.getByRole('button', { name: 'Close', exact: true }).nth(1);
  const spaceBelow = async () => {
    const box = await close.boundingBox();
    // Distance from the button to the bottom of a screen 844 high: a top of 764 and a height of 48
    // leave 32.
    return box && 844 - box.y - box.height;
  };

  await press(page, 'Plain sheet');
  // Browsers scroll a focused element into view, which could shift a sheet that is still partly
  // off the screen.
  await close.focus();
  await expect.poll(spaceBelow).toBe(32);
});
