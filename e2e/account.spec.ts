/*
 * Runs the account menu and the profile against the test marketplace, which stands in for the
 * server. `openAccount` signs in and opens the menu, and `openProfile` goes on from there to the
 * form. The tests then plan slow, lost or refused answers with `market.plan`, press buttons, and
 * compare the screen with the requests and the accounts that the marketplace holds. A plan has to
 * be made before the press that causes its request.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { button, message } from './seen';

/**
 * `start` is spread last, so a test can replace the private account, as the one for a business
 * does. The wait for the row of ads makes sure that the menu is loaded before a test goes on.
 */
async function openAccount(page: Page, start: Parameters<typeof openApp>[1] = {}) {
  await openApp(page, { signedInAs: 'private', ...start });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, /^Ads Active/)).toBeVisible();
}

async function openProfile(page: Page, start: Parameters<typeof openApp>[1] = {}) {
  await openAccount(page, start);
  await button(page, /^Ani Sargsyan/).click();
  await expect(page.getByLabel('Name')).toBeVisible();
}

test('the account menu reloads at each return, and a failed reload leaves the top-up sheet open', async ({
  page,
  market,
}) => {
  await openAccount(page);
  // Counts both requests of the menu, so that the test can compare with the numbers from before
  // and needn't know how many the start made.
  const asked = () => [market.requests('User/getProfileData').length, market.requests('User/me').length];
  const [menus, people] = asked();
  // The delay of a second keeps the reload pending while the menu is checked: the old rows have to
  // stay visible until the answer comes.
  market.plan({ method: 'User/getProfileData', times: 1, delay: 1000 });
  await button(page, 'Payments').click();
  await expect(page.getByRole('heading', { name: 'Payments' }).last()).toBeVisible();
  // The wait starts before the key press that causes the request; started after it, it could miss
  // the answer.
  const answered = page.waitForResponse(/getProfileData/);
  await page.keyboard.press('Escape');
  await expect(button(page, /^Ads Active/)).toBeVisible();
  await answered;
  await expect.poll(asked).toEqual([menus + 1, people + 1]);

  await button(page, 'Operations').click();
  await expect(page.getByRole('heading', { name: 'Operations' }).last()).toBeVisible();
  // The gate holds the failure back until the top-up sheet is open. Without it, the reload could
  // fail before "Add Funds" is pressed.
  const reply = createGate();
  market.plan({ method: 'User/getProfileData', drop: true, until: reply.opened });
  await page.keyboard.press('Escape');
  await button(page, 'Add Funds').click();
  reply.open();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  // This asks just for a button in the page, not a visible one, as the sheet is still open; the
  // next check proves that.
  await expect(tryAgain).toBeAttached();
  await expect(page.getByText('Idram').filter({ visible: true }).first()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Back')).toHaveCount(0);
  market.reset();
  // Enters the session for account 1 after the reset and before the retry, so that the retry is
  // made by a signed-in person.
  market.state().sessions.set('session-of-private', 1);
  await tryAgain.click();
  await expect(button(page, /^Ads Active/)).toBeVisible();
});

test('the menu of a business has statistics and a wallet number to copy, but no resume and no other plans', async ({
  page,
}) => {
  await openAccount(page, { signedInAs: 'business', stored: { user: { account_type: 2 } } });
  await expect(button(page, 'Statistics')).toBeVisible();
  await button(page, 'Verified company').first().click();
  await expect(message(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Change')).toHaveCount(0);
  await expect(button(page, 'Resume')).toHaveCount(0);
  // The browser lets the page read the clipboard only with this permission, and the last check
  // needs to read it.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(page, '3').click();
  await expect(page.getByText('Wallet number copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('3');
});

test('unsaved changes to the profile stay while other settings are open, and after a refused save', async ({
  page,
  market,
}) => {
  await openProfile(page);
  const name = page.getByLabel('Name');
  // A name of nothing but spaces counts as empty, so it can't be saved.
  await name.fill('  ');
  await expect(button(page, 'Save')).toBeDisabled();
  await name.fill('Ani S.');
  for (const settings of ['Notifications', 'Blocked users', 'Where you are logged in']) {
    await button(page, settings).click();
    await expect(page.getByRole('heading', { name: settings }).last()).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(name).toHaveValue('Ani S.');
  }

  await page.getByRole('switch', { name: 'Let buyers call me' }).click();
  await button(page, 'City').click();
  await page.getByText('Shirak').filter({ visible: true }).click();
  await page.getByText('Gyumri').filter({ visible: true }).click();
  await expect(button(page, 'City Gyumri')).toBeVisible();

  const reason = { message: 'Not this name' };
  // The server can give its reason in a list or under the name of a field. Both shapes have to end
  // up in the same message, and neither may clear the form.
  for (const answer of [{ error_msg: [reason] }, { errors: { name: reason } }]) {
    market.plan({ method: 'User/saveSettings', times: 1, answer });
    await button(page, 'Save').click();
    await expect(message(page)).toContainText('Not this name');
    await page.keyboard.press('Escape');
  }

  // Waiting and pressing start together, because the file chooser opens during the second press
  // and would otherwise be missed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    button(page, 'Change')
      .click()
      .then(() => button(page, 'Choose from Library').click()),
  ]);
  await chooser.setFiles({ name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() });
  await button(page, 'Save').click();
  await expect(button(page, /^Ani S\. /)).toBeVisible();

  // Three saves were sent: two refused ones and the one that worked, so the second is skipped. A
  // part without a value is a file, and is shown by its type.
  const [refused, , saved] = market
    .requests('User/saveSettings')
    .map(({ parts }) => Object.fromEntries(parts.map((part) => [part.name, part.value ?? part.type])));
  // The photo was picked after the refusals. In the last save it is a JPEG, although a PNG was
  // picked, and the name and the city are sent as JSON.
  expect(refused).not.toHaveProperty('avatar');
  expect(saved).toMatchObject({
    name: '"Ani S."',
    location_id: '["Gyumri",301]',
    takes_calls: 'false',
    photo: 'null',
    avatar: 'image/jpeg',
  });
});

test('consenting to imID verifies the account, even if the answer is lost; a refusal shows its reason', async ({
  page,
  market,
}) => {
  const account = market.state().accounts.get(1);
  // Changes the marketplace's own account before the profile is loaded, so that the page offers
  // "Activate".
  if (account) account.hasImID = true;
  await openProfile(page);
  // This refusal has no message, so the app shows its general text; the last refusal in this test
  // brings its own.
  market.plan({ method: 'User/postConsent', times: 1, answer: { error: 1 } });
  await button(page, 'Activate').click();
  await expect(message(page)).toContainText('Something went wrong');
  await page.keyboard.press('Escape');
  await button(page, 'Activate').click();
  await expect(page.getByText('Verified user').filter({ visible: true }).first()).toBeVisible();
  expect(account?.isVerified).toBe(true);

  // Takes the badge away in the marketplace, then leaves the profile and opens it again. The row
  // now has the name Hayk Martirosyan, as the first consent replaced Ani's.
  const openUnverified = async () => {
    if (account) account.isVerified = false;
    await page.keyboard.press('Escape');
    await button(page, /^Hayk Martirosyan/).click();
  };
  await openUnverified();
  // The marketplace carries out the consent but its answer gets lost. The error is shown, yet
  // "Activate" has to vanish, since the account is verified by now.
  market.plan({ method: 'User/postConsent', times: 1, lose: true });
  await button(page, 'Activate').click();
  await expect(message(page)).toContainText('There has been an error communicating with the server');
  await expect(button(page, 'Activate')).toHaveCount(0);
  await page.keyboard.press('Escape');

  await openUnverified();
  market.plan({
    method: 'User/postConsent',
    times: 1,
    answer: { error: 1, message: 'Another account has this badge' },
  });
  await button(page, 'Activate').click();
  await expect(page.getByText('Another account has this badge')).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0);
});

test('the result of the identity check is sent to the server, and a failure is shown', async ({ page, market }) => {
  // The script runs before those of the page, so the fake identity kit is there when the app looks
  // for it. It has to be added before `openProfile` loads the page.
  await page.addInitScript(() => {
    const fields = { age: { type: 'integer', value: 30 }, town: null };
    const proveIdentity = async () => ({ status: 'completed', fields });
    Object.assign(window, { kelvoKits: { proveIdentity } });
  });
  await openProfile(page);
  market.plan({ method: 'User/verify', times: 1, status: 500, answer: {} });
  await button(page, /^Identity/).click();
  await expect(message(page)).toContainText('There has been an error communicating with the server');
  await page.keyboard.press('Escape');
  await button(page, /^Identity/).click();
  await expect(page.getByText('Verified user').filter({ visible: true }).first()).toBeVisible();
  // The first request got the status 500, so the second is the one to look at. A field that is
  // `null` in the kit's result, like `town`, is sent as `{ type: 'null' }`.
  const [, sent] = market.requests('User/verify');
  expect(JSON.parse(String(sent.body.data))).toEqual({
    status: 'completed',
    fields: { age: { type: 'integer', value: 30 }, town: { type: 'null' } },
  });
});

test('after the imID verification, the profile shows the verified mark and the name', async ({ page }) => {
  await openProfile(page);
  await button(page, 'Verify Now').last().click();
  await button(page, /^Continue/).click();
  await page.getByLabel('Phone Number').filter({ visible: true }).fill('92107919');
  await button(page, 'Verification with imID').click();
  await button(page, 'Receive Badge').click();
  await expect(page.getByText('Verified user').filter({ visible: true }).first()).toBeVisible();
  // The form opened with Ani's name, so this value can only come from the verification.
  await expect(page.getByLabel('Name')).toHaveValue('Hayk Martirosyan');
});
