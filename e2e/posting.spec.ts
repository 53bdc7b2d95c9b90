import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';

const on = (page: Page) => ({
  text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).last(),
  field: (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).last(),
  back: page.getByRole('button', { name: 'Back' }).filter({ visible: true }).last(),
});

const sent = (market: Marketplace, method: string) => market.requests().filter((request) => request.method === method);

const partsOf = (market: Marketplace, method = 'User/itemAddSubmit') =>
  Object.fromEntries((sent(market, method).at(-1)?.parts ?? []).map(({ name, value }) => [name, value]));

async function walkTo(page: Page, ...titles: string[]) {
  const { text } = on(page);
  await expect(text('What type of posting would you like to add')).toBeVisible();
  for (const title of titles) await text(title).click();
}

async function fillIn(page: Page, title: string) {
  const { text, field } = on(page);
  await field('Title').fill(title);
  await text('Location').click();
  await text('Shirak').click();
  await text('Gyumri').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
}

const adsCalled = (market: Marketplace, title: string) =>
  [...market.state().ads.values()].filter((ad) => ad.title.includes(title));

test('an ad is posted, from its category to its place among the own ads', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await walkTo(page, 'Pets');
  await fillIn(page, 'Grey parrot');
  await text('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(adsCalled(market, 'Grey parrot')).toHaveLength(1);

  await text('Post another Ad').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();
  await text('Pets').click();
  await fillIn(page, 'Green parrot');
  await text('Post').click();
  await text('My Ads').click();
  await expect(text('My Ads')).toBeVisible();
  await expect(page.getByText('Your ad has been posted').filter({ visible: true })).toHaveCount(0);
});
