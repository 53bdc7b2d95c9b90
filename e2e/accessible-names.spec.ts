/*
 * Compares what the accessibility tree of a page contains with what people see, for the login
 * sheet, the cards, the conversations and the rating of a seller.
 */
import { expect, openApp, test } from './fixtures';
import { button } from './seen';

// What screen readers read in a page.

test('screen readers read a field’s label once, and skip a card’s photo counter', async ({ page }) => {
  await openApp(page, { path: '/write-review/2' });
  const login = page.locator('body');
  await expect(login).toMatchAriaSnapshot(`
    - heading "Login"
    - textbox "Phone number or email"
    - textbox "Password"
  `);
  // The label is already the name of the text box, so a separate text node would have it read
  // twice.
  expect(await login.ariaSnapshot()).not.toContain('text: Password');
  await page.keyboard.press('Escape');
  await expect(page.getByText('1/3').first()).toBeVisible();
  // The line before proves that the counter is on the screen, so its absence here means that it is
  // hidden from screen readers.
  expect(await page.locator('body').ariaSnapshot()).not.toContain('1/3');
});

test('each conversation has a delete button that names the other person', async ({ page }) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await expect(page.getByRole('button', { name: 'Delete: Narek Hakobyan' })).toHaveCount(1);
  // No button may have the bare name, which wouldn't tell the conversations apart.
  await expect(button(page, 'Delete')).toHaveCount(0);
});

test('screen readers read a seller’s rating', async ({ page }) => {
  await openApp(page, { path: '/user/7' });
  await expect(button(page, /^\d(\.\d)? of 5 stars \d+ reviews$/)).toBeVisible();
});
