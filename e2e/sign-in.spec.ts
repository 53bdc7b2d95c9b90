/*
 * Checks the ways into an account: password, code, new account, forgotten password and outside
 * providers, and what happens to a wish or a text that was waiting for the login. Tests act
 * through the visible page, while `market` stands for the server: `plan` sets its replies,
 * `requests` lists what reached it, and `state` exposes its accounts, sessions and codes. Codes
 * are read from that state, as no message is delivered. Replies and provider kits must be in place
 * before the press that uses them, and kits even before the page opens. A finished login is
 * recognised by the user that the app stores in the browser.
 */
import type { Page } from '@playwright/test';
import { answerTo, expect, holdRequest, openApp, test } from './fixtures';
import { back } from './seen';
import { openReviewForm, reportAd } from './ways';

/**
 * Several pages can be mounted at once, so hidden matches are dropped and the last one in the
 * document is taken. The result is one element or none, which makes a count of 0 mean "nothing
 * like this is on view". `exact` has no effect on a regular expression.
 */
const shown = (page: Page, role: 'button' | 'link' | 'heading' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).last();
const button = (page: Page, name: string | RegExp) => shown(page, 'button', name);
const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();
/**
 * Both conditions must hold for the same element: an `input`, with exactly this label. Without
 * `exact`, "Password" would also match "New Password" and "Confirm New Password". Text areas
 * aren't found, so tests that need one look it up by role or label.
 */
const field = (page: Page, name: string) =>
  page
    .locator('input')
    .and(page.getByLabel(name, { exact: true }))
    .filter({ visible: true })
    .last();

/** Opens the login sheet in the account tab. */
async function openLoginSheet(page: Page, start: Parameters<typeof openApp>[1] = {}) {
  await openApp(page, start);
  await shown(page, 'tab', 'Profile').click();
  await button(page, 'Login').click();
  await expect(shown(page, 'heading', 'Sign in to Kelvo')).toBeVisible();
}

/** Types login and password, with Enter as the keyboard's "next" and "done". */
async function enterPassword(page: Page, login: string, password: string) {
  const first = field(page, 'Phone number or email');
  // `click` waits until the loading veil after a session's end is gone, which closes the keyboard as it goes.
  await first.click();
  await first.fill(login);
  await page.keyboard.press('Enter');
  // Waiting for the focus proves that Enter moved on to the next field; `fill` alone would focus
  // the password field itself and hide a failure.
  await expect(field(page, 'Password')).toBeFocused();
  await field(page, 'Password').fill(password);
  await page.keyboard.press('Enter');
}

/**
 * With nothing stored this gives an empty object, so name and token are undefined instead of the
 * read throwing.
 */
const session = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/user') ?? '{}') as { userToken?: string; name?: string });
/**
 * The user is stored some time after the press, so both values are polled rather than read once.
 */
const expectSession = async (page: Page, name: string) => {
  await expect.poll(async () => (await session(page)).name).toBe(name);
  await expect.poll(async () => (await session(page)).userToken).toBeTruthy();
};

test('people can sign in by password; errors show, and a double press sends one request', async ({ page, market }) => {
  await openLoginSheet(page);
  await button(page, 'Login with email or phone').click();
  const login = button(page, 'Login');
  await expect(login).toBeDisabled();
  // Five characters, one fewer than the message asks for, and a login that is neither an email
  // address nor a number, so both messages must show together.
  await enterPassword(page, 'ani', '12345');
  await expect(words(page, 'Invalid email or phone format')).toBeVisible();
  await expect(words(page, 'Must contain at least 6 characters')).toBeVisible();

  // Emptying one field also takes away the message under the other, and the button is disabled
  // again.
  await field(page, 'Phone number or email').fill('');
  await expect(words(page, 'Must contain at least 6 characters')).toHaveCount(0);
  await expect(login).toBeDisabled();
  await enterPassword(page, 'ani@kelvo.example', 'wrong password');
  await expect(words(page, 'Wrong login or password')).toBeVisible();
  await button(page, 'Close').click();

  // The reply isn't JSON, so the app can't read it and has to show its general message.
  market.plan({ method: 'User/login', times: 1, text: '<html>' });
  await login.click();
  await expect(words(page, 'There has been an error communicating with the server')).toBeVisible();
  await button(page, 'Close').click();

  // Phone keyboards add a space after an e-mail address. Browsers remove it in e-mail fields, phones don't.
  const address = field(page, 'Phone number or email');
  await address.evaluate((input: HTMLInputElement) => {
    input.type = 'text';
    // Otherwise React would change the type back.
    Object.defineProperty(input, 'type', { value: 'text', writable: true });
  });
  // The spaces around both values must not matter: elsewhere the same account signs in with
  // "ani-local" without them.
  await address.fill('ani@kelvo.example ');
  await field(page, 'Password').fill(' ani-local ');
  // The delay keeps the first request under way while the second click of the double click
  // arrives. With an instant reply the form might be gone before it.
  market.plan({ method: 'User/login', times: 1, delay: 600 });
  await login.dblclick();
  await expect(login).toHaveCount(0);
  await expectSession(page, 'Ani Sargsyan');
  // One for the wrong password, one for the unreadable reply and one for the double click. The
  // badly formatted login at the start must not have sent any.
  expect(market.requests('User/login')).toHaveLength(3);
});

test('with a second factor, people are asked for a code', async ({ page, market }) => {
  // A reply that asks for the code isn't a success yet.
  market.plan({ method: 'User/login', merge: { success: 0 } });
  await openLoginSheet(page);
  await button(page, 'Login with email or phone').click();
  await enterPassword(page, 'narek@kelvo.example', 'narek-local');
  await expect(words(page, 'We sent a code to your phone')).toBeVisible();
  const code = field(page, 'Verification Code');
  await code.fill('12');
  // A request that gets no reply says nothing about the code, so the digits stay for another try.
  // Once the server has called the code wrong, the field is emptied.
  market.plan({ method: 'User/loginWith2FACode', times: 1, drop: true });
  await button(page, 'Verify').click();
  await expect(words(page, noReply)).toBeVisible();
  await button(page, 'Close').click();
  await expect(code).toHaveValue('12');
  await button(page, 'Verify').click();
  await expect(words(page, 'Wrong code')).toBeVisible();
  await button(page, 'Close').click();
  await expect(code).toHaveValue('');

  // Digits left in the field must not come back after starting over, whereas the login is still
  // filled in.
  await code.fill('34');
  await shown(page, 'link', 'Start Over').click();
  await expect(field(page, 'Phone number or email')).toHaveValue('narek@kelvo.example');
  await button(page, 'Login').click();
  await expect(code).toHaveValue('');
  // The key isn't named here, so this relies on the first code in the state being the one just
  // issued.
  await code.fill(Object.values(market.state().codes)[0]);
  await page.keyboard.press('Enter');
  await expectSession(page, 'Narek Hakobyan');
});

test('people can only sign in by their current phone number, and codes are sent there', async ({ page, market }) => {
  // Stored with spaces and dashes on purpose: the number typed below is written differently and
  // must still be recognised as the same one.
  const phone = { id: 2, type: 0, country_code: '+374', contact: '77 12-34-56', isOnAds: true } as const;
  // `splice` puts the new phone in the place of the first contact and returns the one it removed,
  // which the test then tries to sign in with.
  const [former] = market.state().accounts.get(4)?.contacts.splice(0, 1, phone) ?? [];
  await openLoginSheet(page);
  await button(page, 'Login with email or phone').click();
  await enterPassword(page, `0${former?.contact}`, 'narek-local');
  await expect(words(page, 'Wrong login or password')).toBeVisible();
  await button(page, 'Close').click();
  // With the invisible characters of a number copied from iPhone contacts.
  await enterPassword(page, '\u202a077\u00a012\u201134\u201156\u202c', 'narek-local');
  await expect(words(page, 'We sent a code to your phone')).toBeVisible();
  // Codes are filed under the plain number: "+374" and "77 12-34-56" become "+37477123456".
  // Finding one there shows that it went to the new phone.
  await field(page, 'Verification Code').fill(market.state().codes['+37477123456']);
  await page.keyboard.press('Enter');
  await expectSession(page, 'Narek Hakobyan');
});

test('after signing in by password, the ad whose heart was pressed is saved and opens', async ({ page, market }) => {
  await openApp(page);
  await page.getByRole('button', { name: 'Add to Favorites' }).first().click();
  await button(page, 'Login with email or phone').click();
  await enterPassword(page, 'ani@kelvo.example', 'ani-local');
  await expect(words(page, 'Report This Ad')).toBeVisible();
  await expect(button(page, 'Remove from Favorites')).toBeVisible();
  // Comparing the whole list also proves that the ad was saved by a single request, not by one for
  // the press and another after the login.
  expect(market.requests('User/toggleSavedAd').map(({ query }) => query.s)).toEqual(['1']);
  expect(market.state().accounts.get(1)?.saved.ads).toHaveLength(1);
});

// The id of a saved search isn't known beforehand, so any string will do; an ad and a seller have
// the id from their path.
for (const { whose, path, collection, id } of [
  { whose: 'an ad', path: '/item/1005', collection: 'ads', id: '1005' },
  { whose: 'a seller', path: '/user/7', collection: 'users', id: '7' },
  { whose: 'a search', path: '/category/12', collection: 'searches', id: expect.any(String) },
] as const)
  test(`the heart on the page of ${whose} is kept for the sign-in, which leads back there`, async ({
    page,
    market,
  }) => {
    await openApp(page, { path });
    // The ads below have hearts, too.
    await page.getByRole('button', { name: 'Add to Favorites' }).filter({ visible: true }).first().click();
    await button(page, 'Login with email or phone').click();
    await enterPassword(page, 'ani@kelvo.example', 'ani-local');
    await expect(button(page, 'Remove from Favorites')).toBeVisible();
    await expect(field(page, 'Password')).toHaveCount(0);
    // Matching against an array also compares its length, so exactly one entry may have been
    // saved.
    expect(market.state().accounts.get(1)?.saved[collection]).toMatchObject([{ id }]);
    // No second page lies above the first.
    await page.keyboard.press('Escape');
    await expect(words(page, 'Business pages')).toBeVisible();
  });

/**
 * Each way out starts from the open login sheet and must end with the sheet gone, which the test
 * below checks right after calling it.
 */
const waysOut: Record<string, (page: Page) => Promise<void>> = {
  'the login sheet': (page) => page.keyboard.press('Escape'),
  'the login': async (page) => {
    await button(page, 'Login with email or phone').click();
    await shown(page, 'link', 'Forgot password?').click();
    await button(page, 'Close').click();
  },
  // The kit given to this test returns nothing, which counts as a cancelled choice.
  Google: (page) => button(page, 'Google').click(),
};

for (const [left, leave] of Object.entries(waysOut))
  test(`people who leave ${left} no longer want to write the message that led there`, async ({ page }) => {
    await withKits(page, { Google: {} });
    await openApp(page, { path: '/item/1005' });
    await button(page, 'Message').click();
    // Visibility in Playwright ignores whether an element lies on the screen, so this check also
    // waits until the sheet has moved into view.
    await expect(button(page, 'Login with email or phone')).toBeInViewport();
    await leave(page);
    await expect(shown(page, 'heading', 'Sign in to Kelvo')).toHaveCount(0);
    await page.keyboard.press('Escape');
    await shown(page, 'tab', 'Profile').click();
    await button(page, 'Login').click();
    await button(page, 'Login with email or phone').click();
    await enterPassword(page, 'ani@kelvo.example', 'ani-local');
    await expect(field(page, 'Password')).toHaveCount(0);
    // These words belong to the account tab. Landing there, and not on the message form, shows
    // that the earlier wish was dropped.
    await expect(words(page, 'Add Funds')).toBeVisible();
  });

// `as const` keeps each row a tuple, so `open` stays a function and `path` a string instead of
// both being a union of the two.
for (const [opener, path, open, label] of [
  ['Report This Ad', '/item/1005', reportAd, 'Comment'],
  ['Write a Review', '/user/7', openReviewForm, 'Your Review'],
] as const)
  test(`"${opener}" asks signed-out people to sign in, in any way, and then opens its form`, async ({ page }) => {
    await openApp(page, { path });
    await open(page);
    await expect(shown(page, 'heading', 'Sign in to Kelvo')).toBeInViewport();
    await button(page, 'Login with email or phone').click();
    await enterPassword(page, 'ani@kelvo.example', 'ani-local');
    // `field` would not do here if the form uses a text area, since it finds `input` elements
    // only.
    await expect(page.getByLabel(label).filter({ visible: true })).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(button(page, opener)).toBeVisible();
  });

test('an account can be created by phone, with a code, a name and a password', async ({ page, market }) => {
  await openLoginSheet(page);
  await shown(page, 'link', 'Create an Account').click();
  const number = field(page, 'Phone Number');
  // A number with another country's code must stay as it was typed, not be pressed into the local
  // pattern, and is refused only on "Continue".
  await number.fill('+7 916 123-45-67');
  await expect(number).toHaveValue('+7 916 123-45-67');
  await button(page, 'Continue').click();
  await expect(words(page, 'Phone number is invalid')).toBeVisible();
  await number.fill('');
  // Typed key by key, as the field formats while people write. The leading 0 is dropped, which
  // leaves 9912345: seven digits, one too few.
  await number.pressSequentially('099 12 34 5');
  await button(page, 'Continue').click();
  await expect(words(page, 'Phone number is invalid')).toBeVisible();
  await number.press('End');
  // The eighth digit completes the number, so 99123456 shows as "99 12-34-56". End comes first to
  // put the cursor behind the formatted text.
  await number.pressSequentially('6');
  await expect(number).toHaveValue('99 12-34-56');
  await button(page, 'Continue').dblclick();
  await expect(words(page, /sent to your \+374 99 12-34-56 number/)).toBeVisible();
  expect(market.requests('User/registerSendCode')).toHaveLength(1);
  // Accepts both 02:00 and 01:59 and the like, because the countdown may already have moved on
  // when it is read.
  await expect(words(page, /^New code in 0[12]:\d\d$/)).toBeVisible();

  const code = market.state().codes['+37499123456'];
  const cells = field(page, 'Verification Code');
  await expect(cells).toBeFocused();
  // Picks a code that is sure to be wrong, even when the real one happens to be all zeros.
  await cells.fill(code === '000000' ? '111111' : '000000');
  await expect(words(page, 'Incorrect code')).toBeVisible();
  // For a code 123456 this enters "12 34-56". The poll below expects the server to get the bare
  // digits, and looks at the last request because the wrong code made one, too.
  await cells.fill(`${code.slice(0, 2)} ${code.slice(2, 4)}-${code.slice(4)}`);
  await expect
    .poll(() =>
      market
        .requests('User/registerVerifyCode')
        .map(({ query }) => query.code)
        .at(-1),
    )
    .toBe(code);

  // The spaces around the name must be gone by the end, where the session is expected to hold
  // "Nare Avagyan".
  await field(page, 'First and Last Name').fill(' Nare Avagyan ');
  // 88 characters with a space at the end. The login further down uses the same string, so it
  // fails if creating the account and signing in treat length or spaces differently.
  const password = 'nare-local '.repeat(8);
  await field(page, 'Password').fill(password);
  await field(page, 'Confirm New Password').fill('nare-locl');
  await button(page, 'Create an Account').click();
  await expect(words(page, 'Passwords must match')).toBeVisible();
  await field(page, 'Confirm New Password').fill(password);
  await expect(button(page, 'Close')).toHaveCount(0);
  // Here the error is an object with a message, while the Google test below plans a plain string.
  // The app has to show the text of both.
  market.plan({ method: 'User/registerSetUserInfo', times: 1, answer: { error_msg: { message: 'Too late' } } });
  await button(page, 'Create an Account').click();
  await expect(words(page, 'Too late')).toBeVisible();
  await button(page, 'Close').click();
  // Before the first attempt this page had no such button. The one in the message was just
  // pressed, so the one seen now belongs to the page and lets people leave after a failure.
  await expect(button(page, 'Close')).toBeVisible();

  await button(page, 'Create an Account').click();
  await expect(field(page, 'Phone number or email')).toHaveValue('+374 99 12-34-56');
  await field(page, 'Password').fill(password);
  await page.keyboard.press('Enter');
  await expectSession(page, 'Nare Avagyan');
  const { accounts, sessions } = market.state();
  // Sessions map to account ids, and the number of accounts is taken as the id of the newest one.
  // A single match means that creating the account opened no session besides the one from the
  // login.
  expect([...sessions.values()].filter((id) => id === accounts.size)).toHaveLength(1);
});

test('an account can be created by email; changing from phone to email clears the field', async ({ page, market }) => {
  await openLoginSheet(page);
  await shown(page, 'link', 'Create an Account').click();
  // Seven digits, so "Continue" brings up the error that changing to email has to clear along with
  // the field.
  await field(page, 'Phone Number').fill('9912345');
  await button(page, 'Continue').click();
  await words(page, /^Email$/).click();
  await expect(field(page, 'Email')).toHaveValue('');
  await expect(words(page, 'Phone number is invalid')).toHaveCount(0);
  await expect(button(page, 'Continue')).toBeDisabled();
  await field(page, 'Email').fill('nare@kelvo.example');
  await button(page, 'Continue').click();
  await expect(words(page, /verification code to nare@kelvo.example/)).toBeVisible();
  await field(page, 'Verification Code').fill(market.state().codes['nare@kelvo.example']);
  await expect(field(page, 'First and Last Name')).toBeVisible();
  // Takes the first request. The short phone number must have been refused without one, or it
  // would stand here instead of the email address.
  const [{ query }] = market.requests('User/registerSendCode');
  expect(query).toMatchObject({ login: 'nare@kelvo.example', regType: '1', signup_method: 'email' });

  await field(page, 'First and Last Name').fill('Nare Avagyan');
  for (const name of ['Password', 'Confirm New Password']) await field(page, name).fill('nare-local');
  // The request is held until `send` is called, so people can go back while it is under way. The
  // reply then arrives with the form already closed, and must still lead to the login with the
  // address filled in.
  const send = await holdRequest(page, 'User/registerSetUserInfo');
  await button(page, 'Create an Account').click();
  await back(page);
  await expect(field(page, 'First and Last Name')).toHaveCount(0);
  send();
  await expect(field(page, 'Phone number or email')).toHaveValue('nare@kelvo.example');
});

// `open` lists the buttons to press before the field appears, and `send` the one that submits.
// `hidden` is set where another person can't reach the form at all and sees this message instead
// of an empty field.
for (const { written, path, open = [], name, method, send = 'Send', hidden } of [
  { written: 'a review', path: '/write-review/2', name: 'Your Review', method: 'User/sendReview' },
  {
    written: 'a reply to a review',
    path: '/account',
    open: ['Received reviews', 'Reply'],
    name: 'Your reply',
    method: 'User/sendReviewReply',
    send: 'Reply',
    hidden: 'This review is no longer here.',
  },
  {
    written: 'a first message',
    path: '/user/7',
    open: ['Contact Information', 'Message'],
    name: 'Your Message',
    method: 'Message/send',
  },
]) {
  test(`${written} is kept when the session ends, but only for the same person`, async ({ page, market }) => {
    await openApp(page, { path, signedInAs: 'private' });
    for (const step of open) await button(page, step).click();
    const text = page.getByRole('textbox', { name }).filter({ visible: true });
    await text.fill('Half an hour of work');

    // The same person finds the text again after the login, another one doesn't.
    for (const person of ['ani', 'ani', 'auto']) {
      // The planned reply ends the session at the moment of sending. The password form must then
      // open by itself, as nothing is pressed before `enterPassword`. Repeating the round for the
      // same person shows that the text outlives a second loss as well.
      market.plan({ method, times: 1, answer: { logout: 1 } });
      await button(page, send).click();
      await enterPassword(page, `${person}@kelvo.example`, `${person}-local`);
      if (person === 'ani') await expect(text).toHaveValue('Half an hour of work');
      else if (hidden) await expect(words(page, hidden)).toBeVisible();
      else await expect(text).toHaveValue('');
    }
  });
}

test('a new ad is kept as a draft when the session ends, but only for the same person', async ({ page, market }) => {
  await openApp(page, { path: '/add-item', signedInAs: 'private' });
  await words(page, /^Pets$/).click();
  const title = page.getByRole('textbox', { name: 'Title' }).filter({ visible: true });
  await title.fill('Half an hour of work');
  for (const place of ['Location', 'Shirak', 'Gyumri']) await words(page, place).click();
  // Each row says who signs in next and which button was pressed when the session turned out to be
  // over. Without a button, the session ends between two visits.
  for (const [person, sending] of [
    ['ani', 'Next'],
    ['ani', 'Post'],
    ['ani', undefined],
    ['auto', 'Next'],
  ]) {
    // "Post" comes one step after "Next", so that step is taken while the session still works.
    if (sending === 'Post') await button(page, 'Next').click();
    await expect(button(page, sending ?? 'Next')).toBeVisible();
    // Only the server forgets the session. The app still holds its token and learns of the loss
    // from its next request.
    market.state().sessions.clear();
    if (sending) {
      await button(page, sending).click();
      await expect(words(page, 'Log in first')).toBeVisible();
      await button(page, 'Close').click();
    } else {
      // The session ends while the app is closed.
      await page.goto('/add-item');
      await expect(button(page, 'Login')).toBeVisible();
      // Loading the page once more shows that the draft is still there after a start that was
      // already signed out.
      await page.reload();
    }
    await button(page, 'Login').click();
    await button(page, 'Login with email or phone').click();
    await enterPassword(page, `${person}@kelvo.example`, `${person}-local`);
    // Another person gets no offer to continue, so the loop ends here and the check below expects
    // a new ad at its first question.
    if (person === 'auto') break;
    await button(page, 'Continue Editing').click();
    await expect(title).toHaveValue('Half an hour of work');
  }
  await expect(words(page, 'What type of posting would you like to add')).toBeVisible();
});

test('a forgotten password can be reset, and back then closes its pages', async ({ page, market, context }) => {
  // The test writes to the clipboard and the app reads from it; the browser refuses both without
  // these permissions.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openLoginSheet(page);
  await button(page, 'Login with email or phone').click();
  await shown(page, 'link', 'Forgot password?').click();
  await field(page, 'Phone number or email').fill('+374 92 10 79 19');
  await button(page, 'Send').click();
  await expect(words(page, /sent to your \+374 92 10 79 19 number/)).toBeVisible();

  // A long press on a cell pastes the copied code.
  const copied = `Kelvo: ${market.state().codes['37492107919']}`;
  // The copied text has words before the code, so pasting must pick the code out of it.
  await page.evaluate((text) => navigator.clipboard.writeText(text), copied);
  // A point 20 pixels in from the corner lies on the row of cells, where the press is to be held.
  const { x = 0, y = 0 } = (await field(page, 'Verification Code').boundingBox()) ?? {};
  await page.mouse.move(x + 20, y + 20);
  // The button stays down while `fill` waits for the next field. That field appears once the
  // pasted code is accepted, so the release comes only after the long press has done its work.
  await page.mouse.down();
  await field(page, 'New Password').fill('anew-local');
  await page.mouse.up();
  await field(page, 'Confirm New Password').fill('anew-local');
  await button(page, 'Save').click();
  await expect(words(page, /Your password has been reset/)).toBeVisible();
  expect(market.state().accounts.get(1)?.password).toBe('anew-local');
  await page.keyboard.press('Escape');
  await expect(words(page, /Your password has been reset/)).toHaveCount(0);
  await expect(button(page, 'Login')).toBeVisible();
});

/**
 * The server method behind each provider. Its keys also define `Provider`, so a new provider needs
 * an entry here before the tables below can use it.
 */
const loginMethods = { Google: 'User/googleLogin', Facebook: 'User/fbLogin', Apple: 'User/appleLogin' };
type Provider = keyof typeof loginMethods;
/**
 * An empty answer is a cancelled choice, `gives` is what the kit returns, and `fails` holds the
 * properties of the error that it throws.
 */
type Answer = { gives?: object; fails?: object };

/** Replaces the sign-in providers: each returns an account, returns nothing (cancelled), or fails. */
const withKits = (page: Page, answers: Partial<Record<Provider, Answer>>) =>
  page.addInitScript((given) => {
    // The functions are built inside the page because only plain data can be passed to an init
    // script. Names are lowered, so "Google" becomes `google`, and a provider left out of the
    // answers gets no function.
    const kits = Object.entries(given).map(([name, { gives, fails }]) => [
      name.toLowerCase(),
      async () => {
        if (fails) throw Object.assign(new Error('Kit'), fails);
        return gives;
      },
    ]);
    // Init scripts run before the page's own scripts on every load, so the kits are also there
    // after a reload. Calling `withKits` after `openApp` would be too late for the page already
    // open.
    Object.assign(window, { kelvoKits: { signIn: Object.fromEntries(kits) } });
  }, answers);

/**
 * Shaped like a JSON Web Token: three parts joined by dots, of which only the middle one carries
 * the claims. The outer parts are the same for every token, so a test can't rely on the signature.
 */
const appleToken = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.c2ln`;
const google = { id: '7', email: 'nare@kelvo.example', givenName: 'Նարե', familyName: 'Avagyan', idToken: 'proof' };
/**
 * The claim is the string "true", not a boolean, so the app must accept it in this form.
 */
const apple = { isAuthorized: true, identityToken: appleToken({ email: 'a@kelvo.example', email_verified: 'true' }) };
const noReply = 'There has been an error communicating with the server';

test('only providers that both the phone and the server support have a button', async ({ page, market }) => {
  // Google has a kit but is switched off by the server, and Facebook has no kit here. Each lacks
  // one of the two conditions, so neither gets a button.
  market.plan({ method: 'App/init', merge: { google_login: 0 } });
  await withKits(page, { Google: {}, Apple: {} });
  await openLoginSheet(page);
  await expect(button(page, 'Apple')).toBeVisible();
  await expect(button(page, 'imID')).toBeVisible();
  await expect(button(page, 'Google')).toHaveCount(0);
  await expect(button(page, 'Facebook')).toHaveCount(0);
});

/**
 * The last element is the message that people should see. Rows without one are cancellations,
 * which have to end silently.
 */
const failures: [string, Provider, Answer, string?][] = [
  ['a cancelled choice', 'Google', {}],
  ['a cancelled choice that throws', 'Google', { fails: { code: 'SIGN_IN_CANCELLED' } }],
  ['a cancelled login', 'Facebook', {}],
  ['a login without a token', 'Facebook', { gives: { isLimited: true } }, noReply],
  ['a cancelled request', 'Apple', { fails: { code: 'ERR_REQUEST_CANCELED' } }],
  ['a failed request', 'Apple', { fails: { code: 'ERR_REQUEST_FAILED' } }, noReply],
  ['a revoked account', 'Apple', { gives: { ...apple, isAuthorized: false } }, noReply],
  [
    'an unverified email address',
    'Apple',
    { gives: { ...apple, identityToken: appleToken({}) } },
    'Kelvo requires an email',
  ],
];

for (const [what, provider, answer, message] of failures)
  test(`${provider}: ${what} closes the loading veil, and signs nobody in`, async ({ page, market }) => {
    await withKits(page, { [provider]: answer });
    await openLoginSheet(page);
    await button(page, provider).click();
    if (message) {
      await expect(words(page, message)).toBeVisible();
      await button(page, 'Close').click();
    }
    await expect(shown(page, 'heading', 'Sign in to Kelvo')).toHaveCount(0);
    await button(page, 'Login').click();
    await expect(button(page, provider)).toBeVisible();
    // All these cases end before the server is involved, so not even a refused login request may
    // appear.
    expect(market.requests(loginMethods[provider])).toHaveLength(0);
    expect((await session(page)).userToken).toBeFalsy();
  });

test('after signing in with Google, people get to the message that they wanted to write', async ({ page, market }) => {
  await withKits(page, { Google: { gives: google } });
  await openApp(page);
  await page.getByText('Tavra City, 2009').first().click();
  await button(page, 'Message').click();
  // The first attempt is refused, which must not use up the wish to write: the second one has to
  // lead to the form.
  market.plan({ method: 'User/googleLogin', times: 1, answer: { error_msg: 'Not today' } });
  await button(page, 'Google').dblclick();
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').click();

  await button(page, 'Message').click();
  await button(page, 'Google').click();
  await expect(button(page, 'Message')).toHaveCount(0);
  // Skips the refused request and reads the one after it. Had the double click sent two, this
  // would be its second and not the later attempt.
  const [, { query }] = market.requests('User/googleLogin');
  // The account has no picture, so an empty string is expected and not a missing value.
  expect(query).toMatchObject({ firstName: 'Նարե', lastName: 'Avagyan', idToken: 'proof', photo: '' });
  await expect.poll(async () => (await session(page)).userToken).toBeTruthy();
  // This reply says whether the person is banned, and whether they have accepted the posting rules.
  await expect.poll(() => market.requests('User/me')).toHaveLength(1);
  await page.keyboard.press('Escape');
  await expect(button(page, 'Message')).toBeVisible();
});

test('a new person gets one welcome notification, and the session is listed as a browser’s', async ({ page }) => {
  await withKits(page, { Google: { gives: google } });
  await openLoginSheet(page);
  await button(page, 'Google').click();
  await button(page, 'Notifications, 1').click();
  await expect(words(page, 'Welcome to Kelvo!')).toBeVisible();
  await expect(words(page, 'Your ad is online.')).toHaveCount(0);
  await page.goto('/account');
  // The name is matched exactly, so "Notifications, 1" would not pass: the notification must count
  // as read after the reload.
  await expect(button(page, 'Notifications')).toBeVisible();

  await button(page, 'Settings').click();
  await button(page, 'Login and security').click();
  await button(page, 'Where you are logged in').click();
  await expect(words(page, /^Browser$/)).toBeVisible();
});

/**
 * Each row holds the provider, what its kit returns, and what the login request must contain.
 * Values arrive as strings, so `isLimited: true` becomes "1", and names that Apple didn't give are
 * sent empty.
 */
const proofs: [Provider, object, Record<string, string>][] = [
  ['Apple', apple, { email: 'a@kelvo.example', firstName: '', lastName: '', idToken: apple.identityToken }],
  ['Facebook', { token: 'proof', isLimited: true }, { token: 'proof', limitedLogin: '1' }],
];

for (const [provider, gives, proof] of proofs)
  test(`${provider} signs in by its token`, async ({ page, market }) => {
    await withKits(page, { [provider]: { gives } });
    await openLoginSheet(page);
    await button(page, provider).click();
    await expect.poll(async () => (await session(page)).userToken).toBeTruthy();
    const [{ query }] = market.requests(loginMethods[provider]);
    expect(query).toMatchObject(proof);
  });

test('if the countries couldn’t be loaded, the button loads them again and keeps the number', async ({
  page,
  market,
}) => {
  // Two replies without countries, one with an empty list and one with no list at all. Opening the
  // page and pressing "Continue" use them up, so Enter gets the real countries.
  market.plan({ method: 'User/registerGetInfo', times: 1, answer: { countryList: [] } });
  market.plan({ method: 'User/registerGetInfo', times: 1, answer: {} });
  await openLoginSheet(page);
  await shown(page, 'link', 'Create an Account').click();
  const number = field(page, 'Phone Number');
  await number.fill('99123456');
  await button(page, 'Continue').click();
  await expect(words(page, noReply)).toBeVisible();
  await button(page, 'Close').click();
  await number.press('Enter');
  await expect(words(page, '+374')).toBeVisible();
  // The digits were typed before any pattern was known, and are formatted once it arrives.
  await expect(number).toHaveValue('99 12-34-56');
});

test('the number of a country without a mask is refused with a message', async ({ page, market }) => {
  // The entry has a code but no pattern for the digits, so the app can't check the number and must
  // refuse it rather than fail.
  const countryList = [{ name: 'Armenia', flagIcon: '🇦🇲', countryCode: '+374' }];
  market.plan({ method: 'User/registerGetInfo', answer: { countryList } });
  await openLoginSheet(page);
  await shown(page, 'link', 'Create an Account').click();
  await expect(words(page, '+374')).toBeVisible();
  await field(page, 'Phone Number').fill('99123456');
  await button(page, 'Continue').click();
  await expect(words(page, 'Phone number is invalid')).toBeVisible();
});

test('a new code can be requested after two minutes, and replaces the old one', async ({ page, market }) => {
  // Installed before the page opens, so that the countdown runs on the clock that the test moves
  // forward.
  await page.clock.install();
  await openLoginSheet(page);
  await button(page, 'Login with email or phone').click();
  await shown(page, 'link', 'Forgot password?').click();
  await field(page, 'Phone number or email').fill('ani@kelvo.example');
  await button(page, 'Send').click();
  await expect(words(page, /^New code in/)).toBeVisible();

  // 121 seconds, just past the two minutes of the countdown.
  await page.clock.fastForward('02:01');
  market.plan({ method: 'User/resetPasswordSendCode', times: 1, answer: { message: 'Too many codes' } });
  await button(page, 'Send a New Code').click();
  await expect(words(page, 'Too many codes')).toBeVisible();
  await button(page, 'Close').click();
  // A refusal by the server starts the countdown again. After a request without a reply, further
  // down, the button can be pressed again at once, with no need to move the clock.
  await expect(words(page, /^New code in 0[12]:/)).toBeVisible();

  await page.clock.fastForward('02:01');
  market.plan({ method: 'User/resetPasswordSendCode', times: 1, drop: true });
  await button(page, 'Send a New Code').click();
  await expect(words(page, noReply)).toBeVisible();
  await button(page, 'Close').click();
  // Read after the failed attempts, so the comparison below concerns only the request that
  // follows.
  const old = market.state().codes['ani@kelvo.example'];
  // Set up before the press so that the reply can't be missed. The server's state is compared only
  // after it has come.
  const isSent = answerTo(page, 'User/resetPasswordSendCode');
  await button(page, 'Send a New Code').click();
  await isSent;
  await expect(words(page, /^New code in/)).toBeVisible();
  expect(market.state().codes['ani@kelvo.example']).not.toBe(old);
  await field(page, 'Verification Code').fill(market.state().codes['ani@kelvo.example']);
  await expect(field(page, 'New Password')).toBeVisible();

  await page.keyboard.press('Escape');
  await expect(field(page, 'Verification Code')).toHaveValue(market.state().codes['ani@kelvo.example']);
  await expect(words(page, /^New code in|^Send a New Code/)).toHaveCount(0);
  // Going back shows the accepted code again, with neither countdown nor button. The count stays
  // at 1, so the filled field must not send the code a second time.
  expect(market.requests('User/resetPasswordVerifyCode')).toHaveLength(1);
});
