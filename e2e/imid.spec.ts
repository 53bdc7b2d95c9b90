/*
 * Covers signing in with imID, and getting verified with it while signed in. The phone number is
 * sent first, then people confirm on their phone while the app asks for the result, and at the end
 * they accept or decline a badge. Accepting and declining both sign them in; going back does not.
 * The number that is typed decides how the fake marketplace reacts, and planned replies add
 * failures of the server or the connection. The helpers lead to the form and submit it, but leave
 * it to each test to wait for what follows.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';

/**
 * Skips hidden fields with the same label.
 */
const number = (page: Page) => page.getByLabel('Phone Number').filter({ visible: true });
/**
 * Before anything is stored, the fallback '{}' makes this undefined instead of throwing an error.
 */
const token = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('root7/user') ?? '{}').userToken);

async function openImID(page: Page) {
  await openApp(page);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Login').click();
  await button(page, 'imID').click();
  // As long as no number has been entered, the form can't be sent.
  await expect(button(page, 'Login with imID')).toBeDisabled();
}

/**
 * Needs the form to be open. `fill` replaces what is in the field, so this also works for a second
 * number.
 */
async function send(page: Page, digits: string) {
  await number(page).fill(digits);
  await button(page, 'Login with imID').click();
}

test('people who confirm on their phone and accept the badge are signed in', async ({ page, market }) => {
  await openImID(page);
  await send(page, '77123456');
  await expect(words(page, 'Please check your phone to confirm and continue.')).toBeVisible();
  // The country code travels in a field of its own, and the number goes without the spaces and
  // hyphens that the input shows.
  expect(market.requests('User/imIDLoginForm').at(-1)?.body).toEqual({
    form0_form_visited: '1',
    _form_action: 'Submit',
    phone: '77123456',
    phone_prefsel: '+374',
  });

  // If the consent can't be sent, people have to give it again.
  market.plan({ method: 'User/postConsent', times: 1, status: 500 });
  await button(page, 'Receive Badge').click();
  await expect(page.getByRole('alertdialog')).toContainText('error communicating');
  await page.keyboard.press('Escape');
  // A double click must send one consent only. With the failed attempt before it, that makes the
  // two that are expected below.
  await button(page, 'Receive Badge').dblclick();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await expect(button(page, 'Login with imID')).toHaveCount(0);
  const consents = market.requests('User/postConsent');
  expect(consents.map(({ body }) => body)).toEqual([{ action: 'accept' }, { action: 'accept' }]);
  expect(consents.at(-1)?.query).toHaveProperty('userToken', await token(page));
});

test('a country can be chosen once the countries are loaded, even after a failure', async ({ page, market }) => {
  // The button is found by its place: it is the last one in the parent element of the phone field.
  const country = number(page).locator('xpath=..').getByRole('button').last();
  // The delay keeps the first request open long enough to see the button disabled while the
  // countries load; the failure then shows that it stays so without them.
  market.plan({ method: 'User/imIDLoginForm', times: 1, delay: 1500, status: 500 });
  await openImID(page);
  await expect(country).toBeDisabled();
  await send(page, '77123456');
  await expect(page.getByRole('alertdialog')).toContainText('error communicating');
  await page.keyboard.press('Escape');
  await expect(country).toBeDisabled();
  await button(page, 'Login with imID').click();
  // `click` waits until the button is enabled, so this also proves that the second attempt has
  // brought the countries.
  await country.click();
  await expect(button(page, /Georgia/)).toBeVisible();
});

test('people who decline the badge are signed in, too', async ({ page, market }) => {
  await openImID(page);
  await send(page, '77123456');
  await button(page, 'Not now').click();
  await expect(button(page, 'Login with imID')).toHaveCount(0);
  // The form can disappear before the token is stored, so this polls instead of reading it once.
  await expect.poll(() => token(page)).toBeTruthy();
  expect(market.requests('User/postConsent')).toMatchObject([{ body: { action: 'decline' } }]);
  // Unlike an accepted badge, a declined one is reported without the user's token.
  expect(market.requests('User/postConsent')[0].query).not.toHaveProperty('userToken');
});

test('back from the offer of a badge returns to the form, and nobody is signed in', async ({ page }) => {
  await openImID(page);
  await send(page, '77123456');
  await expect(button(page, 'Receive Badge')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Receive Badge')).toHaveCount(0);
  // The input groups the digits itself: 77123456 becomes 77 12-34-56.
  await expect(number(page)).toHaveValue('77 12-34-56');
  expect(await token(page)).toBeFalsy();
});

test('after a cancelled login people can try again; without an imID they see how to get one', async ({
  page,
  market,
}) => {
  await openImID(page);
  // For this number the marketplace reports a cancelled login, which the app answers with a link
  // back to the form.
  await send(page, '77123402');
  await page.getByRole('link', { name: 'Try again' }).click();
  await expect(number(page)).toHaveValue('77 12-34-02');

  // Only one request for the result fails. The link below has to appear all the same.
  market.plan({ method: 'User/getImIDResult', times: 1, status: 500 });
  await send(page, '77123403');
  await expect(words(page, /^Please check your phone/)).toBeVisible();
  await expect(page.getByRole('link', { name: 'How to get an imID' })).toBeVisible();
});

test('a refused number stays in the form; if the connection fails, there is a link to the support', async ({
  page,
  market,
}) => {
  await openImID(page);
  await send(page, '77123400');
  await expect(page.getByRole('alertdialog')).toContainText('imID does not take this number');
  await page.keyboard.press('Escape');
  await expect(number(page)).toHaveValue('77 12-34-00');

  // Here no answer arrives at all, unlike the refusal above, so the app shows a text with a link
  // to the support.
  market.plan({ method: 'User/imIDLoginForm', drop: true });
  await button(page, 'Login with imID').click();
  await expect(words(page, 'Login failed. Please try again later.')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Contact Support' })).toBeVisible();
});

test('the app doesn’t ask for the result after people have left the page', async ({ page, market }) => {
  await openImID(page);
  await send(page, '77123456');
  await expect(words(page, /^Please check your phone/)).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  // Nothing on the page shows that a request was not made, so the test has to wait for a fixed
  // time. The empty list also means that none was sent before people left.
  await page.waitForTimeout(6000);
  expect(market.requests('User/getImIDResult')).toEqual([]);
});

test('after a verification that began at a seller’s mark, the same ad shows again', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await words(page, 'Belmar Sol, 2024').first().click();
  await button(page, 'Verified user').click();
  await words(page, 'Receive Verification Badge').click();
  await button(page, 'Continue with imID').click();
  await number(page).fill('92107919');
  await button(page, 'Verification with imID').click();
  await button(page, 'Receive Badge').click();

  await expect(button(page, 'Receive Badge')).toHaveCount(0);
  await expect(button(page, 'Verified user')).toBeVisible();
  expect(market.state().accounts.get(1)?.isVerified).toBe(true);
  // A single step back from the ad leads to the tabs, so no screen of the verification is left in
  // between.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
});
