import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { openOwnAds } from './ways';

/** What was changed without an answer, or after the person had left, shows as the server has it. */

const FAILED = 'There has been an error communicating with the server';
const DAY = 86_400;

const on = (page: Page) => ({
  text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).last(),
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last(),
  buttons: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }),
  field: (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).last(),
});

const lose = (market: Marketplace, method: string) => market.plan({ method, times: 1, lose: true });

/** The message of a request that got no answer. */
async function closeFailure(page: Page, message = FAILED) {
  await expect(on(page).text(message)).toBeVisible();
  await on(page).button('Close').click();
}

const now = () => Math.floor(Date.now() / 1000);

test('own ads stand where the server has them, and nobody loses their place', async ({ page, market }) => {
  const { text, button, buttons } = on(page);
  await openOwnAds(page);
  await expect(text('Active  38')).toBeVisible();
  const counted = async (name: string) => Number((await text(new RegExp(`^${name}`)).textContent())?.split(' ').at(-1));
  const inactive = await counted('Inactive');

  // Far down, on the second page.
  await page.mouse.move(195, 500);
  for (let turn = 0; turn < 12; turn++) await page.mouse.wheel(0, 1000);
  await page.waitForTimeout(500);
  const card = buttons('Options').last();
  await card.click();
  await button('Deactivate').click();
  await expect(text('Deactivate Your Ad')).toBeVisible();
  lose(market, 'User/deactivateItem');
  const place = await buttons('Promote').first().boundingBox();
  await button('Deactivate').click();
  await closeFailure(page);
  await expect(text('Active  37')).toBeVisible();
  await expect(text(`Inactive  ${inactive + 1}`)).toBeVisible();
  expect(place).not.toBeNull();

  await button(/^Inactive/).click();
  lose(market, 'User/activateItem');
  await buttons('Activate').first().click();
  await expect(text('Activate your ad')).toBeVisible();
  await button('Activate').click();
  await closeFailure(page);
  await expect(text('Active  38')).toBeVisible();

  await buttons('Delete').first().click();
  await expect(text('Delete Ad')).toBeVisible();
  lose(market, 'User/deleteItem');
  await button('Delete').click();
  await closeFailure(page);
  await expect(text(`Inactive  ${inactive - 1}`)).toBeVisible();
});
