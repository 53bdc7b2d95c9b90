/*
 * Checks the saved ads, sellers and searches and the viewing history in the running app, against a
 * simulated marketplace that the tests can both read and change. A test usually opens the list,
 * acts as people would, and then compares the visible rows with the requests that the marketplace
 * recorded. Planned delays, refusals and lost replies are set before the action that triggers the
 * request. Many checks count requests, so an extra reload fails a test even when the screen looks
 * right.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { back, button, message, settled, words } from './seen';
import { comeBack } from './ways';

/** A row of the list. In the home feed beneath, the names of the same ads begin with the price. */
const row = (page: Page, title: string) =>
  page
    // Accessible names have no non-breaking spaces.
    .getByRole('button', { name: new RegExp(`^${title.replaceAll('\u00a0', ' ')}`) })
    .filter({ visible: true, hasNotText: /^Cars$/ });

/**
 * Counts first, because `boundingBox` would wait for a missing row until it times out. Callers
 * thus learn at once that a row is absent.
 */
const placeOf = async (page: Page, title: string) =>
  (await row(page, title).count()) ? row(page, title).boundingBox() : undefined;

/** Swipes a row to the left until its button shows. */
async function swipeOpen(page: Page, title: string) {
  // The whole gesture is repeated until it works, as a swipe can come to nothing while the list is
  // still moving or loading.
  await expect(async () => {
    // A missing row gives 0 for both, so that attempt swipes at the top of the page, fails the
    // check below and is tried again with a fresh position.
    const { x = 0, y = 0 } = (await placeOf(page, title)) ?? {};
    await page.mouse.move(x + 200, y + 50);
    await page.mouse.down();
    // Drags 90 pixels to the left in ten small moves, so that the page sees a continuous drag and
    // not a single jump.
    await page.mouse.move(x + 110, y + 50, { steps: 10 });
    await page.waitForTimeout(200);
    await page.mouse.up();
    // A closed row has x = 0. An open one has slid past the left edge, so its x is negative.
    await expect.poll(async () => (await placeOf(page, title))?.x, { timeout: 1000 }).toBeLessThan(-50);
  }).toPass();
}

/**
 * Gives the filters of each recorded request, oldest first. Parameters that weren't sent are left
 * out, so `{}` stands for a request without filters.
 */
const asked = (market: Marketplace, method: string) =>
  market
    .requests(`User/${method}`)
    .map(({ query: { category, order, user_type, id } }) =>
      Object.fromEntries(Object.entries({ category, order, user_type, id }).filter(([, value]) => value !== undefined)),
    );

/** Opens the saved items of the professional, who has some of each kind. */
const openSaved = (page: Page, more: Parameters<typeof openApp>[1] = {}) =>
  openApp(page, {
    path: '/saved-items',
    signedInAs: 'professional',
    stored: { user: { tutorial: { listSwipe: 1 } } },
    ...more,
  });

/**
 * `label` is what the button shows now, and afterwards it shows `option`. The next call for the
 * same filter must therefore pass the option chosen here. The exact match keeps an option from
 * also matching longer names that contain it.
 */
async function choose(page: Page, label: string, option: string) {
  await button(page, label).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await expect(button(page, option)).toBeVisible();
}

/**
 * `row` puts these titles into a regular expression unescaped and matches them as beginnings. A
 * title with brackets or a plus sign would need escaping.
 */
const car = 'Belmar Luna, 2025';
const home = '6-room apartment';

/** Writes a note for `home`, and returns the text that the editor opened with. */
async function writeNote(page: Page, text: string) {
  const note = page.getByPlaceholder('Type your note here');
  await swipeOpen(page, home);
  // Each row has such a button, and the third one belongs to `home`. If the order of the saved ads
  // changes, this index has to follow.
  await button(page, 'Add a Note').nth(2).click();
  await expect(note).toBeInViewport();
  // Read before `fill`, which replaces the whole text.
  const before = await note.inputValue();
  await note.fill(text);
  await button(page, 'Save').click();
  return before;
}

test('after an ad the list is as people left it; after another tab it is loaded again', async ({ page, market }) => {
  await openSaved(page);
  await expect(row(page, home)).toBeVisible();
  await choose(page, 'Recently saved', 'Most expensive');
  await choose(page, 'All categories', 'Vehicles');
  await expect(row(page, home)).toHaveCount(0);
  // Takes the category from the request itself, so no id is written down here. The comparison
  // below covers the number of requests and the sort order, which has to survive the change of
  // category.
  const vehicles = asked(market, 'getFavoriteAds').at(-1)?.category;
  expect(asked(market, 'getFavoriteAds')).toEqual([
    {},
    { category: '0', order: '2' },
    { category: vehicles, order: '2' },
  ]);

  // If loading fails, the old rows stay, and the filters keep the labels that belong to them.
  market.plan({ method: 'User/getFavoriteAds', times: 1, status: 500 });
  // This is the fourth request, the one planned to fail. The button must still say "Vehicles"
  // after it, since the rows shown are still those of that category.
  await button(page, 'Vehicles').click();
  await page.getByRole('radio', { name: 'Real estate' }).click();
  await expect(message(page)).toContainText('error communicating');
  await back(page);
  await expect(button(page, 'Vehicles')).toBeVisible();

  await row(page, car).click();
  await expect(button(page, 'Message')).toBeInViewport();
  await button(page, 'Remove from Favorites').first().click();
  await expect(words(page, 'Removed from Favorites')).toBeVisible();
  // Returning from the ad doesn't reload: the removed car keeps its row, now with an empty heart,
  // and the count stays at four, including the failed request.
  await back(page);
  await expect(row(page, car)).toBeVisible();
  await expect(button(page, 'Add to Favorites')).toHaveCount(1);
  await expect(button(page, 'Most expensive')).toBeVisible();
  expect(asked(market, 'getFavoriteAds')).toHaveLength(4);

  // Leaving the tab and returning sends the fifth request, at index 4. It has no filters, and the
  // removed car is missing from its reply.
  await button(page, 'Users').click();
  await button(page, 'Ads').click();
  await expect(row(page, home)).toBeVisible();
  await expect(row(page, car)).toHaveCount(0);
  await expect(button(page, 'Recently saved')).toBeVisible();
  expect(asked(market, 'getFavoriteAds')[4]).toEqual({});
});

test('an ad saved meanwhile is on top without a request, and removed ads stay until the list reloads', async ({
  page,
  market,
}) => {
  // Any ad of this category without a status will do, as long as the account hasn't saved it yet.
  const other = [...market.state().ads.values()].find(({ categoryId, status }) => categoryId === 31 && !status);
  // The list is requested before `getAppInit` has answered, and its reply comes after that.
  market.plan({ method: 'App/init', delay: 700 });
  market.plan({ method: 'User/getFavoriteAds', times: 1, delay: 1500 });
  // Starts waiting before the app opens, so that the reply can't pass unnoticed.
  const isAnswered = answerTo(page, 'User/getFavoriteAds');
  await openSaved(page);
  await isAnswered;
  await row(page, car).click();
  await expect(button(page, 'Message')).toBeInViewport();
  await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${other?.id}`);
  await button(page, 'Add to Favorites').first().click();
  await expect(button(page, 'Remove from Favorites').first()).toBeVisible();
  // The linked ad was opened on top of the car's page, so it takes two steps back to reach the
  // list.
  await back(page);
  await back(page);
  const title = String(other?.title[0]);
  await expect(row(page, title)).toBeVisible();
  // A smaller y is higher on the screen. If the car had no row, the fallback of 0 would make the
  // check fail instead of passing by accident.
  expect((await placeOf(page, title))?.y).toBeLessThan((await placeOf(page, car))?.y ?? 0);

  // All ads were removed on another phone.
  const starts = () => market.requests('App/init').length;
  // Counted before the app comes back, so that the poll below can tell the new start from earlier
  // ones.
  const before = starts();
  Object.assign(market.state().accounts.get(2)?.saved ?? {}, { ads: [] });
  await comeBack(page);
  await expect.poll(starts).toBe(before + 1);
  // The new start turns every heart off, yet the rows stay, because the list itself has still been
  // requested only once.
  await expect(button(page, 'Remove from Favorites')).toHaveCount(0);
  await expect(row(page, car)).toBeVisible();
  expect(asked(market, 'getFavoriteAds')).toHaveLength(1);
});

test('a filter turns no heart off, and can be changed back where nothing fits it', async ({ page, market }) => {
  // This is the marketplace's own object, so assigning to its `users` changes what the server
  // returns. It has to happen before the list opens.
  const { saved } = market.state().accounts.get(2)!;
  // No businesses, so that the filter for them finds nothing.
  saved.users = saved.users.filter(({ id }) => market.state().accounts.get(Number(id))?.accountType !== 2);
  // Saved entries may hold their ids as strings while the map has numeric keys, hence `Number`.
  const flat = saved.ads.find(({ id }) => market.state().ads.get(Number(id))?.title[0].startsWith(home));
  await openSaved(page);
  await choose(page, 'All categories', 'Vehicles');
  await expect(row(page, home)).toHaveCount(0);
  // The filtered list doesn't contain this ad, but its page must still show it as saved.
  await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${flat?.id}`);
  await expect(button(page, 'Remove from Favorites').first()).toBeInViewport();
  await back(page);

  await button(page, 'Users').click();
  await choose(page, 'All sellers', 'Business');
  await expect(words(page, 'No Results Found')).toBeVisible();
  // The filter has to remain usable above an empty result, or people couldn't get their sellers
  // back.
  await choose(page, 'Business', 'All sellers');
  await expect(words(page, 'No Results Found')).toHaveCount(0);
  await expect(button(page, 'Remove from Favorites').first()).toBeVisible();
});

test('clearing empties the list only once the server has done it', async ({ page, market }) => {
  // Opens the confirmation and accepts it. The tests below plan the server's reaction before they
  // call this.
  const clear = async () => {
    await button(page, 'Clear all').click();
    await button(page, 'Delete all').click();
  };
  await openSaved(page);
  await choose(page, 'All categories', 'Vehicles');
  await button(page, 'Clear all').click();
  // The number includes ads of other categories.
  await expect(words(page, 'Favorite Ads (4)')).toBeInViewport();
  // Going back closes the confirmation without clearing anything.
  await back(page);
  await expect(words(page, 'Favorite Ads (4)')).toHaveCount(0);
  // Three outcomes follow: the server refuses, the request never arrives, and the request is
  // carried out but its reply is lost. After the first two the rows must remain.
  market.plan({ method: 'User/clearSavedAds', times: 1, answer: { success: 0, message: 'Not today' } });
  await clear();
  await expect(message(page)).toContainText('Not today');
  await back(page);
  market.plan({ method: 'User/clearSavedAds', times: 1, drop: true });
  await clear();
  await expect(message(page)).toContainText('error communicating');
  await back(page);
  await expect(row(page, car)).toBeVisible();

  // The answer is lost, but the reloaded list is empty.
  market.plan({ method: 'User/clearSavedAds', times: 1, lose: true });
  await clear();
  await expect(words(page, "You Don't Have Favorite Ads")).toBeVisible();
  await button(page, 'Clear all').click();
  // With nothing left to delete, the confirmation still opens but can't be accepted.
  await expect(button(page, 'Delete all')).toBeDisabled();
});

test('changes made while the list loads aren’t undone by its reply', async ({ page, market }) => {
  const hearts = button(page, 'Remove from Favorites');
  // A function, so that each poll counts afresh.
  const requests = () => market.requests('User/getFavoriteAds').length;
  /** Does something while the list loads, then waits for that reply and for the repeated request. */
  const during = async (act: () => Promise<unknown>) => {
    // Changing the tab and coming back is what makes the list load again.
    await button(page, 'Users').click();
    const before = requests();
    // Holds the reply until the gate opens, so `act` is sure to run during loading, however slow
    // the machine is.
    const reply = createGate();
    market.plan({ method: 'User/getFavoriteAds', times: 1, until: reply.opened });
    await button(page, 'Ads').click();
    // The earlier rows are shown while loading. At x = 0 the change of tab has finished and the
    // row can be swiped.
    await expect.poll(async () => (await placeOf(page, home))?.x).toBe(0);
    await act();
    // Still one request: the repeated one is only sent after the held reply has come.
    expect(requests()).toBe(before + 1);
    reply.open();
    await expect.poll(requests).toBe(before + 2);
    // Gives the second reply time to reach the screen. Without the pause, the checks after this
    // could pass before a wrong reply had undone the change.
    await page.waitForTimeout(300);
  };
  await openSaved(page);
  await expect(hearts).toHaveCount(4);

  await during(() => writeNote(page, 'Third floor'));
  await expect(row(page, home)).toContainText('Third floor');
  // The editor opens with the first note, which shows that the reply didn't bring back the older
  // text there either.
  expect(await writeNote(page, 'Fourth floor')).toBe('Third floor');

  await during(async () => {
    await hearts.first().click();
    await expect(hearts).toHaveCount(3);
  });
  // Checked again after both replies, since the count inside `during` was taken before them.
  await expect(hearts).toHaveCount(3);

  await during(async () => {
    await button(page, 'Clear all').click();
    await button(page, 'Delete all').click();
    await expect(words(page, "You Don't Have Favorite Ads")).toBeVisible();
  });
  await expect(words(page, "You Don't Have Favorite Ads")).toBeVisible();
});

test('a push message about sellers opens their list, and "Clear all" clears only that', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'professional' });
  await expect(page.getByRole('tablist')).toBeVisible();
  await sendToApp(page, 'kelvo:push-tap', { data: { type: 'saved_users' } });
  await expect(words(page, 'Anna Vardanyan')).toBeVisible();
  await button(page, 'Clear all').click();
  await expect(words(page, 'Favorite Users (3)')).toBeVisible();
  await button(page, 'Delete all').click();
  await expect(words(page, "You Don't Have Favorite Users")).toBeVisible();
  // `{ length: 4 }` compares only the number of ads, which shows that clearing the sellers left
  // them alone.
  expect(market.state().accounts.get(2)?.saved).toMatchObject({ users: [], ads: { length: 4 } });
});

test('a saved seller whose account is gone can be removed', async ({ page, market }) => {
  const { accounts } = market.state();
  // Set before the app opens, so that the list is loaded with the seller already gone.
  accounts.get(4)!.isDeleted = true;
  const isSaved = () => accounts.get(2)!.saved.users.some(({ id }) => id === '4');
  await openSaved(page);
  await button(page, 'Users').click();
  await expect(button(page, 'Remove from Favorites')).toHaveCount(3);
  // The seller without an account is the last of the three rows.
  await button(page, 'Remove from Favorites').last().click();
  await expect(button(page, 'Remove from Favorites')).toHaveCount(2);
  // The row disappears before the server is sure to have handled the removal, so its state is
  // polled.
  await expect.poll(isSaved).toBe(false);
});

test('a saved search opens with the newest ads first, and then has no new ones', async ({ page, market }) => {
  await openSaved(page);
  await button(page, 'Searches').click();
  // `\s` also matches a non-breaking space.
  await expect(words(page, /^4\s\+ new/)).toBeVisible();
  await row(page, 'Cars 4').click();
  // Looks up the latest search at each poll, because the request may not have been sent yet.
  const search = () => market.requests('Category/getSectionItems').at(-1)?.query;
  await expect.poll(search).toMatchObject({ srt: '3', c: '12' });
  expect(asked(market, 'resetSavedSearch')).toHaveLength(1);
  await expect(button(page, 'Remove from Favorites').first()).toBeVisible();
  await back(page);
  await expect(row(page, 'Real estate')).toBeVisible();
  // Opening the search resets its number of new ads. The list shows this without being requested
  // again, as the next check proves.
  await expect(words(page, /\+ new/)).toHaveCount(0);
  expect(asked(market, 'getFavoriteSearches')).toHaveLength(1);

  // A change of language also updates the list beneath the results.
  await row(page, 'Real estate').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Settings').click();
  await button(page, /^Language/).click();
  await page.getByRole('radio', { name: 'Русский' }).click();
  await page.getByRole('tab', { name: 'Избранное' }).click();
  await back(page);
  await expect(button(page, 'Все категории')).toBeVisible();
});

const noteField = (page: Page) => page.getByPlaceholder('Type your note here');

/** A press right after a sheet has closed counts as a second tap, so it is repeated. */
const openNote = (page: Page) =>
  expect(async () => {
    // Pressing Enter reaches the button beneath a closed row without a swipe. As in `writeNote`,
    // the third button belongs to `home`.
    await button(page, 'Add a Note').nth(2).press('Enter');
    // The short limit leaves room for another press if this one was ignored.
    await expect(noteField(page)).toBeInViewport({ timeout: 1500 });
  }).toPass();

test('a tap beside a note closes the sheet, but only the keyboard while the text is unsaved', async ({ page }) => {
  const note = noteField(page);
  const tapBeside = async () => {
    // Waits until the sheet has come to rest.
    await note.click();
    await page.mouse.click(200, 40);
  };
  await openSaved(page);
  await expect(row(page, home)).toBeVisible();
  await openNote(page);
  await note.fill('Third floor');
  // With unsaved text the first tap only takes the focus from the field. The sheet stays, so
  // "Save" can still be clicked.
  await tapBeside();
  await expect(note).not.toBeFocused();
  await button(page, 'Save').click();
  await expect(row(page, home)).toContainText('Third floor');

  await openNote(page);
  await tapBeside();
  await expect(note).not.toBeInViewport();
});

test('half a note is there when its sheet opens again, unless people cancel it', async ({ page }) => {
  const note = noteField(page);
  await openSaved(page);
  await expect(row(page, home)).toBeVisible();
  await openNote(page);
  await note.fill('Third floor');
  // The push message leads away to a conversation while the sheet is open, without saving or
  // cancelling the note.
  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Ani' } });
  await expect(page.getByRole('heading', { name: 'Ani' })).toBeVisible();
  await expect(note).not.toBeInViewport();
  await back(page);
  await page.getByRole('tab', { name: 'Favorites' }).click();
  await openNote(page);
  await expect(note).toHaveValue('Third floor');
  // Cancelling discards the draft, so the next opening starts empty.
  await button(page, 'Cancel').click();
  await expect(note).not.toBeInViewport();
  await openNote(page);
  await expect(note).toHaveValue('');
});

test('a note that was refused is still in the editor when it opens again', async ({ page, market }) => {
  await openSaved(page);
  await expect(row(page, home)).toBeVisible();
  market.plan({ method: 'User/setSavedAdNote', times: 1, answer: { ok: 0, error_msg: 'Too long' } });
  // The empty result shows that the ad had no note before. The refusal arrives only after "Save",
  // once `writeNote` has read the field.
  expect(await writeNote(page, 'Third floor, no lift')).toBe('');
  await expect(message(page)).toContainText('Too long');
  await back(page);
  await expect(row(page, home)).not.toContainText('Third floor');
  // A press right after a message has closed counts as a second tap on it.
  await page.waitForTimeout(300);

  // The editor starts with the refused text, although the row never showed it.
  expect(await writeNote(page, 'Third floor')).toBe('Third floor, no lift');
  await expect(row(page, home)).toContainText('Third floor');
  // The button beneath the row has the focus again, but the row stays closed.
  await expect(button(page, 'Add a Note').nth(2)).toBeFocused();
  await settled(page);
  await expect.poll(async () => (await placeOf(page, home))?.x).toBe(0);
  // Loads the list anew, so that the note now has to come from the server.
  await button(page, 'Users').click();
  await button(page, 'Ads').click();
  await expect(row(page, home)).toContainText('Third floor');
});

test('the history shows each viewed ad once, the latest first, and can be filtered by category', async ({
  page,
  market,
}) => {
  // The ads are viewed in this order, so the history must show them in reverse: 131, 211, 12.
  const viewed = [12, 211, 131].map((category) => {
    const ad = [...market.state().ads.values()].find(({ categoryId, status }) => categoryId === category && !status);
    return { id: ad?.id, title: String(ad?.title[0]) };
  });
  const [someCar, flat, part] = viewed.map(({ title }) => title);
  await openSaved(page);
  await button(page, 'History').click();
  for (const { id, title } of viewed) {
    await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${id}`);
    await expect(button(page, 'Message')).toBeInViewport();
    await back(page);
    await expect(row(page, title)).toBeVisible();
  }
  const shown = async () => {
    // Rows that are filtered out have no box and are dropped. The others are sorted from top to
    // bottom, which gives the titles as people see them.
    const places = await Promise.all(viewed.map(async ({ title }) => ({ title, box: await placeOf(page, title) })));
    return places
      .filter(({ box }) => box)
      .sort((a, b) => (a.box?.y ?? 0) - (b.box?.y ?? 0))
      .map(({ title }) => title);
  };
  expect(await shown()).toEqual([part, flat, someCar]);

  // The link has the id as a string, the list as a number.
  await row(page, someCar).click();
  await expect(button(page, 'Message')).toBeInViewport();
  await back(page);
  await expect.poll(shown).toEqual([someCar, part, flat]);
  await choose(page, 'All', 'Vehicles');
  // Vehicles include the part as well as the car, so only the flat disappears.
  await expect.poll(shown).toEqual([someCar, part]);

  await button(page, 'Clear all').click();
  // The number counts the whole history, although the filter shows just two rows.
  await expect(words(page, 'History (3)')).toBeVisible();
  await button(page, 'Delete all').click();
  await expect(words(page, 'Ads that you view')).toBeVisible();
  // Clearing the history sends no request to clear saved ads.
  expect(asked(market, 'clearSavedAds')).toEqual([]);
});
