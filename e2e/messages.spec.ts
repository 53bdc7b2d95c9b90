/*
 * Plays through conversations in a real browser, while the marketplace behind the app is steered
 * from the test. `market.plan` decides how the next requests of a method are answered,
 * `market.requests` tells what the app has sent, and `market.state()` holds what the server has
 * stored. A test therefore makes its plan before the press that sends the request, then compares
 * the screen with the log or the state. In a plan, `answer` stands in for the server's own reply,
 * while `merge` changes fields of a reply to a request that was really carried out; several tests
 * rest on that difference.
 */
import type { Page } from '@playwright/test';
import { DAY, inArmenia, now } from '../marketplace/common/time';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { button, goBackTo, words } from './seen';
import { deleteConversation } from './ways';

const field = (page: Page) => page.getByPlaceholder('Type your message...');
const badge = (page: Page) => page.getByRole('tab', { name: /Messages/ });

test('an opened conversation counts as read at once, and only the first page of the list is reloaded', async ({
  page,
  market,
}) => {
  // Page numbers of the list in the order they were asked for. They are strings, because they come
  // from the query.
  const pages = () => market.requests('Message/getList').map(({ query }) => query.pg);
  await openApp(page, { path: '/messages', signedInAs: 'professional' });
  // Drops all but the digits of the tab's text. A text without digits gives 0 and a missing one
  // gives NaN, so the poll below goes on until a real number is there.
  const count = async () => Number((await badge(page).textContent())?.replace(/\D/g, ''));
  // At least two unread conversations are needed: after one is opened, the badge still has a
  // number to show.
  await expect.poll(count).toBeGreaterThan(1);
  const unread = await count();
  await expect(words(page, 'Mariam Grigoryan').first()).toBeVisible();
  // The wheel acts on whatever is under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 400);
  // Each attempt scrolls further, until three pages were asked for. With a single page loaded, the
  // test couldn't tell a reload of the first page from a reload of the whole list.
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 1500);
      return pages().length;
    })
    .toBeGreaterThanOrEqual(3);
  await page.mouse.wheel(0, -20_000);
  // Marks the end of the log, so that `slice(asked)` leaves just the requests made after the
  // conversation is opened.
  const asked = pages().length;

  market.plan({ method: 'Message/getList', delay: 2000 });
  await words(page, 'Mariam Grigoryan').first().click();
  await expect(words(page, 'Stay safe')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(badge(page)).toContainText(String(unread - 1));
  await expect.poll(() => pages().slice(asked)).toEqual(['1']);
  // Longer than the planned delay of 2000 ms: requests for further pages could follow once the
  // delayed first page has arrived.
  await page.waitForTimeout(2500);
  expect(pages().slice(asked)).toEqual(['1']);
});

test('replies show at once and are sent in order, even after leaving; a refused one returns to the field', async ({
  page,
  market,
}) => {
  const sent = () => market.requests('Message/Reply');
  const reply = async (text: string) => {
    await field(page).fill(text);
    await button(page, 'Send').click();
  };
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toBeVisible();

  // Spaces alone aren't sent.
  await field(page).fill('   ');
  await field(page).press('Enter');
  await expect(button(page, 'Send')).toBeDisabled();

  // Each reply takes a second, so the second text is written and the conversation is left while
  // the first one is still under way.
  market.plan({ method: 'Message/Reply', times: 2, delay: 1000 });
  await reply('Լավ, "հիմա"\nգալիս եմ');
  await expect(words(page, /գալիս եմ/)).toBeVisible();
  await reply('On my way');
  await page.keyboard.press('Escape');
  // The text travels as a JSON string, so its quotes and its line break arrive escaped. The poll
  // is needed because the second request may go out after the conversation has been left.
  await expect.poll(() => sent().map(({ body }) => body.body)).toEqual(['"Լավ, \\"հիմա\\"\\nգալիս եմ"', '"On my way"']);
  await words(page, 'On my way').click();

  // The gate holds back the refusal until "typed since" is in the field. Without it, the refusal
  // could come first and there would be nothing to join.
  const answer = createGate();
  market.plan({ method: 'Message/Reply', times: 1, until: answer.opened, answer: { error_msg: 'You are too fast' } });
  await reply('Refused');
  await field(page).fill('typed since');
  answer.open();
  await expect(words(page, 'You are too fast')).toBeVisible();
  await button(page, 'Close').last().click();
  // The refused text goes before the newer one, on a line of its own, so neither is lost.
  await expect(field(page)).toHaveValue('Refused\ntyped since');

  // The reply is a refusal, but the server has stored the message.
  market.plan({ method: 'Message/Reply', times: 1, delay: 300, merge: { ok: 0 } });
  await reply('Here');
  // One copy exactly: the message neither disappears because of the refusal nor stands twice once
  // the stored one is loaded.
  await expect(words(page, 'Here')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');

  await field(page).fill('half a thought');
  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Aram' } });
  // That nothing changes can't be polled for, so the test gives the tapped notification time to do
  // its work before it looks at the draft.
  await page.waitForTimeout(2500);
  await expect(field(page)).toHaveValue('half a thought');
});

test('a reply without a confirmation goes back into the field if the conversation lacks it', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  // Sends a reply when the conversation can't be loaded afterwards, so the app can't find out
  // whether the text has arrived. The failure holds for one request and is planned right before
  // the press; planned earlier, another load of the conversation could use it up.
  const replyOffline = async (text: string) => {
    await field(page).fill(text);
    market.plan({ method: 'Message/getInfo', times: 1, status: 500 });
    await button(page, 'Send').click();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await button(page, 'Close').last().click();
  };
  // With `answer` the server doesn't store the message. "Try again" then loads a conversation that
  // lacks it, and the text returns to the field.
  market.plan({ method: 'Message/Reply', times: 1, answer: { ok: 0 } });
  await replyOffline('Lost on the way');
  await words(page, 'Try again').click();
  await expect(field(page)).toHaveValue('Lost on the way');

  // With `merge` the message is stored, although the reply says `ok: 0`. The same check must now
  // find it, and leave the field empty.
  market.plan({ method: 'Message/Reply', times: 1, merge: { ok: 0 } });
  await replyOffline('Arrived after all');
  await page.keyboard.press('Escape');
  // The slower load leaves a moment in which the app has just its own copy of the text. When the
  // stored one comes, the two must become one.
  market.plan({ method: 'Message/getInfo', times: 1, delay: 500 });
  await words(page, 'Aram Petrosyan').click();
  await expect(words(page, 'Arrived after all')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');
});

test('a conversation closes when the session ends', async ({ page, market }) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  await field(page).fill('Only for Aram');
  // No single method is named and no `times` is given, so the session can end at whichever message
  // request comes next.
  market.plan({ method: 'Message', answer: { logout: 1 } });
  await button(page, 'Send').click();
  await expect(button(page, 'Login')).toBeVisible();
  // Covers both the received message and the text that was being sent: neither may stay on the
  // screen after the logout.
  await expect(words(page, /Yes, after six|Only for Aram/)).toHaveCount(0);
});

test('in a conversation of a thousand messages, sending scrolls to the new one', async ({ page, market }) => {
  const conversation = market.state().conversations.find(({ sid }) => sid === 'c4');
  // 23:59 yesterday in Armenia.
  const time = now() - (inArmenia(now()) % DAY) - 60;
  // The time is the start of the day in Armenia less 60 seconds: at 10:00 there, 36,000 seconds
  // are taken off to reach midnight, then one minute more. Senders alternate, so "Message 0" is
  // from 1 and "Message 999" from 2. The messages are added before the app opens, so that its
  // first load has them.
  conversation?.messages.push(
    ...Array.from({ length: 1000 }, (_, i) => ({ fromId: 1 + (i % 2), text: `Message ${i}`, time })),
  );
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Message 999').click();
  // The list shows this text too, as the press above relies on; the last match is the one in the
  // conversation.
  const newest = words(page, 'Message 999').last();
  await expect(newest).toBeInViewport();
  // The year is optional because yesterday can belong to the previous year, as on the first of
  // January.
  await expect(words(page, /^\d+ \w+( \d{4})?, 23:59$/).last()).toBeVisible();
  await page.mouse.move(195, 400);
  // Scrolls up in steps until the newest message is out of view. If it stayed in view, the check
  // after sending would prove nothing. The short timeout keeps each round quick.
  await expect(async () => {
    await page.mouse.wheel(0, -3000);
    await expect(newest).not.toBeInViewport({ timeout: 200 });
  }).toPass();
  await field(page).fill('Still there?');
  await button(page, 'Send').click();
  await expect(words(page, 'Still there?')).toBeInViewport();
});

test('a refused deletion shows its reason; a successful one returns to the inbox', async ({ page, market }) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  // Refuses one deletion; the second goes through to the server without a new plan.
  market.plan({ method: 'Message/delete', times: 1, answer: { ok: 0, message: 'Not today' } });
  await deleteConversation(page);
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').last().click();
  await deleteConversation(page);
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(words(page, 'Yes, after six')).toHaveCount(0);
});

test('a refused first message stays in the form, and starts a conversation when it is sent again', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/u/ararat-auto', signedInAs: 'private' });
  await button(page, 'Contact Information').click();
  await button(page, 'Message').click();
  const message = page.getByLabel('Your Message').filter({ visible: true });
  await button(page, 'Send').click();
  await expect(words(page, 'Please write a message.')).toBeVisible();
  await button(page, 'Close').last().click();
  await message.fill('Is it new?');
  // A refusal of `Message/send` is told by `success`, while `Message/Reply` uses `ok`.
  market.plan({ method: 'Message/send', times: 1, answer: { success: 0, message: 'Not today' } });
  await button(page, 'Send').click();
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(message).toHaveValue('Is it new?');
  await button(page, 'Send').click();
  // The title has the focus, so that screen readers say it.
  await expect(page.locator('h1:focus')).toContainText('Your message was sent');
  // `toMatchObject` compares arrays with their length, so this also proves that the refused
  // attempt has left no message behind.
  expect(market.state().conversations.at(-1)).toMatchObject({ between: [1, 3], messages: [{ text: 'Is it new?' }] });
});

test('a job application keeps its text while people open their resume, and is sent with it', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/item/1223', signedInAs: 'private' });
  await button(page, 'Message').click();
  const message = page.getByLabel('Your Message').filter({ visible: true });
  await message.fill('I can start today');
  await words(page, 'Create a resume').click();
  await expect(message).toHaveCount(0);

  const { accounts } = market.state();
  // Gives the account a resume on the server while the page for creating one is open, as if it had
  // been written there.
  Object.assign(accounts.get(1) ?? {}, { resume: accounts.get(2)?.resume });
  const asked = () => market.requests('Message/getSendForm').length;
  const before = asked();
  // The form is asked for again on return. This first time the request fails, and the typed text
  // must survive that too.
  market.plan({ method: 'Message/getSendForm', times: 1, status: 500 });
  await page.keyboard.press('Escape');
  await expect.poll(asked).toBe(before + 1);
  await expect(message).toHaveValue('I can start today');

  // The second round trip has a working reload, from which the form learns of the resume and
  // offers to attach it.
  await words(page, 'Create a resume').click();
  await expect(message).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('switch', { name: 'Attach my resume' })).toBeChecked();
  // As on a slow connection: the ad's data doesn't have the id of the new conversation yet.
  market.plan({ method: 'Item/getInfo', merge: { conversation_sid: null } });
  await button(page, 'Send').click();
  await expect(words(page, /Your message was sent/)).toBeVisible();
  // The later poll reads this same object again, so it sees the second message when the server
  // adds it to the conversation.
  const conversation = market.state().conversations.at(-1);
  expect(conversation?.messages).toMatchObject([{ text: 'I can start today', hasResume: true }]);

  await button(page, 'Close').last().click();
  await button(page, 'Message').click();
  await message.fill('At what time?');
  // A plan without any change replaces the one that removed `conversation_sid`. The ad now leads
  // to the existing conversation, and the second message has to join it instead of starting
  // another.
  market.plan({ method: 'Item/getInfo' });
  await button(page, 'Send').click();
  await expect(words(page, 'I can start today')).toBeVisible();
  await expect.poll(() => conversation?.messages.at(-1)?.text).toBe('At what time?');
  await expect(field(page)).toHaveValue('');
});

test('a blocked person can be unblocked in the settings, and then be written to', async ({ page }) => {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Yes, after six').click();
  await button(page, 'Settings').last().click();
  await button(page, 'Block User').click();
  await button(page, 'Block').last().click();
  await words(page, 'Yes, after six').click();
  await expect(words(page, 'User is blocked')).toBeVisible();
  await page.keyboard.press('Escape');

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Settings').click();
  await button(page, 'Blocked users').click();
  await button(page, /^Aram Petrosyan/).click();
  await button(page, 'Unblock').click();
  await expect(words(page, "You've Not Blocked Anyone Yet")).toBeVisible();
  const messages = page.getByRole('tab', { name: 'Messages' });
  await goBackTo(page, messages);
  await messages.click();
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toBeVisible();
});

test('each notification opens what it is about, and back returns to the notifications', async ({ page }) => {
  await openApp(page, { path: '/account', signedInAs: 'professional' });
  await button(page, /Notifications/).click();
  await expect(words(page, 'Your ad is online.')).toBeVisible();
  await page.mouse.move(195, 400);
  // The raw stored list is compared at the end: opening notifications and coming back must leave
  // it as it was.
  const shown = () => page.evaluate(() => localStorage.getItem('root7/feed'));
  const before = await shown();

  // The last pair is there twice on purpose: a notification that was opened once has to work
  // again.
  for (const [subject, place] of [
    ['Still selling? Publish your ad anew.', 'Republish Your Ad'],
    ['Your documents are being checked.', 'Company verification'],
    ['Somebody reviewed you.', 'Everything was as described. Answered fast and was on time.'],
    ['See what is new in the app.', 'Ads that renew themselves'],
    ['See what is new in the app.', 'Ads that renew themselves'],
  ]) {
    const notification = words(page, subject);
    await expect(async () => {
      // Scrolls just while the notification isn't in the page yet, so that the list isn't moved
      // past it.
      if (!(await notification.count())) await page.mouse.wheel(0, 400);
      await expect(notification).toBeVisible({ timeout: 300 });
    }).toPass();
    await notification.locator('..').getByRole('button').click();
    await expect(words(page, place).first()).toBeInViewport();
    await goBackTo(page, notification);
    // The text must be gone before the next round. Otherwise the repeated pair would find the old
    // screen and pass without opening anything.
    await expect(words(page, place)).toHaveCount(0);
  }
  expect(await shown()).toBe(before);
});
