/*
 * Checks the input fields, option lists and tooltips of the kit page in a real browser. Each test
 * opens the Inputs or Choices section afresh, finds its elements by label or role, and types or
 * presses as people do. The expected values are what the page shows afterwards, so parsing,
 * limits, focus and placement are tested together.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });
/** The plus or minus button of a number field; `index` counts the fields. */
const step = (page: Page, by: '+1' | '−1', index = 0) => page.getByRole('button', { name: by, exact: true }).nth(index);

test('a number field takes only digits, and keeps within its limits', async ({ page }) => {
  await openApp(page, { path: '/kit#Inputs' });
  const number = field(page, 'Number, 5 to 250');
  // The field starts at 2, below its minimum of 5. One step up would give 3, which is still too
  // low, so the press shows the limit and leaves the value alone.
  await expect(number).toHaveValue('2');
  await expect(step(page, '−1')).toBeDisabled();
  await step(page, '+1').click();
  await expect(page.getByText('Min. number of renewals - 5')).toBeVisible();
  await expect(number).toHaveValue('2');

  // Digits of other scripts count as digits and the letters are dropped: 2, ٤ (4) and ９ (9) give
  // 249, one step below the limit of 250.
  await number.fill('2e٤x９');
  await expect(number).toHaveValue('249');
  await step(page, '+1').click();
  await expect(number).toHaveValue('250');
  await expect(step(page, '+1')).toBeDisabled();

  // An empty field is corrected on leaving it, not while typing: blur fills in the minimum.
  await number.fill('');
  await number.blur();
  await expect(number).toHaveValue('5');

  const free = field(page, 'Any number');
  await step(page, '−1', 1).click();
  await expect(free).toHaveValue('0');
  await step(page, '+1', 1).click();
  await expect(free).toHaveValue('1');
});

test('full-width digits from a Chinese or Japanese keyboard are entered once', async ({ page }) => {
  await openApp(page, { path: '/kit#Inputs' });
  const number = field(page, 'Any number');
  await number.fill('');
  // Playwright's own typing has no composition phase, so the browser's debugging protocol, which
  // needs Chromium, plays the input method: two interim texts, then the final one. If interim
  // texts were kept, digits would appear twice.
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ['１', '１２'])
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  await keyboard.send('Input.insertText', { text: '１２' });
  await expect(number).toHaveValue('12');
});

test('characters that don’t fit the mask don’t stay in the field', async ({ page }) => {
  await openApp(page, { path: '/kit#Inputs' });
  const masked = field(page, '88-888');
  await masked.pressSequentially('1a2b3');
  await expect(masked).toHaveValue('12-3');
  // The mask has room for five digits. Three are in, so 4 and 5 fit, while x, the typed dash, 6
  // and 7 leave no trace.
  await masked.pressSequentially('x-4567');
  await expect(masked).toHaveValue('12-345');
});

test('pressing a button inside a field keeps the focus in the field', async ({ page }) => {
  await openApp(page, { path: '/kit#Inputs' });
  const password = field(page, 'Password').first();
  await expect(password).toHaveAttribute('type', 'password');
  await password.focus();
  await page.getByRole('switch', { name: 'Password' }).tap();
  // Once shown, the password is ordinary text to the browser, so spelling help and correction have
  // to be off.
  await expect(password).not.toHaveAttribute('type', 'password');
  await expect(password).toHaveAttribute('spellcheck', 'false');
  await expect(password).toHaveAttribute('autocorrect', 'off');
  await expect(password).toBeFocused();

  const name = field(page, 'Your Name').first();
  await name.fill('Anna');
  await page.getByRole('button', { name: 'Clear', exact: true }).tap();
  await expect(name).toHaveValue('');
  await expect(name).toBeFocused();
});

test('an open list of options stays next to its field, also while scrolling', async ({ page }) => {
  await openApp(page, { path: '/kit#Choices' });
  const [first, last] = [page.getByRole('combobox').first(), page.getByRole('combobox').last()];
  // The last field is opened first, so its list comes first in the document. It opens above its
  // field, the other list below.
  const [above, below] = [page.getByRole('radiogroup').first(), page.getByRole('radiogroup').last()];
  const gap = async () => {
    const [field, firstList, lastField, lastList] = await Promise.all(
      [first, below, last, above].map((element) => element.boundingBox()),
    );
    if (!field || !firstList || !lastField || !lastList) return [];
    // Distance from field to list: a field at 100 with height 48 and a list at 152 give 4. A
    // missing box gives an empty array, so the poll tries again.
    return [firstList.y - field.y - field.height, lastField.y - lastList.y - lastList.height].map(Math.round);
  };

  await last.scrollIntoViewIfNeeded();
  await last.click();
  await first.click();
  await expect.poll(gap).toEqual([4, 4]);
  await page.mouse.wheel(0, -100);
  await expect.poll(gap).toEqual([4, 4]);
  await below.getByRole('radio', { name: 'Delete' }).click();
  await expect(first).toContainText('Delete');
  await last.click();
  await expect(page.getByRole('radiogroup')).toHaveCount(0);
});

test('only one tooltip shows at a time, and it closes when something else is pressed', async ({ page }) => {
  await openApp(page, { path: '/kit#Choices' });
  const infos = page.getByRole('button', { name: 'Help', exact: true });
  const tooltip = page.getByRole('tooltip');

  await infos.first().click();
  await expect(tooltip).toHaveText(/search results/);
  await infos.last().click();
  await expect(tooltip).toHaveText(/published again/);
  // A second press on the same button leaves its tooltip open. The text check would also fail if
  // two tooltips matched.
  await infos.last().click();
  await expect(tooltip).toHaveText(/published again/);
  await page.getByRole('radio').first().click();
  await expect(tooltip).toHaveCount(0);
});
