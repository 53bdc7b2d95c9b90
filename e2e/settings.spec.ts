/*
 * Goes through the settings in the account tab: clearing the search history, the color mode, the
 * language, and a retry after a failed load. `row` finds a setting by its label, which includes
 * the current value, so a changed label proves that a choice was taken over. After a switch of
 * language, the labels have to be looked up in the new one.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';

/**
 * Without `exact`, a string matches any part of the name.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

test('signed out, the account tab has the settings that need no account', async ({ page }) => {
  await openApp(page, { stored: { search: { searchHistory: [{ q: 'sofa' }, { q: 'chair' }] } } });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(row(page, 'Blocked users')).toHaveCount(0);

  await row(page, 'Clear search history (2)').click();
  await row(page, 'Delete').click();
  // The end anchor matters: the name must no longer have a count such as "(2)" after it.
  await expect(row(page, /Clear search history$/)).toBeDisabled();

  await row(page, /^Color mode/).click();
  await page.getByRole('radio', { name: 'Dark' }).click();
  await expect(row(page, 'Color mode Dark')).toBeVisible();
  // Polled, since the choice may reach the storage later than the screen.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('root7/user'))).toContain('"theme":2');

  await row(page, /^Language/).click();
  await page.getByRole('radio', { name: 'Русский' }).click();
  await expect(row(page, 'Язык Русский')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Профиль' })).toBeVisible();

  await row(page, 'Условия использования').click();
  await expect(page.getByRole('heading', { name: 'Условия использования' }).first()).toBeVisible();
});

test('settings that couldn’t be loaded have a retry', async ({ page, market }) => {
  market.plan({ method: 'User/getSettingsData', drop: true });
  await openApp(page);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(row(page, 'Try again')).toBeVisible();
  // The plan drops every request until it is removed here.
  market.reset();
  await row(page, 'Try again').click();
  await expect(row(page, 'Posting rules')).toBeVisible();
});

test('a page that is open in another tab changes to the new language', async ({ page }) => {
  await openApp(page);
  await row(page, 'Business pages').first().click();
  const ads = (name: string) => page.getByText(new RegExp(`^${name}: \\d+$`)).filter({ visible: true });
  await expect(ads('Ads').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await row(page, /^Language/).click();
  await page.getByRole('radio', { name: 'Русский' }).click();
  await page.getByRole('tab', { name: 'Главная' }).click();
  await expect(ads('Объявления').first()).toBeVisible();
  await expect(ads('Ads')).toHaveCount(0);
});
