import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';

const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

const open = async (page: Page, name: string, signedInAs: 'private' | 'business' = 'business') => {
  await openApp(page, { path: '/kit#Bundles', signedInAs });
  await button(page, name).click();
};

const sent = (market: Marketplace, method: string) =>
  market
    .requests()
    .filter((request) => request.method === `User/${method}`)
    .map(({ query, parts }) => ({ ...query, ...Object.fromEntries(parts.map(({ name, value }) => [name, value])) }));

async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: new RegExp(`^${field}`) }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await button(page, 'Save').click();
  await expect(page.getByRole('combobox', { name: `${field}, ${option}` })).toBeVisible();
}

test('a bundle is priced, bought and in the list', async ({ page, market }) => {
  await open(page, 'MyBundlesListScreen');
  await expect(text(page, 'Cars')).toBeVisible();
  await button(page, 'New Bundle').click();

  await choose(page, 'Category', 'Real estate');
  await choose(page, 'Number of ads', '5');
  await expect(button(page, 'Pay')).toBeHidden();
  await choose(page, 'Category', 'Electronics');
  await expect(page.getByRole('combobox', { name: 'Number of ads, 0' })).toBeVisible();
  await choose(page, 'Subcategory', 'Laptops');
  await choose(page, 'Number of ads', '20');
  await expect(text(page, '5,100\u00a0֏')).toBeVisible();
  expect(
    sent(market, 'updateAddBundleParams').map(({ category, sub_categories, number_of_postings }) => [
      category,
      sub_categories,
      number_of_postings,
    ]),
  ).toEqual([
    ['20', undefined, undefined],
    ['20', undefined, '5'],
    ['30', undefined, undefined],
    ['32', '32', undefined],
    ['32', '32', '20'],
  ]);

  await button(page, 'Pay').click();
  await expect(text(page, 'Laptops')).toBeVisible();
  await expect(text(page, '20/20 ads')).toBeVisible();
  expect(sent(market, 'buyBundle')).toEqual([
    expect.objectContaining({
      category: '32',
      number_of_postings: '20',
      number_of_renewals: '0',
      number_of_republishes: '0',
    }),
  ]);
  expect(market.state().accounts.get(3)?.wallet.balance).toBe(54_900);
});
