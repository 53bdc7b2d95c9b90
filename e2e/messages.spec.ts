import type { Page } from '@playwright/test';
import { expect, openApp, sendToApp, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const field = (page: Page) => page.getByPlaceholder('Type your message...');
const badge = (page: Page) => page.getByRole('tab', { name: /Messages/ });

test('an unread conversation counts as read at its tap; later pages stay when the list is asked again', async ({
  page,
  market,
}) => {
  const pages = () =>
    market
      .requests()
      .filter(({ method }) => method === 'Message/getList')
      .map(({ query }) => query.pg);
  await openApp(page, { path: '/messages', signedInAs: 'professional' });
  const count = async () => Number((await badge(page).textContent())?.replace(/\D/g, ''));
  await expect.poll(count).toBeGreaterThan(1);
  const unread = await count();
  await expect(words(page, 'Mariam Grigoryan').first()).toBeVisible();
  await page.mouse.move(195, 400);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 1500);
      return pages().length;
    })
    .toBeGreaterThanOrEqual(3);
  await page.mouse.wheel(0, -20_000);
  const asked = pages().length;

  market.plan({ method: 'Message/getList', delay: 2000 });
  await words(page, 'Mariam Grigoryan').first().click();
  await expect(words(page, 'Stay safe')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(badge(page)).toContainText(String(unread - 1));
  await expect.poll(() => pages().slice(asked)).toEqual(['1']);
  await page.waitForTimeout(2500);
  expect(pages().slice(asked)).toEqual(['1']);
});

test('replies stand there at once, go out in order though the screen was left, and what fails comes back', async ({
  page,
  market,
}) => {
  const sent = () => market.requests().filter(({ method }) => method === 'Message/Reply');
  const reply = async (text: string) => {
    await field(page).fill(text);
    await button(page, 'Send').click();
  };
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toBeVisible();

  market.plan({ method: 'Message/Reply', times: 2, delay: 1000 });
  await reply('Լավ, "հիմա"\nգալիս եմ');
  await expect(words(page, /գալիս եմ/)).toBeVisible();
  await reply('On my way');
  await page.keyboard.press('Escape');
  await expect.poll(() => sent().map(({ body }) => body.body)).toEqual(['"Լավ, \\"հիմա\\"\\nգալիս եմ"', '"On my way"']);
  await words(page, 'On my way').click();

  market.plan({ method: 'Message/Reply', times: 1, delay: 1000, answer: { error_msg: 'You are too fast' } });
  await reply('Refused');
  await field(page).fill('typed since');
  await expect(words(page, 'You are too fast')).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(field(page)).toHaveValue('Refused\ntyped since');

  // The answer says no, yet the message has arrived.
  market.plan({ method: 'Message/Reply', times: 1, delay: 300, merge: { ok: 0 } });
  await reply('Here');
  await expect(words(page, 'Here')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');

  await field(page).fill('half a thought');
  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Aram' } });
  await page.waitForTimeout(2500);
  await expect(field(page)).toHaveValue('half a thought');
});

test('a refused deletion says so, a done one leaves with the conversation alone', async ({ page, market }) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  const remove = async () => {
    await button(page, 'Settings').last().click();
    await button(page, 'Delete Message').click();
    await button(page, 'Delete').last().click();
  };
  market.plan({ method: 'Message/delete', times: 1, answer: { ok: 0, message: 'Not today' } });
  await remove();
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').last().click();
  await remove();
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(words(page, 'Yes, after six')).toHaveCount(0);
});

test('a first message keeps its text through a refusal, and opens a conversation', async ({ page, market }) => {
  await openApp(page, { path: '/kit#Messages', signedInAs: 'private' });
  await button(page, 'First message to a seller').click();
  const message = page.getByLabel('Your Message').filter({ visible: true });
  await button(page, 'Send').click();
  await expect(words(page, 'Please write a message.')).toBeVisible();
  await button(page, 'Close').last().click();
  await message.fill('Is it new?');
  await button(page, 'Send').click();
  await expect(words(page, /Your message was sent/)).toBeVisible();
  expect(market.state().conversations.at(-1)).toMatchObject({ between: [1, 3], messages: [{ text: 'Is it new?' }] });
});
