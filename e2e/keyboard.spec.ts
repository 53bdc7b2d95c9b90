/*
 * Uses the app by keyboard and follows the focus: which elements Tab reaches, where the focus goes
 * when a screen, sheet or message opens, and where it returns when that closes. `tabTo` moves to
 * an element as people would, and `getRound` records the stops that remain on the page, which
 * reveals anything reachable that should be covered. A nested group repeats some of this on a
 * touch screen, where the focus must move without showing a ring. The last tests cover the cursor
 * in text fields, the search suggestions and Enter in a range.
 */
import type { Locator, Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { back, button, message, words } from './seen';
import { openBusiness, openOwnAds } from './ways';

// A wide screen without touch applies to all tests here, except for the group that sets its own
// values.
test.use({ viewport: { width: 1280, height: 800 }, hasTouch: false });

/**
 * Chains the presses, so that each starts only after the one before it is done. Keys pressed at
 * once could arrive in the wrong order.
 */
const press = (page: Page, ...keys: string[]) =>
  keys.reduce((last, key) => last.then(() => page.keyboard.press(key)), Promise.resolve());

/** The label or text of the focused element. */
const focused = (page: Page) =>
  page.evaluate(() => {
    // An empty label or text falls through to the next choice, so a field without either gives its
    // tag name, such as "INPUT".
    const { activeElement } = document;
    return activeElement?.ariaLabel || activeElement?.textContent || activeElement?.tagName || '';
  });

const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).last();

/** Presses Tab until the target has the focus. */
async function tabTo(page: Page, target: Locator) {
  // If the target weren't there yet, Tab could pass its place before it appears.
  await expect(target).toBeVisible();
  for (let stops = 0; stops < 60; stops += 1) {
    // Checked before Tab is pressed, so a target that already has the focus is not left. The limit
    // of 60 stops ends the search if the focus is trapped elsewhere.
    if (await target.evaluate((element) => element === document.activeElement)) return;
    await press(page, 'Tab');
  }
  throw new Error(`Tab doesn't lead to ${target}`);
}

/** The labels of all elements that Tab reaches, once around the page. */
async function getRound(page: Page) {
  const stops: string[] = [];
  while (stops.length < 60) {
    await press(page, 'Tab');
    // The round ends when the focus falls back to the body, which is not listed. It begins after
    // the element that has the focus now, so what comes before that element is missing from the
    // result. Afterwards nothing on the page has the focus.
    if (await page.evaluate(() => document.activeElement === document.body)) return stops;
    stops.push(await focused(page));
  }
  throw new Error(`Tab leads to ${stops.join(', ')}, and on`);
}

test('people can sign in by keyboard; while a message is open, keys press nothing beneath it', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/account' });
  await tabTo(page, button(page, 'Login'));
  await press(page, 'Enter');
  await tabTo(page, button(page, 'Login with email or phone'));
  await press(page, 'Enter');
  await tabTo(page, field(page, 'Phone number or email'));
  await page.keyboard.type('ani@kelvo.example');
  await press(page, 'Tab');
  await page.keyboard.type('not hers');
  await press(page, 'Enter');
  await expect(message(page)).toBeVisible();
  // If Enter reached the form beneath the message, a second login request would be counted on the
  // next line.
  await press(page, 'Enter', 'Tab', 'Tab', 'Tab');
  expect(market.requests('User/login')).toHaveLength(1);
  await tabTo(page, message(page).getByRole('button', { name: 'Close' }));
  await press(page, 'Enter');
  // Closing the message returns the focus to the field.
  await expect(page.getByLabel('Password', { exact: true }).and(page.locator('input')).last()).toBeFocused();
  // Selects the wrong password, so that typing replaces it instead of adding to it.
  await press(page, 'Control+A');
  await page.keyboard.type('ani-local');
  await press(page, 'Enter');
  await expect(button(page, /^Ani Sargsyan/)).toBeVisible();
});

test('an ad can be posted by keyboard, and Tab goes from field to field', async ({ page, market }) => {
  await openApp(page, { path: '/add-item', signedInAs: 'private' });
  const choose = async (name: string) => {
    await tabTo(page, button(page, name));
    await press(page, 'Enter');
  };
  await choose('Pets');
  await choose('Location');
  await choose('Shirak');
  await choose('Gyumri');
  await tabTo(page, field(page, 'Title'));
  await page.keyboard.type('Grey parrot');
  // A single Tab has to lead from the title straight to the description. Otherwise the text below
  // ends up elsewhere and is missing from the request.
  await press(page, 'Tab');
  await page.keyboard.type('He sings');
  await choose('Next');
  await choose('Post');
  await expect(words(page, 'Your ad has been posted')).toBeVisible();
  const sent =
    market
      .requests('User/itemAddSubmit')
      .at(-1)
      ?.parts.map(({ name, value }) => [name, value]) ?? [];
  // Turns the parts of the form into an object, so that the order of the fields doesn't matter. If
  // nothing was sent, the object is empty and the comparison fails.
  expect(Object.fromEntries(sent)).toMatchObject({ title: 'Grey parrot', description: 'He sings' });
});

test('at the first start, Tab only reaches the languages and the button below them', async ({ page }) => {
  await openApp(page, { firstRunDone: false });
  // Waits until the language is completely in view, so that Tab isn't pressed while the screen is
  // still coming in.
  await expect(page.getByRole('radio', { name: 'English' })).toBeInViewport({ ratio: 1 });
  const stops = await getRound(page);
  // Compares the whole list, so one more stop fails the test just as a missing or misplaced one
  // does.
  expect(stops).toEqual([/Հայերեն/, /Русский/, /English/, /Հաստատել/].map((name) => expect.stringMatching(name)));
});

/**
 * Matches a heading only while it has the focus. Without a title, any focused heading will do.
 */
const focusedTitle = (page: Page, title?: string) => page.locator('h1:focus', { hasText: title });

test('screens and sheets focus their title, and give the focus back to what was pressed', async ({ page }) => {
  await openApp(page, { path: '/account', signedInAs: 'private' });
  const [settings, theme] = [button(page, 'Settings'), button(page, /^Color mode/)];
  await tabTo(page, settings);
  await press(page, 'Enter');
  await expect(focusedTitle(page, 'Settings')).toBeVisible();
  await tabTo(page, theme);
  await press(page, 'Enter');
  await expect(focusedTitle(page, 'Color mode')).toBeVisible();
  await back(page);
  await expect(theme).toBeFocused();
  await back(page);
  await expect(settings).toBeFocused();
  await press(page, 'Tab');
  // Remembers what follows "Settings" when the focus has properly returned, to compare with the
  // hurried case below.
  const next = await focused(page);

  // Tab continues from "Settings", even if people press it before the focus is back there.
  await settings.focus();
  await press(page, 'Enter');
  await expect(focusedTitle(page, 'Settings')).toBeVisible();
  await back(page);
  await expect(focusedTitle(page)).toHaveCount(0);
  // Waits only until some element has the focus, not until it is "Settings", because that is the
  // moment at which impatient people press Tab.
  await expect(page.locator(':focus')).toBeAttached();
  await press(page, 'Tab');
  expect(await focused(page)).toBe(next);
});

test('a tab that opens focuses its title, also when signed out', async ({ page }) => {
  await openApp(page);
  for (const name of ['Messages', 'Profile', 'Homepage']) {
    await tabTo(page, page.getByRole('tab', { name }));
    await press(page, 'Enter');
    await expect(focusedTitle(page, name)).toBeVisible();
  }
  await press(page, 'Tab');
  // Tab continues from the title that has just been focused, and so enters the content of the tab.
  await expect(button(page, 'Categories')).toBeFocused();
});

test('back from a search shows the home feed, and doesn’t focus the search field', async ({ page }) => {
  await openApp(page);
  await field(page, 'Search').click();
  await page.keyboard.type('tavra');
  await press(page, 'Enter');
  await expect(button(page, 'Filters')).toBeVisible();
  // Moves the focus away from the search field and scrolls, so that the search is left in a state
  // of its own before going back.
  await press(page, 'Tab', 'PageDown');
  await page.goBack();
  await expect(focusedTitle(page, 'Homepage')).toBeVisible();
  await expect(button(page, 'Categories')).toBeVisible();
});

test('a sheet without a title focuses its first button', async ({ page }) => {
  await openOwnAds(page);
  const options = button(page, 'Options').first();
  await tabTo(page, options);
  await press(page, 'Enter');
  await expect(button(page, 'Edit')).toBeFocused();
  await back(page);
  await expect(options).toBeFocused();
});

test('a title that loads late, and a message after the spinner, still get the focus', async ({ page, market }) => {
  await openApp(page, { path: '/kit#Overlays' });
  const opener = button(page, 'Message in place of the spinner');
  await tabTo(page, opener);
  await press(page, 'Enter');
  await expect(message(page)).toBeFocused();
  await back(page);
  // The spinner came between the button and the message, but the focus still returns to the
  // button.
  await expect(opener).toBeFocused();

  const reply = createGate();
  market.plan({ method: 'Item/getInfo', until: reply.opened });
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1005');
  // Makes sure that the new screen is there while its answer is held back. Only then does the
  // title really arrive late.
  await expect(opener).toHaveCount(0);
  reply.open();
  await expect(focusedTitle(page)).toBeVisible();
});

test.describe('on a touch screen', () => {
  // Overrides the wide screen set at the top for the tests in this group.
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('the focus moves the same way, without a focus ring or a keyboard', async ({ page }) => {
    await openApp(page, { path: '/account' });
    for (const name of ['Login', 'Login with email or phone']) await button(page, name).tap();
    await field(page, 'Phone number or email').fill('ani@kelvo.example');
    await page.getByLabel('Password', { exact: true }).last().fill('not hers');
    await button(page, 'Login').tap();
    await expect(message(page)).toBeFocused();
    // `:focus-visible` matches where the browser would show a focus ring, so no match means that
    // the message has the focus without one.
    await expect(page.locator(':focus-visible')).toHaveCount(0);
    await message(page).getByRole('button', { name: 'Close' }).tap();
    // The focus returns to the button that was tapped, not to the password field, where it would
    // bring up the on-screen keyboard.
    await expect(button(page, 'Login')).toBeFocused();
    await expect(page.locator(':focus-visible')).toHaveCount(0);
  });

  test('a sheet opened by a tap gives the focus back without a focus ring, even if people have typed', async ({
    page,
  }) => {
    await openApp(page, { path: '/category/12' });
    await button(page, 'Price').tap();
    await expect(focusedTitle(page, 'Price')).toBeVisible();
    await field(page, 'To').tap();
    await page.keyboard.type('9');
    // A point in the middle of the 390 pixels of width and near the top lies outside the sheet, so
    // the tap closes it.
    await page.touchscreen.tap(195, 60);
    await expect(button(page, 'Price')).toBeFocused();
    await expect(page.locator(':focus-visible')).toHaveCount(0);

    await button(page, 'Price').tap();
    await field(page, 'To').tap();
    await page.keyboard.type('9');
    // Tab goes back and forth to the same field, then Enter saves. These keys make the browser
    // treat the keyboard as in use, yet the button that was tapped must get no ring.
    await press(page, 'Shift+Tab', 'Tab', 'Enter');
    await expect(button(page, /9/).and(page.locator(':focus'))).toBeVisible();
    await expect(page.locator(':focus-visible')).toHaveCount(0);
  });
});

test('with one sheet over another, each gives the focus back to the button that opened it', async ({ page }) => {
  await openApp(page, { path: '/kit#Sheets' });
  const [opener, country] = [button(page, 'Tall sheet'), button(page, 'Հայաստան, +374')];
  await tabTo(page, opener);
  await press(page, 'Enter');
  await tabTo(page, country);
  await press(page, 'Enter');
  // Waits until the second sheet has come up completely; the round on the next line would
  // otherwise start too early.
  await expect(button(page, /^🇺🇸/)).toBeInViewport({ ratio: 1 });
  // Just three stops: neither the sheet beneath nor the page can be reached.
  expect(await getRound(page)).toHaveLength(3);
  // The round has left the focus on the body, so it is the closing of the sheet that brings it to
  // the button.
  await back(page);
  await expect(country).toBeFocused();
  // "Plain sheet" is on the page beneath, which has to stay out of reach as long as the first
  // sheet is open.
  expect(await getRound(page)).not.toContain('Plain sheet');
  await back(page);
  await expect(opener).toBeFocused();
});

test('Space presses a tab, and Tab skips other lists and the pages beneath', async ({ page }) => {
  const tabs = ['Homepage', 'Favorites', 'Post an Ad', 'Messages, 2 unread', 'Profile'];
  await openOwnAds(page);
  // Opens two other lists in turn, so that lists visited before could still offer their ads to
  // Tab.
  for (const list of [/^Inactive/, /^Rejected/]) {
    await tabTo(page, button(page, list));
    await press(page, 'Enter');
    await expect(button(page, 'Options').first()).toBeVisible();
  }
  // Waits until the list of the other tab is hidden.
  await expect(words(page, 'Pixa 9 Max')).toHaveCount(0);
  // The round starts after "Rejected", which was pressed last. It lists the one ad there with its
  // buttons, then the tabs in their order.
  expect(await getRound(page)).toEqual(['Coat for a dog', 'Options', 'Correct the ad', ...tabs]);
  await tabTo(page, page.getByRole('tab', { name: 'Homepage' }));
  await press(page, 'Space');
  await tabTo(page, button(page, 'Categories'));
});

test('Tab skips the search button that a business’s header shows only once it has shrunk', async ({ page }) => {
  await openBusiness(page);
  await tabTo(page, button(page, 'Verified company').first());
  await press(page, 'Tab');
  // The button is next in line after the badge, so a single Tab would find it if it weren't
  // skipped.
  expect(await focused(page)).not.toBe('Search');
});

test('after a digit of a phone number is corrected, the cursor stays behind it', async ({ page }) => {
  await openApp(page, { path: '/kit#Inputs' });
  const phone = field(page, 'Phone');
  await phone.pressSequentially('92107919');
  await expect(phone).toHaveValue('92 107919');
  // Four steps left from the end lead to 92 10|7919. Two Backspaces remove 0 and 1, and 3 and 5
  // take their place: 92 35|7919. If formatting moved the cursor to the end, the digits would land
  // there.
  await press(page, 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', 'Backspace', '3', '5');
  await expect(phone).toHaveValue('92 357919');
  // The first Delete only skips the space.
  await press(page, 'Home', 'ArrowRight', 'ArrowRight', 'Delete', 'Delete', '4');
  await expect(phone).toHaveValue('92 457919');
});

test('text typed into the middle of a field stays there, also in a sheet', async ({ page }) => {
  await openApp(page, { path: '/category/12' });
  await button(page, 'Price').click();
  await field(page, 'From').pressSequentially('1234');
  // From 12|34, the digits give 129834. If the cursor jumped to the end after the 9, the result
  // would be 129348.
  await press(page, 'ArrowLeft', 'ArrowLeft', '9', '8');
  await expect(field(page, 'From')).toHaveValue('129834');
});

test('Tab goes from the search field to the suggestions, and then to the home feed', async ({ page }) => {
  const history = ['Lamp', 'Sofa'].map((q) => ({ q, c: '-1' }));
  await openApp(page, { stored: { search: { searchHistory: history } } });
  const search = field(page, 'Search');
  await tabTo(page, search);
  // The first of these buttons belongs to "Lamp", the first entry of the stored history.
  await tabTo(page, button(page, 'Delete').first());
  await press(page, 'Enter');
  // The button that was pressed disappears with its entry, so the focus needs another place, and
  // the search field gets it.
  await expect(search).toBeFocused();
  await expect(button(page, 'Lamp')).toHaveCount(0);
  await press(page, 'Tab');
  await expect(button(page, 'Sofa')).toBeFocused();
  // The first Tab goes to the button that deletes "Sofa", the second leaves the suggestions, which
  // closes them.
  await press(page, 'Tab', 'Tab');
  await expect(button(page, 'Sofa')).toHaveCount(0);
  await expect(button(page, 'How to sell faster')).toBeFocused();

  await search.focus();
  await page.keyboard.type('tavr');
  const suggestion = button(page, 'Tavra City');
  await tabTo(page, suggestion);
  // Escape closes the suggestions even though the focus is on one of them and no longer in the
  // field.
  await press(page, 'Escape');
  await expect(suggestion).toHaveCount(0);
  await search.focus();
  await page.keyboard.type('tavr');
  await tabTo(page, suggestion);
  await press(page, 'Enter');
  await expect(button(page, 'Filters')).toBeVisible();
  // The chosen suggestion takes the place of the letters that were typed.
  await expect(search).toHaveValue('Tavra City');
});

test('Enter in the last field of a range saves it, unless the end is below the start', async ({ page }) => {
  await openApp(page, { path: '/category/12' });
  await button(page, 'Price').click();
  await field(page, 'From').fill('700');
  await field(page, 'To').fill('500');
  await press(page, 'Enter');
  // With 700 to 500, Enter must do nothing. The button is still there, so the sheet has stayed
  // open, and it is disabled for the same reason.
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, '$').click();
  await field(page, 'To').fill('900');
  await press(page, 'Enter');
  // The range is valid now, so the same key saves it, and the button that opened the sheet shows
  // both ends.
  await expect(button(page, /700 – 900/)).toBeVisible();
});
