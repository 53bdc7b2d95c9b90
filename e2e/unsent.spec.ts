/*
 * Checks that text typed into a form survives leaving the page, a reload and a failed sending, and
 * is gone once it has arrived. The table `forms` says how to reach and fill six forms, and a loop
 * turns it into one test per form; later tests reuse some entries for special cases. Loading a
 * path again with `page.goto` stands for a restart of the app, so the text has to come from
 * storage and not from memory.
 */
import type { Locator, Page } from '@playwright/test';
import { answerTo, expect, openApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { comeBack, openReviewForm, reportAd } from './ways';

const textbox = (page: Page, name: string) => page.getByRole('textbox', { name }).filter({ visible: true });

/**
 * `open` runs again after each reload of `path`, so it must work from a fresh page and mustn't
 * depend on what an earlier visit left open. `field` and `choice` are functions because a locator
 * belongs to one page.
 */
type Form = {
  path: string;
  /** Opens the form from the page at `path`. */
  open: (page: Page) => Promise<void>;
  field: (page: Page) => Locator;
  /** A radio button to choose along with the text. */
  choice?: (page: Page) => Locator;
  /** The button that sends the form; "Send" unless given. */
  send?: string;
  /** The request that the button sends. */
  method: string;
};

const forms: Record<string, Form> = {
  'a first message': {
    path: '/item/1223',
    open: (page) => button(page, 'Message').click(),
    field: (page) => textbox(page, 'Your Message'),
    method: 'Message/send',
  },
  'an answer': {
    path: '/messages',
    // Finds the conversation by its last message, which at the end is the one that this test has sent.
    open: (page) => words(page, /^(Yes, after six|Is the)$/).click(),
    field: (page) => page.getByPlaceholder('Type your message...').filter({ visible: true }),
    method: 'Message/Reply',
  },
  'a review': {
    path: '/u/ararat-auto',
    open: openReviewForm,
    field: (page) => textbox(page, 'Your Review'),
    // Without `exact`, the name would match any label that contains "good", in upper or lower
    // case.
    choice: (page) => page.getByRole('radio', { name: 'Good', exact: true }),
    method: 'User/sendReview',
  },
  'a reply to a review': {
    path: '/account',
    open: async (page) => {
      await button(page, /^Received reviews/).click();
      await button(page, 'Reply').first().click();
    },
    field: (page) => textbox(page, 'Your reply'),
    send: 'Reply',
    method: 'User/sendReviewReply',
  },
  'a report': {
    path: '/item/1223',
    open: reportAd,
    field: (page) => page.getByLabel('Comment').filter({ visible: true }),
    choice: (page) => page.getByRole('radio', { name: 'It looks like a fraud' }),
    method: 'Item/reportItem',
  },
  'a message to support': {
    path: '/account',
    open: async (page) => {
      await button(page, 'Settings').click();
      await page.getByRole('link', { name: 'Write to us' }).filter({ visible: true }).click();
    },
    field: (page) => textbox(page, 'Message'),
    method: 'Help/contactSupport',
  },
};

// Three rounds: leave with `back` and reload, fail to send while offline and reload, then send and
// reload. The text must be there after the first two and gone after the third.
for (const [name, { path, open, field, choice, send = 'Send', method }] of Object.entries(forms))
  test(`half of ${name} is there at the next visit, also after a restart, until it has arrived`, async ({ page }) => {
    await openApp(page, { path, signedInAs: 'private' });
    await open(page);
    await choice?.(page).click();
    await field(page).fill('Is the');
    await back(page);
    // Waits until the form has closed, so that the reload doesn't cut off leaving it.
    await expect(field(page)).toHaveCount(0);
    await page.goto(path);
    await open(page);
    await expect(field(page)).toHaveValue('Is the');

    await page.context().setOffline(true);
    await button(page, send).click();
    // A click needs exactly one match, so the message about the failure must offer a single
    // button.
    await message(page).getByRole('button').click();
    await page.context().setOffline(false);
    await page.goto(path);
    await open(page);
    await expect(field(page)).toHaveValue('Is the');
    if (choice) await expect(choice(page)).toBeChecked();

    // Starts listening before the press, since the answer could arrive before a later listener.
    // The reload must wait for it too: otherwise it could break off the request.
    const answer = answerTo(page, method);
    await button(page, send).click();
    await answer;
    await page.goto(path);
    await open(page);
    await expect(field(page)).toHaveValue('');
    if (choice) await expect(choice(page)).not.toBeChecked();
  });

test('half a review is there whether people come to the seller by a link or from an ad', async ({ page, market }) => {
  const { path, open, field } = forms['a review'];
  const ad = [...market.state().ads.values()].find(({ sellerId }) => sellerId === 3);
  await openApp(page, { path, signedInAs: 'private' });
  await open(page);
  await field(page).fill('Is the');
  await back(page);
  await page.goto(`/item/${ad?.id}`);
  await open(page);
  await expect(field(page)).toHaveValue('Is the');
});

test('an application that got lost is as people left it, also after a restart, and then goes out once', async ({
  page,
  market,
}) => {
  const { path, open, field } = forms['a first message'];
  const { accounts, conversations } = market.state();
  // Only people without a name in their account are asked for it.
  Object.assign(accounts.get(1) ?? {}, { resume: accounts.get(2)?.resume, name: ['', '', ''] });
  const name = textbox(page, 'Your name');
  const resume = page.getByRole('switch', { name: 'Attach my resume' }).filter({ visible: true });
  const expectForm = async () => {
    await expect(field(page)).toHaveValue('Is it free?');
    await expect(name).toHaveValue('Ani');
    await expect(resume).not.toBeChecked();
  };
  await openApp(page, { path, signedInAs: 'private' });
  await open(page);
  await field(page).fill('Is it free?');
  await name.fill('Ani');
  // The switch starts on and this turns it off, so a form that had lost its state would show it on
  // again.
  await resume.click();
  // Neither the message nor the check whether it arrived gets through.
  market.plan({ method: 'Message/send', times: 1, drop: true });
  market.plan({ method: 'Item/getInfo', times: 1, drop: true });
  await button(page, 'Send').click();
  await message(page).getByRole('button').click();
  await back(page);
  await open(page);
  await expectForm();
  await page.goto(path);
  await open(page);
  await expectForm();
  await button(page, 'Send').click();
  await expect(field(page)).toHaveCount(0);
  // `toMatchObject` with a list also compares its length, so a second copy in whatever
  // conversation would fail the test.
  const sent = conversations.flatMap(({ messages }) => messages).filter(({ text }) => text === 'Is it free?');
  expect(sent).toMatchObject([{ signature: 'Ani', hasResume: false }]);
});

test('a message to support that is sent after the session has ended isn’t there at the next visit', async ({
  page,
  market,
}) => {
  const { path, open, field } = forms['a message to support'];
  // The names go in as an argument because the function runs in the browser, where it can't see
  // variables of the test. A missing entry gives `undefined`, not `null`.
  const stored = (slice: string, name: string) =>
    page.evaluate((names) => JSON.parse(localStorage.getItem(`root7/${names[0]}`) ?? '{}')[names[1]], [slice, name]);
  await openApp(page, { path, signedInAs: 'private' });
  await open(page);
  await field(page).fill('Is the');
  await expect.poll(() => stored('outbox', 'unsent')).toEqual({ support: { message: 'Is the' } });
  market.plan({ method: 'App', merge: { logout: 1 } });
  await comeBack(page);
  // The form must stay open until the token is gone; pressing Send earlier would test a session
  // that still lasts.
  await expect.poll(() => stored('user', 'userToken')).toBeNull();
  await button(page, 'Send').click();
  await expect(words(page, /^Thank you for your message/)).toBeVisible();
  await expect.poll(() => stored('outbox', 'unsent')).toEqual({});
});

test('changing a published reply always starts with the published text', async ({ page }) => {
  const field = textbox(page, 'Your reply');
  const edit = button(page, 'Edit').first();
  await openApp(page, { path: '/account', signedInAs: 'professional' });
  await button(page, /^Received reviews/).click();
  await edit.click();
  // `inputValue` takes whatever the field holds at the moment, so the published text must have
  // loaded first.
  await expect(field).not.toHaveValue('');
  const published = await field.inputValue();
  await field.fill('Half a thought');
  await back(page);
  await edit.click();
  await expect(field).toHaveValue(published);
});
