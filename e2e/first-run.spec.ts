/*
 * Checks how the app starts before a language is chosen. The tests plan the marketplace's replies
 * first, then open the app with `firstRunDone: false` and read the sent requests back. They follow
 * one order: choice, confirmation, App/init, and then the tabs or the announcements.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';

const language = (page: Page, name: string) => page.getByRole('radio', { name });
const lastInit = (market: Marketplace) => market.requests('App/init').at(-1);

for (const [how, plan] of [
  ['has answered', {}],
  ['has failed', { status: 502, text: '' }],
] as const) {
  test(`the first start waits for a language, and then until App/init ${how}`, async ({ page, market }) => {
    await openApp(page, { firstRunDone: false });
    await expect(language(page, 'Հայերեն')).toBeChecked();
    // Screen readers choose their voice by the page's language.
    await expect(page.locator('html')).toHaveAttribute('lang', 'hy');
    // Neither Escape nor a press near the top may close the choice, or the click on "Русский"
    // below would find nothing.
    await page.keyboard.press('Escape');
    await page.mouse.click(195, 40);

    const reply = createGate();
    // `plan` is spread into the held reply, so the failing case waits for the same gate and then
    // ends with status 502.
    market.plan({ method: 'App/init', until: reply.opened, ...plan });
    await language(page, 'Русский').click();
    await page.getByRole('button', { name: 'Подтвердить' }).click();
    await expect.poll(() => lastInit(market)?.query.lc).toBe('1');
    await expect(language(page, 'Русский')).toBeVisible();
    reply.open();
    await expect(language(page, 'Русский')).toHaveCount(0);
    await expect(page.getByRole('tab', { name: 'Избранное' })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('lang', 'ru');

    // Reloading before this is stored would bring back the choice of a language.
    await expect.poll(() => page.evaluate(() => localStorage.getItem('root7/user'))).toContain('"nufComplete":1');
    market.reset();
    await page.reload();
    await page.getByRole('tab', { name: 'Избранное' }).click();
    await expect(language(page, 'Русский')).toHaveCount(0);
  });
}

test('announcements are only loaded once a language is chosen', async ({ page, market }) => {
  market.plan({ method: 'App/init', merge: { featureAnnouncments: { 2: [1] } } });
  await openApp(page, { firstRunDone: false });
  await language(page, 'Русский').click();
  // Leaves time for a request that selecting without confirming must not cause.
  await page.waitForTimeout(1000);
  expect(market.requests('App/getFeatureAnnouncements')).toHaveLength(0);
  await page.getByRole('button', { name: 'Подтвердить' }).click();
  await expect.poll(() => market.requests('App/getFeatureAnnouncements').map(({ query }) => query.lc)).toEqual(['1']);
  await expect(page.getByRole('tab', { name: 'Избранное' })).toHaveCount(0);
});
