/*
 * Drives the messaging screens in a browser against a simulated marketplace whose answers can be
 * held back, lost or replaced, and checks that no message disappears, shows twice or counts as
 * read too early. A test plans with `market.plan` how the server treats a coming request, then
 * acts in the app, and compares the screen with the server's state or its list of requests. Plans,
 * and waits for an answer, have to be set up before the step that causes the request. With `drop`
 * a message doesn't reach the state; with `lose` it does, and just the answer fails.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, holdRequest, sendToApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { deleteConversation } from './ways';

/**
 * Belongs to a conversation; the form for a first message is found by its label "Your Message"
 * instead. So a test can tell from this locator which of the two is on screen.
 */
const field = (page: Page) => page.getByPlaceholder('Type your message...');
/**
 * Callers push into `messages` and `unreadBy` of the result to play the other side, so they need
 * the server's own object here, not a copy. An unknown `sid` throws at once instead of failing
 * later on `undefined`.
 */
const conversationOf = (market: Marketplace, sid: string) => {
  const conversation = market.state().conversations.find((one) => one.sid === sid);
  if (!conversation) throw new Error(`No conversation ${sid}`);
  return conversation;
};
const textsOf = (market: Marketplace, sid: string) => conversationOf(market, sid).messages.map(({ text }) => text);

/**
 * Returns after the click, without waiting for an answer. Tests rely on that to act while the
 * message is still on its way.
 */
async function reply(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

/** Opens the private account's conversation with Aram. */
async function openAram(page: Page) {
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  // The row is found by its preview, so this works only as long as that is the conversation's
  // latest message.
  await words(page, 'Yes, after six').click();
  await expect(field(page)).toBeVisible();
}

/** Closes the app without notice once the typed text is stored, and starts it again. */
async function restart(page: Page, path: string, typed: string) {
  // Closing earlier could lose the text before it is stored. `typed` is looked for in the raw
  // stored string, so it can be a piece of JSON too, as with `"firstMessages":{}` below.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('root7/outbox'))).toContain(typed);
  const context = page.context();
  await page.close();
  // A page of the same context shares `localStorage` with the closed one, so the app finds its
  // outbox again. The old `page` can't be used any more; callers go on with the returned one.
  const next = await context.newPage();
  await next.goto(path);
  return next;
}

/** Loads the conversation slowly: the reply lacks everything done meanwhile. */
async function readSlowly(page: Page, market: Marketplace, delay: number) {
  const read = () => market.requests('Message/getInfo').length;
  const before = read();
  market.plan({ method: 'Message/getInfo', times: 1, delay });
  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Aram Petrosyan' } });
  // Waits for the request, not for its answer. When this returns, most of `delay` is still to
  // come, and that is the time in which a test can act.
  await expect.poll(read).toBe(before + 1);
}

test('a message sent while the conversation is loading stays, even if its answer is lost', async ({ page, market }) => {
  await openAram(page);
  // The first round has a normal answer, the second loses it. The space at the end of the first
  // text matters: the screen is searched for the trimmed text, but the server has to keep the
  // space.
  for (const [text, lose] of [
    ['In ten minutes ', false],
    ['At the gate', true],
  ] as const) {
    await readSlowly(page, market, 2000);
    // Listens before the reply is sent, because the late answer could otherwise pass unnoticed and
    // the wait below would time out.
    const late = answerTo(page, 'Message/getInfo');
    market.plan({ method: 'Message/Reply', times: 1, lose });
    await reply(page, text);
    await late;
    // One match rules out two mistakes: none if the late answer wiped out the new message, two if
    // it was added beside the copy already shown.
    await expect(words(page, text.trim())).toHaveCount(1);
    await expect(field(page)).toHaveValue('');
  }
  await expect(message(page)).toHaveCount(0);
  // Had the app sent the second text again after the lost answer, the last two would both be "At
  // the gate".
  expect(textsOf(market, 'c4').slice(-2)).toEqual(['In ten minutes ', 'At the gate']);
});

test('a tapped push message for the open conversation shows there and in the inbox', async ({ page, market }) => {
  await openAram(page);
  await readSlowly(page, market, 3000);
  const { messages, unreadBy } = conversationOf(market, 'c4');
  // Added while the slow answer is under way, so that one lacks it. The second tap has to lead to
  // a fresh load, although one is still pending.
  messages.push({ fromId: 2, text: 'Bring the papers', time: Math.floor(Date.now() / 1000) });
  unreadBy.push(1);
  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Aram Petrosyan' } });
  await expect(words(page, 'Bring the papers')).toBeVisible();

  await back(page);
  await expect(words(page, 'Bring the papers')).toBeVisible();
  // Two other conversations are unread; a 3 would mean that the one just read still counts.
  await expect(page.getByRole('tab', { name: /Messages/ })).toHaveText('2');
});

/**
 * Two digits keep one preview from being part of another, as "Question 1" would be of "Question
 * 10".
 */
const preview = (i: number) => `Question ${String(i).padStart(2, '0')}`;

/** Opens the professional's inbox. Returns the first two pages of conversations, the newest first. */
async function openQuestions(page: Page, market: Marketplace) {
  const timeOf = ({ messages }: { messages: { time: number }[] }) => messages.at(-1)?.time ?? 0;
  const conversations = market.state().conversations.filter(({ between }) => between.includes(2));
  conversations.sort((a, b) => timeOf(b) - timeOf(a));
  // `filter` made a new array, so cutting it leaves the server's list whole, but the conversations
  // in it are the server's own. Those from the 31st on lose their messages; the other 30 get
  // numbered previews.
  conversations.splice(30).forEach(({ messages }) => (messages.length = 0));
  conversations.forEach(({ messages }, i) => Object.assign(messages.at(-1) ?? {}, { text: preview(i) }));
  const tutorial = { listSwipe: 1 };
  await openApp(page, { path: '/messages', signedInAs: 'professional', stored: { user: { tutorial } } });
  await expect(words(page, preview(0))).toBeVisible();
  return conversations;
}

test('deleted conversations leave the inbox: during its loading, after a lost answer, or by another device', async ({
  page,
  market,
}) => {
  const remove = async () => {
    await deleteConversation(page);
    await expect(page.getByRole('tablist')).toBeVisible();
  };
  const conversations = await openQuestions(page, market);
  const gate = createGate();
  // Holds the answer to the list request that the next two clicks cause. It stays pending through
  // all three deletions below.
  market.plan({ method: 'Message/getList', times: 1, until: gate.opened });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: /Messages/ }).click();
  const late = page.waitForResponse('**/Message/getList/**');
  await words(page, preview(0)).click();
  await remove();
  // The server deletes the conversation, but the app gets no answer. It has to treat this as a
  // success, since no error may show below.
  market.plan({ method: 'Message/delete', times: 1, lose: true });
  await words(page, preview(1)).click();
  await remove();
  await expect(message(page)).toHaveCount(0);

  // Plays a deletion on another device. Comparing by identity works because `openQuestions`
  // returns the server's own objects.
  market.state().conversations = market.state().conversations.filter((one) => one !== conversations[2]);
  await words(page, preview(2)).click();
  await expect(words(page, 'This conversation is no longer here.')).toBeVisible();
  await back(page);
  gate.open();
  await late;
  // After the held answer, the app asks for the list once more. The checks wait for that one too,
  // so they see the final state.
  await answerTo(page, 'Message/getList');
  // Comes before the checks for absence, which an inbox that is still empty would pass as well.
  await expect(words(page, preview(3))).toBeVisible();
  for (const i of [0, 1, 2]) await expect(words(page, preview(i))).toHaveCount(0);
});

test('deleting conversations by swipe removes no others', async ({ page, market }) => {
  await openQuestions(page, market);
  const swipe = async (text: string) => {
    // A row that isn't there gives 0, 0, so the swipe misses and the `toPass` below tries again.
    const { x = 0, y = 0 } = (await words(page, text).boundingBox()) ?? {};
    await page.mouse.move(x + 200, y + 8);
    await page.mouse.down();
    await page.mouse.move(x + 60, y + 8, { steps: 10 });
    await page.waitForTimeout(200);
    await page.mouse.up();
  };
  for (const i of [0, 1, 2]) {
    // Waits until the rows have moved up and the sheet has closed.
    await page.waitForTimeout(700);
    // Repeats the swipe together with the click, since waiting longer doesn't help if the swipe
    // didn't uncover the button. The short timeout leaves time for further tries.
    await expect(async () => {
      await swipe(preview(i));
      await button(page, /^Delete/)
        .first()
        .click({ timeout: 1500 });
    }).toPass();
    // Confirms the deletion. `hasText` leaves out buttons that are named "Delete" by a label but
    // contain no such text.
    await button(page, 'Delete').filter({ hasText: 'Delete' }).click();
    await expect(words(page, preview(i))).toHaveCount(0);
  }
  // Collects the previews over several scrolls, as the page need not contain all rows at once. Of
  // 30 conversations three are deleted, so 27 have to turn up; with one more missing, the loop
  // would time out.
  const seen = new Set<string>();
  await page.mouse.move(195, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    for (const text of await words(page, /^Question \d\d$/).allTextContents()) seen.add(text);
    expect(seen.size).toBe(27);
  }).toPass();
});

// Both conversations are about the same ad, so the ad alone doesn't tell the app which one to
// return to. The flags come as the string "0", which JavaScript treats as true, so a bare check
// would take the conversation for blocked and the ad for deleted.
test('a seller who looks at the ad returns to the conversation with the same buyer', async ({ page, market }) => {
  const { state } = market;
  const first = conversationOf(market, 'c1');
  state().conversations.push({
    ...first,
    id: 900,
    sid: 'c900',
    between: [5, 1],
    messages: [{ fromId: 5, text: 'From the second buyer', time: Math.floor(Date.now() / 1000) }],
  });
  // The server may send flags as strings.
  market.plan({ method: 'Message/getInfo', merge: { blocked: '0', item_deleted: '0' } });
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'From the second buyer').click();
  await field(page).fill('For you');
  const name = await page.getByRole('heading').filter({ visible: true }).last().textContent();
  await page.getByText(/֏/).filter({ visible: true }).last().click();
  await button(page, 'Message').click();
  await expect(field(page)).toHaveValue('For you');
  await expect(words(page, 'From the second buyer')).toBeVisible();
  await expect(page.getByRole('heading', { name: name ?? '' }).filter({ visible: true })).toBeVisible();
});

test('a half-written reply survives a look at the ad and the seller', async ({ page, market }) => {
  await openApp(page, { path: '/user/3', signedInAs: 'private' });
  await expect(button(page, 'Contact Information')).toBeVisible();
  // Puts the ad above the seller's page that is already open. The draft then has to outlive a
  // second visit to both the ad and the seller.
  await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${conversationOf(market, 'c2').adId}`);
  await button(page, 'Message').click();
  await field(page).fill('I could come');
  await page.getByText(/֏/).filter({ visible: true }).last().click();
  await button(page, 'Message').click();
  await expect(field(page)).toHaveValue('I could come');
  await button(page, 'Ararat Auto').last().click();
  await expect(button(page, 'Contact Information')).toBeVisible();
  await back(page);
  await expect(field(page)).toHaveValue('I could come');
});

test('unsent messages come back after a restart, and the app says whom they were for', async ({ page, market }) => {
  await openAram(page);
  // Both requests hang for 20 seconds, so the reload comes while neither has an answer.
  market.plan({ method: 'Message/Reply', times: 2, drop: true, delay: 20_000 });
  await reply(page, 'Are you there?');
  await reply(page, 'Hello?');
  await page.reload();
  await expect(message(page)).toContainText('Message not sent');
  await expect(message(page)).toContainText('To: Aram Petrosyan');
  await message(page).getByRole('button').click();
  await page.getByRole('tab', { name: /Messages/ }).click();
  await words(page, 'Yes, after six').click();
  // The two texts come back as one draft, in the order they were sent, with a line break between
  // them.
  await expect(field(page)).toHaveValue('Are you there?\nHello?');

  // Without `drop` the message does arrive, and the reload cuts off its answer. The app has to
  // notice this: the text shows once, the field is empty and no failure is reported.
  market.plan({ method: 'Message/Reply', times: 1, delay: 20_000 });
  await button(page, 'Send').click();
  await expect.poll(() => textsOf(market, 'c4').at(-1)).toBe('Are you there?\nHello?');
  await page.reload();
  await page.getByRole('tab', { name: /Messages/ }).click();
  await words(page, /Are you there/).click();
  await expect(words(page, /Are you there/)).toHaveCount(1);
  await expect(field(page)).toHaveValue('');
  await expect(message(page)).toHaveCount(0);

  const form = (run: Page) => run.getByLabel('Your Message').filter({ visible: true });
  await openApp(page, { path: '/item/1223' });
  await button(page, 'Message').click();
  await form(page).fill('Is it free?');
  market.plan({ method: 'Message/send', times: 1, drop: true, delay: 20_000 });
  await button(page, 'Send').click();
  const next = await restart(page, '/', 'Is it free?');
  await expect(message(next)).toContainText('To: Aram Petrosyan');
  // The failure is shown only once.
  const last = await restart(next, '/item/1223', '"firstMessages":{}');
  await button(last, 'Message').click();
  await expect(form(last)).toHaveValue('Is it free?');
  await expect(message(last)).toHaveCount(0);
});

test('a message that people haven’t seen stays unread, also after going back or a restart', async ({
  page,
  market,
}) => {
  const tab = (run: Page) => run.getByRole('tab', { name: /Messages/ });
  const answer = (text: string) => {
    conversationOf(market, 'c4').messages.push({ fromId: 2, text, time: Math.floor(Date.now() / 1000) });
    conversationOf(market, 'c4').unreadBy.push(1);
  };
  await openAram(page);
  // Keeps the reply from leaving until people are back in the inbox. What the app does after the
  // answer then happens with the conversation closed, and mustn't mark it as read.
  const send = await holdRequest(page, 'Message/Reply');
  const answered = answerTo(page, 'Message/Reply');
  await reply(page, 'At six');
  await back(page);
  await expect(field(page)).toHaveCount(0);
  send();
  await answered;
  answer('Fine');
  await page.getByRole('tab', { name: 'Home' }).click();
  await tab(page).click();
  // Two other conversations plus this one; a 2 would mean that "Fine" was taken as seen.
  await expect(tab(page)).toHaveText('3');
  await words(page, 'Fine').click();
  await expect(words(page, 'At six')).toHaveCount(1);

  market.plan({ method: 'Message/Reply', times: 1, drop: true, delay: 20_000 });
  await reply(page, 'At seven');
  await expect.poll(() => market.requests('Message/Reply').length).toBe(2);
  answer('Hello?');
  const next = await restart(page, '/messages', 'At seven');
  await tab(next).click();
  await expect(words(next, 'Hello?')).toBeVisible();
  // After the restart, the app has to find out what became of "At seven", and that mustn't count
  // as reading "Hello?".
  await expect(tab(next)).toHaveText('3');
  await words(next, 'Hello?').click();
  await expect(message(next)).toContainText('To: Aram Petrosyan');
  await expect(field(next)).toHaveValue('At seven');
  await message(next).getByRole('button').click();

  // The inbox and the badge's own `getAppInit`, the second one, fail. The badge then shows the screens' count.
  market.plan({ method: 'Message/Reply', times: 1, drop: true, delay: 20_000 });
  await button(next, 'Send').click();
  await expect.poll(() => market.requests('Message/Reply').length).toBe(3);
  answer('Anybody?');
  market.plan({ method: 'Message/getList', times: 1, drop: true });
  // Plans for one method are used from the newest to the oldest. The plain one below therefore
  // serves the first `App/init`, and this one drops the second.
  market.plan({ method: 'App/init', times: 1, drop: true });
  market.plan({ method: 'App/init', times: 1 });
  const last = await restart(next, '/', 'At seven');
  await expect(message(last)).toContainText('To: Aram Petrosyan');
  await message(last).getByRole('button').click();
  await expect(tab(last)).toHaveText('3');
  await tab(last).click();
  await words(last, 'Anybody?').click();
  await expect(field(last)).toHaveValue('At seven');
  await expect(message(last)).toHaveCount(0);
  await back(last);
  await expect(tab(last)).toHaveText('2');
});

test('a failure shows at once, even while the next message is being sent', async ({ page, market }) => {
  await openAram(page);
  const answer = createGate();
  // As the newest plan is used first, "One" gets the refusal after half a second, while "Two" gets
  // this plan and waits for the gate. So the failure has to show while "Two" is still pending.
  market.plan({ method: 'Message/Reply', times: 1, until: answer.opened });
  market.plan({ method: 'Message/Reply', times: 1, answer: { error_msg: 'You are too fast' }, delay: 500 });
  await reply(page, 'One');
  await reply(page, 'Two');
  await expect(message(page)).toContainText('You are too fast');
  await expect(message(page)).toContainText('To: Aram Petrosyan');
  await expect(words(page, 'Two')).toHaveCount(1);
  answer.open();
  await expect(field(page)).toHaveValue('One');
});

test('a first message with a lost answer starts one conversation, which replaces the form', async ({
  page,
  market,
}) => {
  const begun = () => market.state().conversations.filter(({ id }) => id > 100);
  const before = begun().length;
  const write = async (text: string) => {
    await button(page, 'Message').click();
    await page.getByLabel('Your Message').filter({ visible: true }).fill(text);
  };
  await openApp(page, { path: '/item/1223', signedInAs: 'private' });
  await write('Is it free?');
  // Neither the message nor the check whether it arrived gets through.
  market.plan({ method: 'Item/getInfo', times: 2, drop: true });
  market.plan({ method: 'Message/send', times: 1, drop: true });
  await button(page, 'Send').click();
  await message(page).getByRole('button').click();
  // Now the message arrives, but the app doesn't hear of it. It has to open the conversation that
  // the server has begun, not stay on the form or begin another one.
  market.plan({ method: 'Message/send', times: 1, lose: true });
  await button(page, 'Send').click();
  await expect(field(page)).toHaveValue('');
  await expect(words(page, 'Is it free?')).toBeVisible();
  expect(begun()).toHaveLength(before + 1);
});

test('people who go back while a first message is sent then get its conversation, not a new form', async ({
  page,
  market,
}) => {
  const form = page.getByLabel('Your Message').filter({ visible: true });
  /** Sends a message and goes back at once. Resolves when the app has checked whether it arrived. */
  const leave = async (question: string) => {
    await button(page, 'Message').click();
    await form.fill('Is it free?');
    const reply = createGate();
    // The server stores the message but holds its answer; when the gate opens, the answer fails.
    market.plan({ method: 'Message/send', times: 1, until: reply.opened, lose: true });
    await button(page, 'Send').click();
    await back(page);
    await expect(form).toHaveCount(0);
    // The check differs by screen: from the ad it is `Item/getInfo`, from the seller's page
    // `Message/getInfo`.
    const isAsked = answerTo(page, question);
    reply.open();
    await isAsked;
  };
  await openApp(page, { path: '/item/1223', signedInAs: 'private' });
  await leave('Item/getInfo');
  await button(page, 'Message').click();
  await expect(words(page, 'Is it free?')).toBeVisible();
  await expect(field(page)).toHaveValue('');

  // On a seller's page, "Message" opens the form even if there is a conversation.
  await openApp(page, { path: '/u/ararat-auto' });
  await button(page, 'Contact Information').click();
  await leave('Message/getInfo');
  await button(page, 'Contact Information').click();
  await button(page, 'Message').click();
  await form.fill('Hello?');
  // Sends no message. The app opens the conversation that "Is it free?" began and moves "Hello?"
  // to its field, which is why the server counts just the two messages of `leave`.
  await button(page, 'Send').click();
  await expect(words(page, 'Is it free?')).toBeVisible();
  await expect(field(page)).toHaveValue('Hello?');
  expect(market.requests('Message/send')).toHaveLength(2);
});

test('a first message counts as sent if the answer is lost, but the seller has replied', async ({ page, market }) => {
  await openApp(page, { path: '/item/1223', signedInAs: 'private' });
  await button(page, 'Message').click();
  await page.getByLabel('Your Message').filter({ visible: true }).fill('Is it free?');
  const reply = createGate();
  market.plan({ method: 'Message/send', times: 1, until: reply.opened, lose: true });
  await button(page, 'Send').click();
  // Undefined until the server has stored the message, which happens while its answer is still
  // held. It reads the first message of each conversation it passes, so none of those may be
  // empty.
  const begun = () => market.state().conversations.find(({ messages }) => messages[0].text === 'Is it free?');
  await expect.poll(begun).toBeDefined();
  const { sid, messages } = begun()!;
  messages.push({ fromId: 2, text: 'It is', time: Math.floor(Date.now() / 1000) });
  await sendToApp(page, 'kelvo:push-tap', { data: { sid, name: 'Aram Petrosyan' } });
  await expect(words(page, 'It is')).toBeVisible();
  // After the failed request, the conversation is loaded again.
  const isRead = answerTo(page, 'Message/getInfo');
  // The answer fails when the seller's reply is already the newest message. A look at the newest
  // one alone would miss the sent text.
  reply.open();
  await isRead;
  await expect(words(page, 'Is it free?')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');
  await expect(message(page)).toHaveCount(0);
});

test('a first message that fails after people left is in the form again, also after a restart', async ({
  page,
  market,
}) => {
  const form = (run: Page) => run.getByLabel('Your Message').filter({ visible: true });
  const open = async (run: Page) => {
    await button(run, 'Contact Information').click();
    await button(run, 'Message').click();
  };
  await openApp(page, { path: '/user/7', signedInAs: 'private' });
  await open(page);
  await form(page).fill('Is it free?');
  const reply = createGate();
  market.plan({ method: 'Message/send', times: 1, until: reply.opened, answer: { error_msg: 'You are too fast' } });
  await button(page, 'Send').click();
  await back(page);
  reply.open();
  await expect(message(page)).toContainText('You are too fast');
  await expect(message(page)).toContainText('To: ');
  await message(page).getByRole('button').click();

  await open(page);
  await expect(form(page)).toHaveValue('Is it free?');
  // This time the server gets the message, and the restart cuts off the answer.
  market.plan({ method: 'Message/send', times: 1, delay: 20_000 });
  await button(page, 'Send').click();
  await expect.poll(() => market.requests('Message/send').length).toBe(2);
  const next = await restart(page, '/user/7', 'Is it free?');
  await open(next);
  await expect(form(next)).toHaveValue('Is it free?');
  await form(next).fill('Is it');
  await form(next).fill('Is it free?');
  market.plan({ method: 'User/getInfo', times: 1, drop: true });
  // The first press fails because `User/getInfo` is dropped, the second leads to the conversation.
  // Neither sends the message again: the two `Message/send` counted at the end are the refused one
  // and the one cut off by the restart.
  await button(next, 'Send').click();
  await message(next).getByRole('button').click();
  await button(next, 'Send').click();
  await expect(field(next)).toHaveValue('');
  await expect(words(next, 'Is it free?')).toBeVisible();
  expect(market.requests('Message/send')).toHaveLength(2);
});
