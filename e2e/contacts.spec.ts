/*
 * Drives the contacts screens of the app in a browser, and uses `market` both to prepare the
 * server's state and to check the requests it received. The helpers lead from the account tab or
 * from a review to the contacts, and `addPhone` continues up to the request for a code. Plans made
 * with `market.plan` spoil, alter or hold back a reply, and have to be in place before the click
 * that sends the request. Where the moment of a reply matters, a gate holds it until the test has
 * gone back.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, test } from './fixtures';
import { button, message, words } from './seen';
import { codeField, typeCode } from './ways';

/**
 * Takes the last visible match, since a screen beneath the current one may have a heading of the
 * same name.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).filter({ visible: true }).last();

/** Opens the contacts from the account tab, which has to be in front. */
async function openFromMenu(page: Page) {
  await button(page, 'Settings').click();
  await button(page, 'Contact information').click();
  // The list comes from the server, so callers may only go on once its first button shows.
  await expect(button(page, 'Add Phone Number').first()).toBeVisible();
}

/**
 * The stored email is the address that the tests of the email change look for on a button.
 */
async function openContacts(page: Page) {
  await openApp(page, { path: '/account', signedInAs: 'private', stored: { user: { email: 'ani@kelvo.example' } } });
  await openFromMenu(page);
}

/** Opens the contacts from a review: people without a phone number have to confirm one first. */
async function openFromReview(page: Page, market: Marketplace) {
  // `splice(0)` empties the account's own array in place. This has to come before the app opens,
  // because with a phone number left there would be nothing to verify.
  market.state().accounts.get(1)?.contacts.splice(0);
  await openApp(page, { path: '/write-review/2', signedInAs: 'private' });
  await button(page, 'Verify').click();
  await expect(button(page, 'Add Phone Number').first()).toBeVisible();
}

/**
 * Asks for a code for `number`, given without the country code. The first "Add Phone Number"
 * button is the one for phones; messengers have their own further down. The double click imitates
 * an impatient press: callers go on as after a single one, so the second press mustn't disturb
 * anything.
 */
async function addPhone(page: Page, number: string) {
  await button(page, 'Add Phone Number').first().click();
  await page.getByLabel('Phone Number').filter({ visible: true }).fill(number);
  await button(page, 'Receive Code').dblclick();
}

test('a phone number is added after the right code; a wrong code can be typed again', async ({ page, market }) => {
  await openContacts(page);
  const asked = (method: string) => market.requests(method).length;
  // Opening the app already requests this method, so the test compares with the count at this
  // point instead of a fixed number.
  const startedWith = asked('App/init');
  await addPhone(page, '77123456');
  await expect(page.getByText('sent to your +374 77 12-34-56 number')).toBeVisible();
  await expect(codeField(page)).toBeFocused();
  // No button is pressed after this: filling in six digits is enough to send the code, and the
  // space and the hyphen don't count.
  await codeField(page).fill('00 00-00');
  await expect(page.getByText('Incorrect code')).toBeVisible();
  // The field is emptied after a wrong code, so the next one can be typed without deleting
  // anything.
  await expect(codeField(page)).toHaveValue('');

  await typeCode(page, market, '+37477123456');
  await expect(button(page, /\+374 77 12-34-56/)).toBeVisible();
  // Two checks, one for the wrong code and one for the right one, but the number itself is added
  // once.
  expect(asked('User/confirmPhoneCode')).toBe(2);
  expect(asked('User/addConfirmPhoneNumber')).toBe(1);
  // The reply holds the account's new state, so `getAppInit` isn't requested again.
  expect(asked('App/init')).toBe(startedWith);
});

test('people who confirm a phone number for a review continue with the review', async ({ page, market }) => {
  await openFromReview(page, market);
  // Here the contacts leave out the messengers. The count would also be 0 on a page that is still
  // loading, which is why `openFromReview` waits for a button first.
  await expect(heading(page, 'Viber')).toHaveCount(0);
  await addPhone(page, '77123456');
  await typeCode(page, market, '+37477123456');
  await expect(page.getByText('Select your rating')).toBeVisible();
  await expect(button(page, 'Add Phone Number')).toHaveCount(0);
});

test('a number confirmed after people went back appears in the list, which stays open later', async ({
  page,
  market,
}) => {
  await openFromReview(page, market);
  await addPhone(page, '77123456');
  await expect(codeField(page)).toBeVisible();
  const reply = createGate();
  // Holds the reply to the next code check until `reply.open()`. Planned before the code is typed,
  // as typing sends the request.
  market.plan({ method: 'User/confirmPhoneCode', times: 1, until: reply.opened });
  await typeCode(page, market, '+37477123456');
  // Two steps back lead to the list while the reply is still held, so the confirmation arrives
  // when its own screen is gone.
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(button(page, 'Add Phone Number').first()).toBeVisible();
  reply.open();
  await expect(button(page, /\+374 77 12-34-56/)).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Close').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await openFromMenu(page);
  // The number is visible right away, so the check below would pass before a belated closing of
  // the screen could happen. The pause gives it time to show up.
  await page.waitForTimeout(500);
  await expect(button(page, /\+374 77 12-34-56/)).toBeVisible();
});

test('a number that belongs to another account stays in the field to be corrected', async ({ page, market }) => {
  // Takes a number that account 2 already has, so the server has a reason to refuse it for the
  // signed-in account.
  const [phone] = market.state().accounts.get(2)?.contacts ?? [];
  await openContacts(page);
  await addPhone(page, phone.contact);
  await expect(message(page)).toContainText('This number is in use already');
  await page.keyboard.press('Escape');
  // Choosing the selected country again changes nothing.
  await button(page, 'Armenia, +374').click();
  await page.getByText('Armenia', { exact: true }).click();
  await expect(page.getByText('Choose Country Code')).toHaveCount(0);
  // The number is still there, without its country code and grouped like 77 12-34-56.
  await expect(page.getByLabel('Phone Number').filter({ visible: true })).toHaveValue(/^\d\d \d\d-\d\d-\d\d$/);
});

test('if the countries couldn’t be loaded, "Receive Code" loads them again', async ({ page, market }) => {
  // This plan has no `times`, so it lasts beyond the first request: both opening the form and the
  // first "Receive Code" fail, until the plan below replaces it.
  market.plan({ method: 'User/registerGetInfo', drop: true });
  await openContacts(page);
  await button(page, 'Add Phone Number').first().click();
  await button(page, 'Receive Code').click();
  await expect(message(page)).toContainText('error communicating');
  await page.keyboard.press('Escape');
  market.plan({ method: 'User/registerGetInfo', merge: {} });
  await button(page, 'Receive Code').click();
  await expect(button(page, 'Armenia, +374')).toBeVisible();
  // No number was typed, yet there is no complaint about it: this press loaded the countries and
  // didn't check the field.
  await expect(page.getByText('Phone number is invalid')).toHaveCount(0);
});

test('a new email address replaces the old one after the right code', async ({ page, market }) => {
  // The password ends with a space, and the test types it that way below. A form that trimmed its
  // fields would send a different password.
  Object.assign(market.state().accounts.get(1) ?? {}, { password: 'ani-local ' });
  await openContacts(page);
  await button(page, 'ani@kelvo.example').click();
  await button(page, 'Continue').click();
  // An array makes `toHaveText` compare the number and the order of the messages too, so both
  // fields have to be reported at once.
  await expect(words(page, /This field is required/)).toHaveText([
    'Current Password - This field is required',
    'New Email - This field is required',
  ]);
  await page.getByLabel('Current Password').fill('ani-local ');
  await page.getByLabel('New Email').fill('new@kelvo.example');
  // One refusal without a text of its own leads to the general message. The second "Continue"
  // follows without filling in anything again, so the form has to keep what was typed.
  market.plan({ method: 'User/changeEmailSendCodeWithPassword', times: 1, answer: { success: 0 } });
  await button(page, 'Continue').click();
  await expect(message(page)).toContainText('Something went wrong');
  await page.keyboard.press('Escape');
  await button(page, 'Continue').click();
  await typeCode(page, market, 'new@kelvo.example');
  await expect(button(page, 'new@kelvo.example')).toBeVisible();
});

test('a page with personal data closes if the session was ended elsewhere', async ({ page, market }) => {
  await openContacts(page);
  await button(page, 'ani@kelvo.example').click();
  await page.getByLabel('Current Password').fill('ani-local');
  await page.getByLabel('New Email').fill('new@kelvo.example');
  // Ends the session on the server only. The app can't know until its next request, which the
  // click below sends.
  market.state().sessions.delete('session-of-private');
  await button(page, 'Continue').click();
  // `toHaveCount(0)` counts hidden elements as well, so the form and the page showing the old
  // address must be gone, not merely covered.
  await expect(page.getByLabel('New Email')).toHaveCount(0);
  await expect(page.getByText('ani@kelvo.example')).toHaveCount(0);
});

test('a contact can be added to all ads and deleted, even if the answer gets lost', async ({ page, market }) => {
  await openContacts(page);
  await addPhone(page, '77123456');
  await typeCode(page, market, '+37477123456');
  await button(page, /\+374 77 12-34-56/).click();
  await button(page, 'Add to all active ads').click();
  // The pattern is anchored because other buttons, such as "Add to all active ads", begin with the
  // same word.
  await button(page, /^Add$/).click();
  await expect(button(page, 'Remove from all active ads')).toBeVisible();

  // First the request is lost, then only its answer.
  for (const loss of [{ drop: true }, { lose: true }]) {
    // In the first round the server never gets the request and the contact remains, so "Delete
    // this contact" has to work again. In the second round the contact is deleted, but the app
    // sees the same error.
    market.plan({ method: 'User/deleteContact', times: 1, ...loss });
    await button(page, 'Delete this contact').click();
    await button(page, /^Delete$/).click();
    await expect(message(page)).toContainText('error communicating');
    await page.keyboard.press('Escape');
  }
  // The user saw an error both times, yet the list has to show what the server holds now: the
  // number is gone.
  await expect(button(page, 'Add Phone Number').first()).toBeVisible();
  await expect(button(page, /\+374 77 12-34-56/)).toHaveCount(0);
});

test('a messenger’s number is saved as digits only, and refused if it is too short', async ({ page, market }) => {
  await openContacts(page);
  // The third button of this name belongs to Viber, as the next check confirms.
  await button(page, 'Add Phone Number').nth(2).click();
  await expect(page.getByText('Please enter your Viber number.')).toBeVisible();
  // Without the leading zero this leaves 7712345, seven digits where a number like 77123456 has
  // eight.
  await page.getByLabel('Phone Number').filter({ visible: true }).fill('077 12-34-5');
  await button(page, 'Save').click();
  await expect(page.getByText('Phone number is invalid')).toBeVisible();
  // The country code is typed without a plus. The request below has to carry it once and without
  // spaces or hyphens: 37477123456.
  await page.getByLabel('Phone Number').filter({ visible: true }).fill('374 77 12-34-56');
  await button(page, 'Save').click();
  await expect(button(page, /77123456|77 12-34-56/)).toBeVisible();
  expect(market.requests('User/saveOtherContactInfo').at(-1)?.query).toMatchObject({
    type: '2',
    contact: '37477123456',
  });
});

test('going back while a contact is being saved doesn’t go back a second time afterwards', async ({ page, market }) => {
  await openContacts(page);
  await button(page, 'Add Phone Number').nth(2).click();
  await page.getByLabel('Phone Number').filter({ visible: true }).fill('77123456');
  const reply = createGate();
  market.plan({ method: 'User/saveOtherContactInfo', times: 1, until: reply.opened });
  // Starts waiting before the click, so the answer can't slip by unnoticed.
  const saved = answerTo(page, 'User/saveOtherContactInfo');
  await button(page, 'Save').click();
  await page.keyboard.press('Escape');
  // The form has to be gone before the gate opens; otherwise the reply could still find it in
  // front.
  await expect(button(page, 'Save')).toHaveCount(0);
  reply.open();
  await saved;
  // The list with its Viber heading is still in front. A second step back, made when the reply
  // came, would have closed it.
  await expect(heading(page, 'Viber')).toBeVisible();
});
