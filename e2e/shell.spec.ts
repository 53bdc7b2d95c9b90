import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Opens the app at a path as it is found by somebody who has used it before. */
async function start(page: Page, path: string, user: object = {}) {
  await page.addInitScript(
    (state) => {
      if (!localStorage.getItem('root7/user')) localStorage.setItem('root7/user', JSON.stringify(state));
    },
    { nufComplete: 1, language: 'en', ...user },
  );
  await page.goto(path);
}

const signedIn = { userToken: 'token', auth: true, data: { id: 1 } };

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test('signed out, four tabs ask for the login, each with its own words', async ({ page }) => {
  await start(page, '/');
  for (const [name, prompt] of [
    ['Favorites', 'Log in to save Ads, users and searches to your favorites.'],
    ['Post an Ad', 'Log in to post your Ads.'],
    ['Messages', 'Log in to send messages to other users.'],
    ['Profile', 'Log in to use all the features.'],
  ]) {
    await tab(page, name).click();
    await expect(page.getByText(prompt)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Login' }).filter({ visible: true })).toHaveCount(1);
  }
});

test('a link opens its tab and takes nothing else along', async ({ page }) => {
  await start(page, '/account?screen=SettingsScreen', signedIn);
  await expect(tab(page, 'Profile')).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL(/\/account$/);
  await tab(page, 'Homepage').click();
  await tab(page, 'Messages').click();
  await expect(page).toHaveURL(/\/messages$/);
  await page.goBack();
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
});

test('a link to a review asks for the login first and leaves the tabs beneath', async ({ page }) => {
  await start(page, '/write-review/7');
  await expect(page.getByText('Login').filter({ visible: true }).first()).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await expect(tab(page, 'Homepage')).toHaveAttribute('aria-selected', 'true');
});

test('signed in, a link to a review opens the form at once', async ({ page }) => {
  await start(page, '/write-review/7', signedIn);
  await expect(page.getByText('Review').filter({ visible: true }).first()).toBeVisible();
  await expect(page).toHaveURL(/\/write-review\/7$/);
});
