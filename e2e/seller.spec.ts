/*
 * Drives the page of a seller in a browser against a market server whose answers the tests plan,
 * delay or hold back. A test sets up the server, opens a path with `openApp`, acts through visible
 * elements, and then checks the screen, the queries that `asked` collects, or the offset that
 * `scroll` reads. Plans for one method stack: a later plan answers before an earlier one, and a
 * plan with `times` gives way once it is used up. So a plan has to be made before the step that
 * sends its request. Where a check depends on timing, a gate from `createGate` holds the answer
 * until the test opens it.
 */
import type { Page } from '@playwright/test';
import type { Query } from '../marketplace/common/call';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { button, words } from './seen';
import { openBusiness } from './ways';

/**
 * A business's page has this field on screen only while its search is open, so a count of 0 also
 * serves as the check that the search has closed.
 */
const searchField = (page: Page) => page.getByRole('textbox', { name: 'Search' }).filter({ visible: true });

/**
 * `asked` drops these names so that whole queries can be compared with `toEqual`. A parameter that
 * is sent with every request and is missing here would break those comparisons.
 */
const signature = new Set(['_h', '_t', '_u', '_v', '_webp', 'lc', 'userToken']);

/** The requests of a seller's page, without the parameters that all requests have. */
const asked = (market: Marketplace): Query[] =>
  market
    .requests()
    .filter(({ method }) => method.startsWith('User/getInfo'))
    .map(({ method, query }) => ({
      method,
      ...Object.fromEntries(Object.entries(query).filter(([name]) => !signature.has(name))),
    }));

/**
 * Makes one ad for each character of `ids`: 'ab' gives the ids a and b with the titles "Ad a" and
 * "Ad b". `more` is spread last, so it can add fields such as `isLastPage`, or replace the list.
 */
const ads = (ids: string, more = {}) => ({
  list: [...ids].map((id) => ({ id, title: `Ad ${id}`, price: '1 ֏' })),
  ...more,
});

/** Scrolls the list in front in one step, if `to` is given, and returns its offset. */
const scroll = (page: Page, to?: number) =>
  page.evaluate((top) => {
    // Starts from whatever is drawn at this point of the window, so a sheet or screen in front
    // wins over those beneath. From there it climbs to the nearest ancestor that scrolls
    // vertically.
    let list = document.elementFromPoint(195, 700);
    while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
    // Compared with undefined because 0 is a valid target, the top of the list. The browser limits
    // a value that is too large, so 100_000 means the end.
    if (list && top !== undefined) list.scrollTop = top;
    // NaN fails comparisons such as `toBeGreaterThan`, so a poll keeps trying until there is a
    // list.
    return list?.scrollTop ?? NaN;
  }, to);

// One load sends two requests: one with `reset_saved_info` and one for the first page of ads. The
// server's record spans both openings, which is why four queries are expected at the end.
test('a seller’s page is loaded once, and marks what was new about the seller as seen', async ({ page, market }) => {
  await openApp(page, { path: '/user/77' });
  // Waits for both requests of the first seller, since opening the next path could otherwise cut
  // them off or mix up the order checked below.
  await expect.poll(() => asked(market)).toHaveLength(2);
  await openApp(page, { path: '/u/ararat-auto?srt=2' });
  await expect(words(page, 'Ararat Auto')).toBeVisible();
  await expect(words(page, 'Most expensive')).toBeVisible();
  // A numeric path asks `User/getInfo` for the ads, a path with a name asks `User/getInfoByCname`.
  // `srt=2` from the link is in the first request for ads, so the page doesn't load in the default
  // order first.
  expect(asked(market)).toEqual([
    { method: 'User/getInfo', reset_saved_info: '1', id: '77' },
    { method: 'User/getInfo', id: '77', cname: '77', pg: '1', q: '', srt: '0' },
    { method: 'User/getInfo', reset_saved_info: '1', id: 'ararat-auto' },
    { method: 'User/getInfoByCname', id: 'ararat-auto', cname: 'ararat-auto', pg: '1', q: '', srt: '2' },
  ]);
});

test('a seller that couldn’t be loaded has a retry', async ({ page, market }) => {
  market.plan({ method: 'User/getInfo', answer: { errorMessage: 'Not now' } });
  await openApp(page, { path: '/user/7' });
  await expect(words(page, 'Try again')).toBeVisible();
  // The failing plan has no `times` and would go on answering. This later plan comes before it and
  // merges nothing, which lets the usual answer through.
  market.plan({ method: 'User/getInfo', merge: {} });
  await words(page, 'Try again').click();
  await expect(words(page, 'Belmar Mare, 2020')).toBeVisible();
});

test('for a seller who is gone, the server’s message shows', async ({ page }) => {
  await openApp(page, { path: '/user/987654' });
  await expect(words(page, 'There is no such user')).toBeVisible();
});

test('search, order and filters apply together, and a reset leaves only the searched text', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/user/7' });
  // A function, so that `expect.poll` reads the newest request at every attempt.
  const last = () => asked(market).at(-1);
  await expect(words(page, 'Belmar Mare, 2020')).toBeVisible();

  // The ad that is on screen also matches "belmar". Without a held answer it could be back before
  // the test sees that the old list has gone.
  const reply = createGate();
  market.plan({ method: 'User/getInfo', times: 1, until: reply.opened });
  await searchField(page).fill('belmar');
  await searchField(page).press('Enter');
  await expect(words(page, 'Belmar Mare, 2020')).toHaveCount(0);
  await expect(searchField(page)).toHaveValue('belmar');
  reply.open();
  await expect(words(page, 'Belmar Mare, 2020')).toBeVisible();
  expect(last()).toMatchObject({ pg: '1', q: 'belmar' });

  // Enter on an unchanged text sends nothing: "belmar 0" is in the list at the end just once. The
  // delayed answer therefore goes to the request for the new order.
  market.plan({ method: 'User/getInfo', times: 1, delay: 1000 });
  await searchField(page).press('Enter');
  await button(page, 'Newest').click();
  await expect(page.getByRole('radio', { name: 'Newest' })).toBeChecked();
  await page.getByRole('radio', { name: 'Cheapest' }).click();
  await expect(button(page, 'Cheapest')).toBeVisible();
  await expect(words(page, 'Belmar Mare, 2020')).toBeVisible();
  await expect.poll(last).toMatchObject({ pg: '1', q: 'belmar', srt: '1' });

  await button(page, 'Filters').click();
  // The filters start from the order that was picked outside them.
  await expect(page.getByRole('radio', { name: 'Cheapest' }).last()).toBeChecked();
  await page.getByRole('switch', { name: 'With photos' }).click();
  await button(page, 'Apply').click();
  await expect.poll(last).toMatchObject({ c: '-1', photo: '1', q: 'belmar', srt: '1' });
  await button(page, 'Filters').click();
  // The reset drops `photo` and sends the order as 3, whereas the first load sent 0. The searched
  // text stays, which gives "belmar 3" in the list below.
  await button(page, 'Reset filters').click();
  await button(page, 'Apply').click();
  await expect(searchField(page)).toHaveValue('belmar');
  await expect(words(page, 'Belmar Mare, 2020')).toBeVisible();

  await searchField(page).click();
  // Clearing loads the ads again at once, without Enter, and keeps the focus so that typing can go
  // on.
  await button(page, 'Clear').click();
  await expect(words(page, 'Dining chairs')).toBeVisible();
  await expect(searchField(page)).toBeFocused();
  await page.keyboard.type('chairs');
  // Enter isn't pressed here. Going to the filters is enough to send the typed text, hence "chairs
  // 3" as the last request.
  await button(page, 'Filters').click();
  await expect(button(page, 'Apply')).toBeVisible();

  // Missing parameters become empty strings in `join`, and `trim` removes the spaces around them.
  // The request with `reset_saved_info` has none of the three and gives '', the first page gives
  // '0', and "belmar 1 1" is text, order and photos.
  expect(asked(market).map(({ q, srt, photo }) => [q, srt, photo].join(' ').trim())).toEqual([
    '',
    '0',
    'belmar 0',
    'belmar 1',
    'belmar 1 1',
    'belmar 3',
    '3',
    'chairs 3',
  ]);
});

// "Cheapest" is set first so that a change is visible: picking a category puts the order in the
// filters back to "Newest", and the request must carry that order (3), not the earlier one (1).
test('after another category, a seller’s ads have the order that the filters show', async ({ page, market }) => {
  await openBusiness(page);
  await words(page, 'Newest').click();
  await page.getByRole('radio', { name: 'Cheapest' }).click();
  await expect(page.getByRole('radio', { name: 'Cheapest' })).toHaveCount(0);
  await button(page, 'Filters').last().click();
  await words(page, 'All categories').click();
  await button(page, 'Vehicles').click();
  await button(page, 'Cars').click();
  // The list of categories has its own "Apply" in front of the one of the filters. Once "Vehicles"
  // has gone, a single "Apply" is left, and the next click needs no `last()`.
  await button(page, 'Apply').last().click();
  await expect(button(page, 'Vehicles')).toHaveCount(0);
  await expect(page.getByRole('radio', { name: 'Newest' })).toBeChecked();
  await button(page, 'Apply').click();
  await expect.poll(() => asked(market).at(-1)).toMatchObject({ c: '12', srt: '3' });
  await expect(words(page, 'Newest')).toBeVisible();
});

test('a seller’s filters are separate from those of a search beneath', async ({ page }) => {
  await openApp(page, { path: '/category/12' });
  await button(page, 'Filters').click();
  await expect(button(page, 'Apply')).toBeVisible();
  // The link opens the seller while the filters of the search are still open, so both sets of
  // filters exist at the same time.
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/user/7');
  await button(page, 'Filters').dblclick();
  await page.getByRole('radio', { name: 'Cheapest' }).last().click();
  // A click fails if its locator finds several elements, so this also notices a second sheet of
  // filters on screen after the double click above.
  await button(page, 'Apply').click();
  await expect(button(page, 'Cheapest')).toBeVisible();
});

test('a new order scrolls to its first ad; a business’s header stays collapsed', async ({ page, market }) => {
  await openBusiness(page);
  // Each attempt scrolls to the end again, since the list gets longer as more ads load.
  await expect.poll(() => scroll(page, 100_000)).toBeGreaterThan(3000);
  await button(page, 'Filters').click();
  await page.getByRole('radio', { name: 'Cheapest' }).click();
  await button(page, 'Apply').click();
  await expect(words(page, 'Tavra City, 2026')).toBeInViewport();
  // An offset above 300 means that the header is still collapsed. A jump to 0 would show the first
  // ad's list, too, but with the header open.
  expect(await scroll(page)).toBeGreaterThan(300);

  // Filtering collapses the header: below the full one there would be no room for this message.
  await scroll(page, 0);
  // At the top, a business's page shows two "Filters" buttons. Waiting for both makes sure that
  // the header is open again before the filters collapse it.
  await expect(button(page, 'Filters')).toHaveCount(2);
  market.plan({ method: 'User/getInfoByCname', merge: { list: [], isLastPage: 1, message: 'Nothing was found' } });
  await button(page, 'Filters').last().click();
  await page.getByRole('switch', { name: 'With photos' }).click();
  await button(page, 'Apply').click();
  await expect(words(page, 'Nothing was found')).toBeInViewport();
});

test('a page of ads that is empty or fails is loaded again, and the ads before it stay', async ({ page, market }) => {
  // `isLastPage: 0` makes the app ask for another page at the end of the list.
  const first = ads('abcdefghijklmnopqrst', { isLastPage: 0 });
  // In the order of the requests: the one with `reset_saved_info` fails, page 1 has twenty ads,
  // page 2 is empty and then has twenty more, page 3 fails, and the retry gets page 1. An entry
  // without a list stands for status 500.
  const replies = [{}, first, { list: [], isLastPage: 0 }, ads('ABCDEFGHIJKLMNOPQRST', { isLastPage: 0 }), {}, first];
  // Reversed because the plan made last answers first.
  for (const answer of replies.reverse())
    market.plan({ method: 'User/getInfo', times: 1, ...('list' in answer ? { answer } : { status: 500 }) });
  await openApp(page, { path: '/user/77' });
  // A plain string would ignore case and also match parts of a text, so "Ad a" would find "Ad A"
  // of the second page, too.
  await expect(words(page, /^Ad a$/)).toBeVisible();

  // Requests without `pg` turn into empty arrays, which `flatMap` removes.
  const pages = () => asked(market).flatMap(({ pg }) => pg ?? []);
  const scrollToEnd = async () => {
    await scroll(page, 0);
    // After a pause, this counts as a new scroll.
    await page.waitForTimeout(600);
    await scroll(page, 100_000);
  };
  await scrollToEnd();
  await expect.poll(pages).toEqual(['1', '2']);
  // The empty page 2 didn't count as loaded, so another scroll to the end asks for 2 again, not
  // for 3.
  await scrollToEnd();
  await expect.poll(pages).toEqual(['1', '2', '2']);
  await expect(words(page, /^Ad A$/)).toBeAttached();
  await scrollToEnd();
  await words(page, 'Try again').click();
  await expect(words(page, /^Ad a$/)).toBeVisible();
  expect(pages()).toEqual(['1', '2', '2', '3', '1']);
});

test('the contact menu offers a message, each contact and a review', async ({ page, market }) => {
  // Has to run before the app's own scripts. In place of opening a window, the address goes into
  // the title, where the test can read it.
  await page.addInitScript(() => {
    window.open = (address) => {
      document.title = String(address);
      return null;
    };
  });
  const user = { id: 77, name: 'Gor', callList: ['091 23 45 67', 'Viber: 091 23 45 67'], show_msg: 1 };
  market.plan({ method: 'User/getInfo', answer: { ...ads('a'), user } });
  await openApp(page, { path: '/user/77', signedInAs: 'private' });
  await button(page, 'Contact Information').click();
  await expect(button(page, 'Write a Review')).toBeVisible();
  await button(page, 'Call').click();
  await button(page, 'Viber: 091 23 45 67').click();
  // The spaces are gone and +374 replaces the leading 0: 091 23 45 67 becomes +37491234567.
  await expect(page).toHaveTitle('viber://add?number=+37491234567');
});

// With an existing conversation its messages show, otherwise the empty field for a first message.
for (const [path, shown] of [
  // Ani has a conversation with Aram, but none with Lilit.
  ['/user/2', 'Yes, after six'],
  ['/user/7', 'Your Message'],
])
  test(`after signing in, people get to the message, from ${path}`, async ({ page }) => {
    await openApp(page, { path });
    await button(page, 'Contact Information').click();
    await button(page, 'Message').click();
    await button(page, 'Login with email or phone').click();
    await page.getByLabel('Phone number or email', { exact: true }).last().fill('ani@kelvo.example');
    await page.getByRole('textbox', { name: 'Password', exact: true }).last().fill('ani-local');
    await page.keyboard.press('Enter');
    await expect(words(page, shown)).toBeVisible();
    // One step back leads to the seller, so the login must not remain between the message and the
    // seller's page.
    await page.keyboard.press('Escape');
    await expect(searchField(page)).toBeVisible();
  });

test('a link with another order reloads an open seller’s page, one without an order doesn’t', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/u/ararat-auto' });
  await expect(words(page, 'Newest')).toBeVisible();
  const open = (query: string) => sendToApp(page, 'kelvo:link', `https://kelvo.example/u/ararat-auto${query}`);
  await open('?srt=1');
  await expect(words(page, 'Cheapest')).toBeVisible();
  // Nothing to wait for here: if this link caused a reload, its order would turn up as an extra
  // entry between '1' and '2' below.
  await open('');
  await open('?srt=2');
  await expect(words(page, 'Most expensive')).toBeVisible();
  expect(asked(market).flatMap(({ srt }) => srt ?? [])).toEqual(['0', '1', '2']);
});

test('a business’s header is either open or shrunk, and its search field replaces the name', async ({
  page,
  market,
}) => {
  await openBusiness(page);
  const name = page.getByRole('heading', { name: 'Ararat Auto' });
  const top = async () => (await name.boundingBox())?.y;
  const open = await top();

  // A small turn of the wheel must carry the list on until the header is shrunk. From `end`, the
  // offset in that state, it then goes to just under halfway, from where the list must return to 0
  // by itself. With an `end` of 340, that is 150.
  const scrollAway = async () => {
    await page.mouse.wheel(0, 60);
    await expect.poll(() => scroll(page)).toBeGreaterThan(300);
    await expect.poll(top).toBeLessThan(200);
    const end = await scroll(page);
    await page.waitForTimeout(300);
    await scroll(page, end / 2 - 20);
    await expect.poll(() => scroll(page)).toBe(0);
    await expect.poll(top).toBe(open);
  };
  // With the mouse over the banner, where people may start to scroll.
  await page.mouse.move(195, 120);
  await scrollAway();
  // With the mouse over something that can be pressed.
  await words(page, '21 Komitas Avenue').hover();
  await scrollAway();

  // Opening the search also shrinks the header, as the offset shows.
  await button(page, 'Search').last().click();
  await expect.poll(() => scroll(page)).toBeGreaterThan(300);
  await expect(searchField(page)).toBeFocused();
  await page.keyboard.type('norde');
  await page.keyboard.press('Enter');
  await expect(searchField(page)).toHaveCount(0);
  await expect(words(page, 'Kairo Prime, 2025')).toHaveCount(0);
  await expect(words(page, 'Norde N7 Cross, 2005')).toBeVisible();

  await button(page, 'Search').click();
  await expect(searchField(page)).toHaveValue('norde');
  await button(page, 'Clear').click();
  await expect(words(page, 'Kairo Prime, 2025')).toBeVisible();
  // Further pages and the request without `pg` are left out, so one entry remains per new list: at
  // the start, after the search and after "Clear".
  expect(asked(market).flatMap(({ pg, q }) => (pg === '1' ? q : []))).toEqual(['', 'norde', '']);
  await expect(searchField(page)).toBeFocused();
  await page.mouse.move(195, 700);
  // Scrolling closes the search field. The wheel turns anew at every attempt, in case an earlier
  // turn had no effect.
  await expect(async () => {
    await page.mouse.wheel(0, 40);
    await expect(searchField(page)).toHaveCount(0, { timeout: 500 });
  }).toPass();

  await button(page, 'Search').click();
  await words(page, 'Newest').click();
  await expect(searchField(page)).toHaveCount(0);
});

test('ads don’t show through a shrunk header, whatever has changed on it', async ({ page, market }) => {
  const user = { id: 77, avatar_type: 1, name: 'The Trading House of Ararat and Aragats', num_ads: 20, since: '2015' };
  market.plan({ method: 'User/getInfo', answer: { ...ads('abcdefghijklmnopqrst'), user } });
  // The delay lets the header be drawn first and change afterwards, when the hours arrive.
  market.plan({
    method: 'User/getBusinessHours',
    delay: 500,
    answer: { is_open: 1, list: [{ day: 'Friday', from: '09:00', to: '18:00', today: 1 }] },
  });
  await openApp(page, { path: '/user/77' });
  await expect(words(page, 'Today 09:00 - 18:00')).toBeAttached();

  // A strip of the shrunk header, from 126 to 178 pixels below the top of the window.
  const clip = { x: 30, y: 126, width: 330, height: 52 };
  const drawHeader = async (offset: number) => {
    await scroll(page, offset);
    await page.waitForTimeout(300);
    return page.screenshot({ clip });
  };
  // Between 700 and 735 the ads move by 35 pixels. If any of them showed through, the two pictures
  // would differ.
  const first = await drawHeader(700);
  expect(first.equals(await drawHeader(735))).toBe(true);
  // Right below the header, the ads are visible and move.
  Object.assign(clip, { y: 182, height: 20 });
  // Proves that the comparison can fail: without it, a list that didn't scroll at all would pass
  // the check above.
  expect((await drawHeader(700)).equals(await drawHeader(735))).toBe(false);
});

test('opening hours that come late make the card higher', async ({ page, market }) => {
  const user = { id: 77, avatar_type: 1, name: 'Aragats', num_ads: 20, description: 'Apricots and roses. '.repeat(9) };
  const hours = createGate();
  market.plan({ method: 'User/getInfo', answer: { ...ads('abcdefghijklmnopqrst'), user } });
  market.plan({
    method: 'User/getBusinessHours',
    until: hours.opened,
    answer: { is_open: 1, list: [{ day: 'Friday', from: '09:00', to: '18:00', today: 1 }] },
  });
  await openApp(page, { path: '/user/77' });
  const more = button(page, 'Show more');
  /** The space between "Show more" and the first ad. */
  const getRoom = async () => {
    // Measures both at nearly the same moment, so that a change of the layout is unlikely to fall
    // between them.
    const [above, below] = await Promise.all([more, words(page, 'Ad a')].map((target) => target.boundingBox()));
    return Math.round((below?.y ?? 0) - (above?.y ?? 0));
  };
  await expect(more).toBeInViewport();
  const room = await getRoom();
  hours.open();
  await expect(words(page, 'Today 09:00 - 18:00')).toBeInViewport();
  // The hours take up room in the card above the ads. If its height stayed as it was, "Show more"
  // would move towards the first ad and the space would shrink.
  await expect.poll(getRoom).toBe(room);
});

test('the page of a new business says that it has no ads and no reviews, and has no stars', async ({
  page,
  market,
}) => {
  // Here `ads` is the server's own map, not the helper above. Changes to it count as long as they
  // are made before the app loads.
  const { accounts, ads, reviews } = market.state();
  Object.assign(accounts.get(1)!, { accountType: 2, shop: {} });
  for (const [id, { sellerId }] of [...ads]) if (sellerId === 1) ads.delete(id);
  for (const review of reviews) if (review.userId === 1) review.isHidden = true;
  await openApp(page, { path: '/user/1', signedInAs: 'private' });
  await expect(words(page, "You Don't Have Any Active Ads")).toBeInViewport();
  // The name finds the button, and the exact text shows that there is nothing else in it, such as
  // a rating.
  await expect(button(page, '0 reviews')).toHaveText('0 reviews');
  await expect(page.getByLabel('Overall rating')).toHaveCount(0);
});

test('a business’s page shows its opening hours, its description and its place on the map', async ({
  page,
  market,
}) => {
  const day = { day: 'Friday', from: '09:00', to: '18:00', today: 1 };
  market.plan({
    method: 'User/getBusinessHours',
    answer: { is_open: 1, list: [day, { day: 'Sunday', from: 'Closed' }] },
  });
  // Made after the lasting plan, so it answers first: the sheet fails once, and "Try again" gets
  // the hours.
  market.plan({ method: 'User/getBusinessHours', times: 1, status: 500 });
  // The same hours each day, since the page shows today's.
  market.state().accounts.get(3)!.shop.hours = Array(7).fill(['10:00', '16:00']);
  await openApp(page, { path: '/u/ararat-auto' });
  // These hours come from the account's shop. Those of the plan, 09:00 to 18:00, appear on the
  // page after the retry has loaded them.
  await words(page, '10:00 – 16:00').click();
  await words(page, 'Try again').click();
  await expect(words(page, 'Business Hours (Open Now)')).toBeVisible();
  await expect(words(page, 'Sunday')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(words(page, 'Sunday')).toHaveCount(0);
  await expect(words(page, 'Today 09:00 - 18:00')).toBeVisible();

  await words(page, 'Show more').first().click();
  // In view, not only drawn: Back closes the sheet only once it is open.
  await expect(words(page, /in part payment\.$/)).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(words(page, /in part payment\.$/)).toHaveCount(0);
  await words(page, '21 Komitas Avenue, Arabkir').click();
  await expect(button(page, 'Contact Information')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(button(page, 'Contact Information')).toBeVisible();
});

test('the header of a business fits into a low window, also after that gets narrower', async ({ page }) => {
  await page.setViewportSize({ width: 430, height: 475 });
  await openApp(page, { path: '/u/ararat-auto' });
  const more = button(page, 'Show more').first();
  await expect(more).toBeInViewport({ ratio: 1 });
  // In a narrower window the text wraps into more lines, so the header has to be fitted again.
  await page.setViewportSize({ width: 300, height: 475 });
  await expect(more).toBeInViewport({ ratio: 1 });
  // Focusing a button doesn't scroll the page.
  await more.focus();
  // Browsers scroll a focused element into view if it is outside. "Back" would then have left the
  // window.
  await expect(button(page, 'Back')).toBeInViewport({ ratio: 1 });
});

test('the page of opening hours has a retry after a failure', async ({ page, market }) => {
  // Fails a single time, so the retry reaches the usual answer.
  market.plan({ method: 'User/getBusinessHours', times: 1, status: 500 });
  await openApp(page, { path: '/kit#Unlinked' });
  await button(page, 'Hours of a business').click();
  await words(page, 'Try again').click();
  await expect(words(page, 'On public holidays we are closed.')).toBeVisible();
  await expect(words(page, 'Sunday')).toBeVisible();
});
