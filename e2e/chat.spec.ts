/*
 * Lets two people write in the same conversation and compares what their pages show with what the
 * server holds as unread. Covering a page stands for switching to another app, and gates hold back
 * a server reply so that something else can happen while the request is under way. A last test
 * ends a session in the middle of writing and follows the unsent text through the browser's
 * storage to the next sign-in.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { comeBack, signIn } from './ways';

const field = (page: Page) => page.getByPlaceholder('Type your message...');
const tab = (page: Page) => page.getByRole('tab', { name: /Messages/ });

/** The conversation of the private account with the professional one. */
const conversation = (market: Marketplace) => market.state().conversations.find(({ sid }) => sid === 'c4');

/** Opens the conversation from the inbox, which registers the device for push messages. */
async function openConversation(page: Page, market: Marketplace, signedInAs: 'private' | 'professional') {
  const registered = () => market.state().pushTokens.size;
  // Compares with the count before, as the other page may have registered already: if it left one
  // token, this call waits for two.
  const before = registered();
  await openApp(page, { path: '/messages', signedInAs });
  await expect.poll(registered).toBe(before + 1);
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toBeVisible();
}

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** Simulates that another app or tab covers this one, or no longer does. */
const cover = (page: Page, isCovered: boolean) =>
  page.evaluate(
    (state) => {
      // An own property hides the getter that `document` inherits. It has to be configurable, or
      // the next call couldn't change the value.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isCovered ? 'hidden' : 'visible',
  );

test('messages arrive in the open conversation; elsewhere, the tab counts them as unread', async ({
  page,
  otherPage,
  market,
}) => {
  await openConversation(page, market, 'private');
  await openConversation(otherPage, market, 'professional');
  for (const [from, to, text] of [
    [page, otherPage, 'At seven?'],
    [otherPage, page, 'Fine'],
    [otherPage, page, 'Bring the papers'],
  ] as const) {
    await write(from, text);
    await expect(words(to, text)).toBeVisible();
  }
  // Polled, because a text can be on the screen before the server knows that it was read.
  await expect.poll(() => conversation(market)?.unreadBy).toEqual([]);

  await cover(page, true);
  await write(otherPage, 'And the keys');
  await expect.poll(() => conversation(market)?.messages.at(-1)?.text).toBe('And the keys');
  // Gives the covered page time to report the message as read by mistake. The check after it
  // doesn't poll, since a poll would be content with a passing state.
  await page.waitForTimeout(500);
  expect(conversation(market)?.unreadBy).toEqual([1]);
  await cover(page, false);
  await expect(words(page, 'And the keys')).toBeVisible();

  // People leave again before the conversation has loaded.
  const reply = createGate();
  market.plan({ method: 'Message/getInfo', times: 1, until: reply.opened });
  const read = market.requests('Message/getInfo').length;
  await comeBack(page);
  // Makes sure that the request is waiting at the gate before the page is covered. The reply then
  // reaches a page nobody looks at, and mustn't mark the conversation as read.
  await expect.poll(() => market.requests('Message/getInfo').length).toBe(read + 1);
  await cover(page, true);
  reply.open();
  await write(otherPage, 'Both of them');
  await expect.poll(() => conversation(market)?.unreadBy).toEqual([1]);
  await cover(page, false);
  await expect(words(page, 'Both of them')).toBeVisible();

  await back(page);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(tab(page)).toHaveText('2');
  await write(otherPage, 'Hello?');
  // The conversation is no longer open, so this message raises the count from 2 to 3.
  await expect(tab(page)).toHaveText('3');
  expect(conversation(market)?.unreadBy).toEqual([1]);
});

test('unsent messages come back when the same person signs in again, even after a restart', async ({
  page,
  market,
}) => {
  await openConversation(page, market, 'private');
  // Ends the session on the server only; the page learns of it from the answer to its next
  // request.
  market.state().sessions.delete('session-of-private');
  const reply = createGate();
  // Holds that answer until the second text is in the field, so one text is being sent and the
  // other is still a draft when the login appears.
  market.plan({ method: 'Message/Reply', times: 1, until: reply.opened });
  await write(page, 'On my way');
  await field(page).fill('Half a thought');
  reply.open();
  await expect(button(page, 'Login')).toBeVisible();
  // The reload drops what is only in memory, so the draft must have reached the storage first.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('root7/outbox'))).toContain('Half a thought');
  await page.reload();
  await signIn(page, 'ani@kelvo.example', 'ani-local');
  await expect(message(page)).toContainText('To: Aram Petrosyan');
  await message(page).getByRole('button').click();
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toHaveValue(/On my way/);
  await expect(field(page)).toHaveValue(/Half a thought/);
});
