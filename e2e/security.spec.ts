/*
 * Checks signing out, ended sessions, deleting an account, passwords, notification settings and
 * blocked people, in a browser against a test marketplace. The tests walk through the account
 * screens, then look at what is shown, at the recorded requests and at the marketplace's state.
 * That state (sessions, accounts, codes) is also changed directly: before openApp for the starting
 * point, later for what happens behind the app's back, such as a session that ends. Gates hold a
 * reply back, so that a test can look or go elsewhere while it is pending.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { button, goBackTo, message } from './seen';
import { saveForBuyer, signIn } from './ways';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

const methods = (market: Marketplace) => market.requests().map(({ method }) => method);

/** Opens the settings from the account tab, then one row after another. */
async function open(page: Page, ...rows: (string | RegExp)[]) {
  await tab(page, 'Profile').click();
  // Each click waits for its row, so the rows have to be given in the order of the screens. Of
  // several buttons with the same name, the last one is taken.
  for (const name of ['Settings', ...rows]) await button(page, name).last().click();
}

async function signOut(page: Page) {
  await button(page, 'Log Out').click();
  // Before the question is open, the last Log Out is still the button that asks it. Cancel shows
  // that the question is there.
  await button(page, 'Cancel').waitFor();
  await button(page, 'Log Out').last().click();
  // Only the question is gone by now; the requests may still be pending, so callers can look at
  // that state.
  await expect(button(page, 'Cancel')).toHaveCount(0);
}

async function expectSignedOut(page: Page) {
  await expect(page.getByText('Log in to use all the features.').filter({ visible: true })).toBeVisible();
  await expect(button(page, 'Posting rules')).toBeVisible();
  await expect(button(page, 'Blocked users')).toHaveCount(0);
  // Ends in the home tab, so a test that goes on has to open the tab it needs.
  await tab(page, 'Home').click();
  await expect(button(page, 'Cars').first()).toBeVisible();
}

/**
 * Call it before openApp, as an init script runs only in pages loaded after it was added. Without
 * a token, getToken returns a promise that never settles.
 */
const withPushToken = (page: Page, token?: string) =>
  page.addInitScript((found) => {
    // Offline, a phone may never get its push token.
    const push = { getToken: async () => found ?? new Promise<never>(() => {}) };
    Object.assign(window, { kelvoKits: { push } });
  }, token);

test('signing out deletes the push token, ends the session, and keeps language and theme', async ({ page, market }) => {
  await withPushToken(page, 'push-7');
  await openApp(page, { signedInAs: 'private', theme: 'dark', stored: { user: { email: 'ani@kelvo.example' } } });
  await open(page, 'Login and security');
  const reply = createGate();
  market.plan({ method: 'User/logout', until: reply.opened });
  await signOut(page);
  await expect(button(page, 'Log Out').first()).toBeDisabled();
  reply.open();
  await expectSignedOut(page);

  // toMatchObject on an array also checks its length: one request, no more.
  expect(market.requests('Notification/deleteToken')).toMatchObject([{ query: { token: 'push-7' } }]);
  expect(market.requests('User/logout')).toMatchObject([{ query: { userToken: 'session-of-private' } }]);
  const order = methods(market);
  // Deleting the token must come first, while the session still exists.
  expect(order.indexOf('Notification/deleteToken')).toBeLessThan(order.indexOf('User/logout'));
  const stored = () => page.evaluate(() => JSON.parse(localStorage.getItem('root7/user') ?? '{}'));
  await expect.poll(stored).toMatchObject({ language: 'en', theme: 2, colorScheme: 2, userToken: null });
  expect(await stored()).not.toHaveProperty('email');
});

for (const token of [undefined, 'push-7'])
  test(`offline${token ? '' : ' and without a push token'}, signing out works wherever people go`, async ({
    page,
    market,
  }) => {
    await withPushToken(page, token);
    await openApp(page, { signedInAs: 'private' });
    await tab(page, 'Profile').click();
    await button(page, /^Ani Sargsyan/).click();
    await button(page, 'Login and security').click();
    market.plan({ method: 'Notification/deleteToken', drop: true });
    const reply = createGate();
    // This connection breaks only when the gate opens, so the test can leave the screen while
    // signing out is pending.
    market.plan({ method: 'User/logout', drop: true, until: reply.opened });
    await signOut(page);
    // In the round without a push token, the logout still has to be sent instead of waiting for a
    // token that never comes.
    await expect.poll(() => methods(market)).toContain('User/logout');
    await page.keyboard.press('Escape');
    // People are still signed in while the logout is pending; once the connection breaks, they are
    // signed out all the same.
    await expect(button(page, 'Blocked users')).toBeVisible();
    reply.open();
    await expectSignedOut(page);
  });

test('if a session was ended elsewhere, the next request signs people out, also in the settings', async ({
  page,
  market,
}) => {
  // The key is the session, the value the account it belongs to, here the one that private signs
  // in to.
  market.state().sessions.set('today', 1);
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Where you are logged in');
  // The newest session is at the top.
  await expect(button(page, /(Browser|Galaxy A15|Chrome, Windows)$/).first()).toHaveAccessibleName(/Browser$/);
  // The session has ended meanwhile.
  market.state().sessions.delete('today');
  // Logging out a session that is gone already must remove its row too, just as for one that still
  // exists.
  await button(page, /Browser$/).click();
  await button(page, 'Log out from this session').click();
  await expect(button(page, /Browser$/)).toHaveCount(0);
  const other = button(page, /Galaxy A15$/);

  market.plan({ method: 'User/logoutSession', times: 1, answer: { ok: 0, message: 'Not now' } });
  await other.click();
  await button(page, 'Log out from this session').click();
  await expect(message(page)).toContainText('Not now');
  await page.keyboard.press('Escape');
  await other.click();
  // The logout itself works here, and only loading the list again fails. So Try again must load
  // the list, and the session is gone from the marketplace.
  market.plan({ method: 'User/getActiveSessionList', times: 1, status: 500 });
  await button(page, 'Log out from this session').click();
  await button(page, 'Try again').click();
  await expect(button(page, /Chrome, Windows$/)).toBeVisible();
  await expect(other).toHaveCount(0);
  expect(market.state().sessions.has('elsewhere-1-0')).toBe(false);

  // Now the session of the app itself has ended. Logging out another one is merely the next
  // request, by which the app learns of it.
  market.state().sessions.delete('session-of-private');
  await button(page, /Chrome, Windows$/).click();
  await button(page, 'Log out from this session').click();
  await expect(message(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expectSignedOut(page);
});

test('a sheet about the account closes when the session ends', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Where you are logged in');
  await button(page, /Galaxy A15$/).click();
  await expect(button(page, 'Log out from this session')).toBeInViewport();
  market.state().sessions.clear();
  // Clearing the sessions doesn't tell the page anything. The tap gives the app a reason to ask
  // the server, and so to notice.
  await sendToApp(page, 'kelvo:push-tap', { data: { type: 'new_review' } });
  await expect(button(page, 'Log out from this session')).toHaveCount(0);
});

test('an account is deleted by password and code; nobody can sign in to it, and its ads are gone', async ({
  page,
  otherPage,
  market,
}) => {
  const { id } = saveForBuyer(market);
  // Opened before the account is deleted, so that the ad is still on another screen afterwards.
  await openApp(otherPage, { path: `/item/${id}`, signedInAs: 'professional' });
  await expect(button(otherPage, 'Message')).toBeVisible();
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Delete account', 'Continue');
  const password = page.getByLabel('Current Password').filter({ visible: true });
  const code = page.getByLabel('Verification Code').filter({ visible: true });
  await password.fill('wrong');
  await button(page, 'Continue').last().click();
  await expect(page.getByText('The password is incorrect')).toBeVisible();
  await password.fill('ani-local');
  await expect(page.getByText('The password is incorrect')).toHaveCount(0);
  await button(page, 'Continue').last().click();

  await expect(page.getByText(/^We sent a code of 6 digits to ani@kelvo\.example\./)).toBeVisible();
  await expect(button(page, 'Delete Account')).toBeDisabled();
  await expect(code).toBeFocused();
  // Spaces and hyphens don't count, nor does what exceeds six digits: 12 34-56-78 has to give
  // 123456, a complete code, though a wrong one. It is typed without a click, as the field has the
  // focus.
  await page.keyboard.type('12 34-56-78');
  await expect(button(page, /^New code in/)).toHaveCount(0);
  await expect(button(page, 'Delete Account')).toBeEnabled();
  // A complete code doesn't delete the account by itself; that takes the button.
  expect(methods(market)).not.toContain('User/deleteDestroyAccount');
  await button(page, 'Delete Account').click();
  await expect(message(page)).toContainText('Wrong code');
  await page.keyboard.press('Escape');
  await expect(code).toHaveValue('');

  await code.fill(market.state().codes['ani@kelvo.example']);
  await button(page, 'Delete Account').click();
  await expectSignedOut(page);
  // Deleting the account ends the session too, so no logout may follow.
  expect(methods(market)).not.toContain('User/logout');

  await tab(page, 'Profile').click();
  await signIn(page, 'ani@kelvo.example', 'ani-local');
  await expect(message(page)).toContainText('Wrong login or password');

  // People who still have the ad open are told that it is gone, not that the connection failed.
  await button(otherPage, 'Message').click();
  await expect(otherPage.getByText('This ad is no longer here.')).toBeVisible();
  await openApp(otherPage, { path: '/saved-items', signedInAs: 'professional' });
  await expect(button(otherPage, 'Similar Ads').first()).toBeVisible();
  await tab(otherPage, 'Profile').click();
  await button(otherPage, 'Leave a review').click();
  // Waiting for Mariam shows that the list has loaded; only then does the absence of Ani say
  // something.
  await expect(button(otherPage, 'Write a Review: Mariam Grigoryan')).toBeVisible();
  await expect(button(otherPage, 'Write a Review: Ani Sargsyan')).toHaveCount(0);
});

test('people who go back while their password is checked aren’t asked for a code', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Delete account', 'Continue');
  await page.getByLabel('Current Password').fill('ani-local');
  const reply = createGate();
  market.plan({ method: 'User/sendDeleteAccountConfirmCode', until: reply.opened });
  const answer = answerTo(page, 'User/sendDeleteAccountConfirmCode');
  await button(page, 'Continue').last().click();
  await page.keyboard.press('Escape');
  reply.open();
  await answer;
  // Gives the step with the code time to appear wrongly, as its absence could otherwise be noted
  // too early.
  await page.waitForTimeout(300);
  await expect(page.getByLabel('Verification Code')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Delete account' }).last()).toBeVisible();
});

test('a password can be changed by keyboard, if the current one is right', async ({ page, market }) => {
  // This is the marketplace's own object, not a copy: the change below reaches the server, and the
  // new password can be read from it later.
  const account = market.state().accounts.get(1);
  Object.assign(account ?? {}, { password: 'ani-local ' });
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Change password');
  const type = async (...words: string[]) => {
    await page.getByRole('textbox', { name: 'Current password' }).click();
    for (const word of words) {
      // Selects what an earlier attempt left, so the word replaces it. Enter goes to the next
      // field and, in the last one, sends the form.
      await page.keyboard.press('ControlOrMeta+a');
      await page.keyboard.type(word);
      await page.keyboard.press('Enter');
    }
  };
  await type('wrong', 'new-local', 'new-local');
  await expect(page.getByText('Current password - Wrong password')).toBeVisible();
  // The login removes the spaces around a password.
  await type('ani-local ', 'new-local ', 'new-local');
  await expect(message(page)).toContainText('Your password has been changed');
  expect(account?.password).toBe('new-local');
  await page.keyboard.press('Escape');
  await expect(button(page, 'Change password')).toBeVisible();
});

test('an account without a password can set one, then add an email and be deleted', async ({ page, market }) => {
  Object.assign(market.state().accounts.get(1) ?? {}, { password: undefined, email: undefined });
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Change password');
  await page.getByRole('textbox', { name: 'New password', exact: true }).fill('ani-first');
  await page.getByRole('textbox', { name: 'New password again' }).fill('ani-first');
  await expect(page.getByRole('textbox', { name: 'Current password' })).toHaveCount(0);
  await button(page, 'Change Password').last().click();
  await expect(message(page)).toContainText('Your password has been changed');
  await page.keyboard.press('Escape');
  // The form has to know at once that there is a password now, and ask for it.
  await button(page, 'Change password').click();
  await expect(page.getByRole('textbox', { name: 'Current password' })).toBeVisible();

  // exact minds the case: this label is not the Current password of the form above.
  const password = page.getByLabel('Current Password', { exact: true }).filter({ visible: true });
  const code = page.getByLabel('Verification Code').filter({ visible: true });
  await goBackTo(page, button(page, 'Contact information'));
  await button(page, 'Contact information').click();
  await button(page, 'Add Email').click();
  await password.fill('ani-first');
  await page.getByLabel('New Email').fill('ani@kelvo.example');
  await button(page, 'Continue').last().click();
  await expect(code).toBeVisible();
  // Filling in the whole code is enough here; unlike the deletion, no button follows.
  await code.fill(market.state().codes['ani@kelvo.example']);
  await expect(button(page, 'ani@kelvo.example')).toBeVisible();

  await goBackTo(page, button(page, 'Login and security'));
  for (const step of ['Login and security', 'Delete account', 'Continue']) await button(page, step).last().click();
  await password.fill('ani-first');
  await button(page, 'Continue').last().click();
  await expect(code).toBeVisible();
  await code.fill(market.state().codes['ani@kelvo.example']);
  await button(page, 'Delete Account').click();
  await expectSignedOut(page);
});

test('people who have never had a password can set one on the way to deleting their account', async ({
  page,
  market,
}) => {
  // The email stays, since the way by the forgotten password needs an address for its code.
  Object.assign(market.state().accounts.get(1) ?? {}, { password: undefined });
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Login and security', 'Delete account', 'Continue');
  await page.getByRole('link', { name: 'Forgot password?' }).click();
  const field = (name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true });
  await field('Phone number or email').fill('ani@kelvo.example');
  await button(page, 'Send').click();
  await expect(field('Verification Code')).toBeVisible();
  await field('Verification Code').fill(market.state().codes['ani@kelvo.example']);
  for (const name of ['New Password', 'Confirm New Password']) await field(name).fill('ani-first');
  await button(page, 'Save').click();
  await button(page, 'Close').click();

  // Closing the reset returns to the deletion, which goes on with the password just set.
  await button(page, 'Continue').click();
  await field('Current Password').fill('ani-first');
  await button(page, 'Continue').last().click();
  await expect(button(page, 'Delete Account')).toBeVisible();
});

test('saving the notification settings sends all options; a refusal shows its reason', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Notifications');
  await expect(page.getByRole('switch', { name: 'Security of the account' })).toBeDisabled();
  await page.getByRole('switch', { name: 'New messages' }).click();
  market.plan({ method: 'User/saveNotificationSettings', times: 1, answer: { error_msg: 'Not today' } });
  await button(page, 'Save').click();
  await expect(message(page)).toContainText('Not today');
  await page.keyboard.press('Escape');
  // The switch isn't touched again: after a refusal the choice has to be there still.
  await button(page, 'Save').click();
  await button(page, 'Notifications').last().click();
  await expect(page.getByRole('switch', { name: 'New messages' })).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'News of Kelvo' })).toBeChecked();
  // Skips the refused request. toEqual allows no missing or extra field, so unchanged options are
  // sent too, even the one that people can't switch.
  const [, saved] = market.requests('User/saveNotificationSettings');
  expect(saved.body).toEqual({
    push_messages: '0',
    push_saved: '1',
    push_searches: '1',
    mail_news: '1',
    mail_security: '1',
  });
});

test('a blocked person can be unblocked, unless the server refuses', async ({ page, market }) => {
  market.state().accounts.get(1)?.blocked.push(5);
  await openApp(page, { signedInAs: 'private' });
  await open(page, 'Blocked users');
  const mariam = button(page, /^Mariam Grigoryan/);
  // A refusal that brings no message of its own is shown with a general text.
  market.plan({ method: 'User/unblockUser', times: 1, answer: { ok: 0 } });
  await mariam.click();
  await button(page, 'Unblock').click();
  await expect(message(page)).toContainText('Something went wrong');
  await page.keyboard.press('Escape');
  // The person has to be in the list still, so that a second attempt is possible.
  await mariam.click();
  await button(page, 'Unblock').click();
  await expect(page.getByText("You've Not Blocked Anyone Yet")).toBeVisible();
});
