/*
 * Drives the search of the app in a browser against a test marketplace, and checks what people see
 * as well as which queries were sent. The tests open the app, act through the locators of onSearch
 * and, where requests matter, compare them with the queries that asked reads from the marketplace.
 * Replies are altered with market.plan, which has to be called before the action whose request it
 * is to answer. A gate holds a reply back until the test opens it, so that the time in between can
 * be looked at.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { tapTwice } from './ways';

/** Elements of the search. Of several that match, it takes the first one: suggestions and chips precede the results. */
const onSearch = (page: Page) => ({
  // Playwright ignores exact for a regular expression, so patterns bring their own ^ and $ where
  // needed. Each use looks the element up anew, so a test can take these locators once and keep
  // them while screens change.
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).first(),
  text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).first(),
  field: page.getByRole('textbox', { name: 'Search', exact: true }).filter({ visible: true }),
});

/**
 * Returns once Enter is pressed, not once the reply is there; callers wait for the results
 * themselves.
 */
async function search(page: Page, text: string) {
  const { field } = onSearch(page);
  await field.fill(text);
  await field.press('Enter');
}

/**
 * In the order of arrival, so at(-1) is the latest search. Right after a click the request may
 * still be on its way, hence the polls.
 */
const asked = (market: Marketplace) => market.requests('Category/getSectionItems').map(({ query }) => query);

test('typing shows suggestions, a search its results, and both are then in the history', async ({ page, market }) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  await field.click();
  await expect(text('Popular searches')).toBeVisible();
  await field.pressSequentially('tav');
  await expect(text('Tavra City')).toBeVisible();
  // The click into the empty field asks with an empty term, then each of the three keys asks
  // again.
  const terms = market.requests('Search/autocomplete');
  expect(terms.map(({ query }) => query.term)).toEqual(['', 't', 'ta', 'tav']);

  await text('Tavra').click();
  await expect(button('Filters')).toBeVisible();
  await expect(text(/^Tavra \w+, \d{4}$/)).toBeVisible();
  expect(asked(market).at(-1)).toMatchObject({ c: '12', bid: '1', pg: '1' });

  await search(page, 'laptops');
  await expect(text(/^(Pixa|Orin|Lumo|Vexa) /)).toBeVisible();
  expect(asked(market).at(-1)).toMatchObject({ c: '-1', q: 'laptops' });

  await page.keyboard.press('Escape');
  await field.click();
  await field.fill('');
  await expect(text('laptops')).toBeVisible();
  // This takes the first Delete, which belongs to the newest search, laptops. The older Tavra has
  // to survive, and is opened from the history next.
  await button('Delete').click();
  await expect(text('laptops')).toHaveCount(0);
  await text('Tavra').click();
  await expect(button('Filters')).toBeVisible();
});

test('the field names the search of the results again once typing ends, but not for a look into another window', async ({
  page,
}) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  await search(page, 'laptops');
  await expect(text('Regular Ads')).toBeVisible();
  await field.fill('sof');
  await expect(button('Add to Favorites')).toHaveCount(0);
  // As when people switch to another window: the field loses the focus, but stays the active element.
  await field.dispatchEvent('focusout');
  // Adding a letter gives sofa only if the text survived the focusout; had the field gone back to
  // laptops, the result would be laptopsa.
  await field.pressSequentially('a');
  await expect(field).toHaveValue('sofa');
  await field.blur();
  await expect(field).toHaveValue('laptops');
});

test('while people type above results, Back only ends that; the next one leaves', async ({ page, market }) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  const arrow = page.getByRole('button', { name: 'Back' }).filter({ visible: true });
  const ways = [
    () => arrow.click(),
    () => page.keyboard.press('Escape'),
    async () => {
      // Shift+Tab moves the focus out of the field to the arrow. This alone must not end the
      // typing, or else the Enter that follows would count as the next Back and leave the results.
      await page.keyboard.press('Shift+Tab');
      await expect(arrow).toBeFocused();
      await page.keyboard.press('Enter');
      await expect(arrow).toBeFocused();
    },
  ];
  await search(page, 'laptops');
  await button('With photos').click();
  for (const goBack of ways) {
    await field.click();
    await field.fill('tav');
    await expect(text('Tavra City')).toBeVisible();
    await goBack();
    await expect(text('Tavra City')).toHaveCount(0);
    await expect(field).toHaveValue('laptops');
    await expect(button('With photos')).toHaveAttribute('aria-pressed', 'true');
  }
  // One request for laptops and one for the photos; three rounds of typing and going back added
  // none.
  expect(asked(market)).toHaveLength(2);
  await arrow.click();
  await expect(button('Categories')).toBeVisible();
});

test('the reply to an earlier search never replaces the later one', async ({ page, market }) => {
  await openApp(page);
  await search(page, 'laptops');
  const { button, text } = onSearch(page);
  await expect(text('Regular Ads')).toBeVisible();

  const reply = createGate();
  // With times at 1, only the next search is held back, and pets is answered at once. So the
  // replies arrive in the opposite order of the searches.
  market.plan({ method: 'Category/getSectionItems', times: 1, until: reply.opened });
  const late = answerTo(page, 'Category/getSectionItems');
  await search(page, 'furniture');
  // The marketplace must have the request for furniture before pets is searched; otherwise the
  // held reply could fall to pets.
  await expect.poll(() => asked(market).at(-1)?.q).toBe('furniture');
  await search(page, 'pets');
  await expect(text(/puppy|cat$/)).toBeVisible();
  reply.open();
  // The checks below mean something only after the late reply has come, as until then the pets
  // would be there in any case.
  await late;
  await expect(text(/puppy|cat$/)).toBeVisible();
  await expect(text(/armchair|sofa|chairs/)).toHaveCount(0);
  await expect(button('Filters')).toBeVisible();
});

test('chips filter the current search: by a value, a range or another category', async ({ page, market }) => {
  await openApp(page);
  await search(page, 'tavra');
  const { button, text } = onSearch(page);

  await button('With photos').click();
  await expect(button('With photos')).toHaveAttribute('aria-pressed', 'true');
  await button('Price').click();
  // The search field is a textbox too, so the two of the sheet are counted from the end: the last
  // is the upper limit, the one before it the lower.
  await page.getByRole('textbox').filter({ visible: true }).nth(-2).fill('7000000');
  await page.getByRole('textbox').filter({ visible: true }).last().fill('50');
  await expect(button('Save')).toBeDisabled();
  await page.getByRole('textbox').filter({ visible: true }).last().fill('9000000');
  await button('Save').click();
  await expect(button(/7,000,000 – 9,000,000/)).toBeVisible();
  await button('Vehicles').click();
  // A chip adds to the search instead of starting a new one: text, photos and prices stay when the
  // category changes.
  await expect
    .poll(() => asked(market).at(-1))
    .toMatchObject({ q: 'tavra', photo: '1', price1: '7000000', price2: '9000000', c: '10' });
  await expect(text('Regular Ads')).toBeVisible();

  await button('With photos').click();
  await expect.poll(() => asked(market).at(-1)).not.toHaveProperty('photo');
});

test('without an amount, a currency is a filter only if people chose another one than the first', async ({
  page,
  market,
}) => {
  await openApp(page, { path: '/category/12' });
  const { button } = onSearch(page);
  const searches = () => asked(market).map(({ price1, crc }) => [price1, crc]);
  const from = page.getByRole('textbox', { name: 'From' }).filter({ visible: true });
  await button('Price').click();
  // Nothing was changed here, so this Save sends no search. The list at the end would otherwise
  // begin with two empty pairs.
  await button('Save').click();
  await button('Price').click();
  await from.fill('100');
  await button('Save').click();
  // The number follows what is sent: 2 with price1 and crc, 1 with crc alone, and nothing without
  // either.
  await expect(button('Filters')).toHaveText('2');
  await button(/100/).click();
  await from.fill('');
  await button('Save').click();
  await expect(button('Filters')).toHaveText('');

  await button('Price').click();
  await button('$').click();
  await button('Save').click();
  await expect(button('Filters')).toHaveText('1');
  await button('Price').click();
  await expect(button('$')).toHaveAttribute('aria-pressed', 'true');
  await button('Save').click();
  await expect(from).toHaveCount(0);
  await expect(button('Filters')).toHaveText('1');
  await button('Price').click();
  await button('֏').click();
  await button('Save').click();
  await expect(button('Filters')).toHaveText('');
  const none = [undefined, undefined];
  // The opening and six saves give five searches: no price, 100 in the first currency, no price,
  // the second currency alone, no price. The two saves without a change are missing, and the first
  // currency is sent only along with an amount.
  await expect.poll(searches).toEqual([none, ['100', '0'], none, [undefined, '1'], none]);
});

test('until the reply to a new price is there, its sheet shows what people chose', async ({ page, market }) => {
  await openApp(page, { path: '/category/12' });
  const { button } = onSearch(page);
  const from = page.getByRole('textbox', { name: 'From' }).filter({ visible: true });
  await expect(button('Price')).toBeVisible();
  const reply = createGate();
  market.plan({ method: 'Category/getSectionItems', until: reply.opened });
  await button('Price').click();
  await from.fill('5000');
  await button('$').click();
  await button('Save').click();
  await expect(from).toHaveCount(0);

  // The chip still bears its old name, because the results it describes are the old ones. The
  // sheet has to show the choice itself, 5000 and $, not the filters of the last reply.
  await button('Price').click();
  await expect(from).toHaveValue('5000');
  await expect(button('$')).toHaveAttribute('aria-pressed', 'true');
  await button('Save').click();
  await expect(from).toHaveCount(0);
  await expect.poll(() => asked(market).at(-1)).toMatchObject({ price1: '5000', crc: '1' });
  reply.open();
  await expect(button(/5,000/)).toBeVisible();

  // The chip still names the price that was removed.
  const later = createGate();
  market.plan({ method: 'Category/getSectionItems', until: later.opened });
  await button(/5,000/).click();
  await button('Reset').click();
  await button('Save').click();
  await expect(from).toHaveCount(0);
  await button(/5,000/).click();
  await expect(from).toHaveValue('');
  await expect(button('֏')).toHaveAttribute('aria-pressed', 'true');
  later.open();
});

test('the results can show a map of prices, which searches the visible area, and back closes it', async ({
  page,
  market,
}) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  await button('Real estate').click();
  // A trial click runs Playwright's checks without clicking, so it waits until the button is ready
  // to take the two quick taps.
  await button('Map').click({ trial: true });
  await tapTwice(button('Map'));
  const price = page.getByText(/^[\d.]+[MK]\u00a0֏$/).first();
  await expect(price).toBeVisible();
  await expect.poll(() => asked(market).at(-1)?.b).toMatch(/^[\d.]+,[\d.]+:[\d.]+,[\d.]+$/);

  // One Back has to be enough although Map was tapped twice, so the second tap may not have opened
  // another map.
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await expect(text('Regular Ads')).toBeVisible();
  await button('Map').click();
  await expect(price).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button('Filters')).toHaveCount(0);
  await expect(field).toBeVisible();
});

test('a map without any results says so', async ({ page, market }) => {
  await openApp(page);
  const { button, text } = onSearch(page);
  await button('Real estate').click();
  await button('Map').click();
  await expect(button('List')).toBeVisible();
  market.plan({ method: 'Category/getSectionItems', merge: { list: [], count: 0 } });
  await button('With photos').click();
  await expect(text('No Results Found')).toBeVisible();
  await expect(button('List')).toHaveCount(0);
});

test('a search that has no map shows the gallery, after a single request', async ({ page, market }) => {
  await openApp(page);
  const { button, text } = onSearch(page);
  await button('Real estate').click();
  await button('Map').click();
  await button('Price').waitFor();
  // The search for the visible area has to be counted in before. If it were still to come, it
  // would look like a second request of the search for laptops.
  await expect.poll(() => asked(market).at(-1)?.b).toBeTruthy();
  const before = asked(market).length;
  await search(page, 'laptops');
  await expect(text('Regular Ads')).toBeVisible();
  expect(asked(market).length).toBe(before + 1);
});

test('a failed search has a retry, an empty result a reset', async ({ page, market }) => {
  await openApp(page);
  const { button, text } = onSearch(page);
  market.plan({ method: 'Category/getSectionItems', times: 1, status: 502 });
  await search(page, 'laptops');
  await button('Try again').click();
  await expect(text('Regular Ads')).toBeVisible();

  await search(page, 'xyzzy');
  await expect(text('Try checking your spelling or using different keywords.')).toBeVisible();
  // The filter gives the reset something to remove. The hint must be there afterwards too: the
  // photos are dropped, but xyzzy is kept.
  await button('With photos').click();
  await button('Reset Filters').click();
  await expect.poll(() => asked(market).at(-1)).not.toHaveProperty('photo');
  await expect(text('Try checking your spelling or using different keywords.')).toBeVisible();

  // Nobody has typed anything.
  market.plan({ method: 'Category/getSectionItems', merge: { list: [], count: 0 } });
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/category/20');
  await expect(text('No Results Found')).toBeVisible();
  await expect(text('Try checking your spelling or using different keywords.')).toHaveCount(0);
});

test('scrolling loads page after page, until an empty one', async ({ page, market }) => {
  await openApp(page);
  const { text } = onSearch(page);
  await page.getByRole('button', { name: 'Cars', exact: true }).first().click();
  await expect(text('Regular Ads')).toBeVisible();
  // Of several plans the latest one answers first, until its times are used up. Page 2 therefore
  // gets its ordinary reply, through the empty merge below, and page 3 the empty list. Page 1 has
  // loaded before.
  market.plan({ method: 'Category/getSectionItems', times: 9, merge: { list: [], count: 0 } });
  market.plan({ method: 'Category/getSectionItems', times: 1, merge: {} });
  await page.mouse.move(195, 500);
  // Scrolls in small steps until page 3 is asked for. The limit of 40 steps lets the test fail at
  // the list below instead of running on.
  for (let i = 0; i < 40 && asked(market).at(-1)?.pg !== '3'; i++) {
    await page.mouse.wheel(0, 800);
    await page.waitForTimeout(100);
  }
  await page.waitForTimeout(500);
  // Page 3 was empty and has had time to arrive, so this long scroll would ask for page 4 if
  // loading went on. The pause after it lets such a request show up.
  await page.mouse.wheel(0, 3000);
  await page.waitForTimeout(500);
  expect(asked(market).map(({ pg }) => pg)).toEqual(['1', '2', '3']);
  await expect(text(/^(Tavra|Norde|Kairo|Belmar|Ostra) /)).toBeVisible();
});

test('the heart in the search field saves the search of signed-in people', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private' });
  await search(page, 'laptops');
  const { field } = onSearch(page);
  // The XPath .. is the parent of the field, which leaves out any other button of the same name on
  // the page.
  const heart = (name: string) => field.locator('xpath=..').getByRole('button', { name, exact: true });
  await heart('Add to Favorites').click();
  await heart('Remove from Favorites').click();
  await expect(page.getByText('Removed from Favorites')).toBeVisible();
  const sent = market.requests('User/toggleSavedSearch');
  expect(sent.map(({ query }) => query.s)).toEqual(['1', '0']);

  // The next search can be saved once the server has sent its id.
  const reply = createGate();
  market.plan({ method: 'Category/getSectionItems', times: 1, until: reply.opened });
  await onSearch(page).button('With photos').click();
  // A changed filter makes another search, which must not be saved under the id of the previous
  // one. The heart stays away until the held reply is there.
  await expect(heart('Add to Favorites')).toBeHidden();
  reply.open();
  await expect(heart('Add to Favorites')).toBeVisible();
});

test('a saved search is named after its filters, and opens with all of them', async ({ page }) => {
  await openApp(page, { signedInAs: 'private', path: '/category/12' });
  const { button, text } = onSearch(page);
  await text('Colour').click();
  for (const colour of ['White', 'Blue'])
    await page.getByRole('checkbox', { name: colour }).filter({ visible: true }).click();
  await text('Save').click();
  await expect(text('White, Blue')).toBeVisible();
  await button('Add to Favorites').click();
  await page.getByRole('tab', { name: 'Favorites' }).click();
  await button('Searches').click();
  // The last one, since the other tab's results have the same chip.
  await page.getByText('White, Blue').last().click();
  await button('Filters').click();
  // toHaveText with an array wants exactly these elements in this order, so a third checked box
  // would fail the test as well.
  const chosen = page.getByRole('checkbox', { checked: true }).filter({ visible: true });
  await expect(chosen).toHaveText(['White', 'Blue']);
});

test('a saved search for one colour can get a second one by its chip, and lose the first', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/category/12' });
  const { button, text } = onSearch(page);
  const toggle = async (chip: string, colour: string) => {
    // Callers pass the present name of the chip, which lists the chosen colours; exact keeps White
    // apart from White, Blue.
    await page.getByText(chip, { exact: true }).filter({ visible: true }).last().click();
    await page.getByRole('checkbox', { name: colour }).filter({ visible: true }).click();
    await button('Save').click();
  };
  await toggle('Colour', 'White');
  await expect(text('White')).toBeVisible();
  await button('Add to Favorites').click();
  await page.getByRole('tab', { name: 'Favorites' }).click();
  await button('Searches').click();
  await page.getByText('White', { exact: true }).last().click();

  await toggle('White', 'Blue');
  await toggle('White, Blue', 'White');
  await expect(text('Blue')).toBeVisible();
  const colours = asked(market).map(({ color }) => color);
  // 1 is White and 4 is Blue: first the saved colour, then both joined by a comma, then the second
  // alone. slice leaves out the searches made earlier.
  expect(colours.slice(-3)).toEqual(['1', '1,4', '4']);
});

test('a suggestion such as "Phones, new" sets the condition in the filters', async ({ page, market }) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  await field.click();
  await field.fill('phones');
  await text('Phones, new').click();
  await expect(text('New')).toBeVisible();
  await button('Filters').click();
  await expect(page.getByRole('radio', { name: 'New', exact: true, checked: true })).toBeVisible();
  expect(asked(market).at(-1)).toMatchObject({ c: '31', sid: '11' });

  await page.keyboard.press('Escape');
  await text('New').click();
  await button('Reset').click();
  await button('Save').click();
  await expect.poll(() => asked(market).at(-1)).not.toHaveProperty('sid');
});

test('each tab keeps its own search', async ({ page, market }) => {
  const laptop = /^(Pixa|Orin|Lumo|Vexa) /;
  const car = /^(Tavra|Norde|Kairo|Belmar|Ostra) /;
  await openApp(page, { signedInAs: 'professional' });
  const { button, field, text } = onSearch(page);
  const goTo = (tab: string) => page.getByRole('tab', { name: tab }).click();
  await search(page, 'laptops');
  await expect(text(laptop)).toBeVisible();

  await goTo('Favorites');
  await button('Searches').click();
  await button(/^Cars 4/).click();
  await expect(text(car)).toBeVisible();
  await goTo('Homepage');
  await expect(text(laptop)).toBeVisible();
  await expect(field).toHaveValue('laptops');
  // Laptops and the saved search. Coming back to the home tab sent nothing, as its results were
  // still there.
  expect(asked(market)).toHaveLength(2);
  await button('With photos').click();
  await expect.poll(() => asked(market).at(-1)).toMatchObject({ q: 'laptops', photo: '1' });

  // A link opens in the home tab, even while another tab shows results.
  await goTo('Favorites');
  await expect(text(car)).toBeVisible();
  await expect(field).toHaveValue('');
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/category/20');
  await expect(text(/apartment/)).toBeVisible();
  // A single Escape leads to the home screen: the link has replaced the laptops instead of being
  // stacked on them.
  await page.keyboard.press('Escape');
  await expect(button('Categories')).toBeVisible();
  await goTo('Favorites');
  await expect(text(car)).toBeVisible();
  // Added since the last count: the photos filter and the link. Returning to the favorites didn't
  // search again.
  expect(asked(market)).toHaveLength(4);
  await button('With photos').click();
  await expect.poll(() => asked(market).at(-1)).toMatchObject({ c: '12', photo: '1' });
});

test('after a reset the searched text stays, but not the name of a suggested brand', async ({ page, market }) => {
  await openApp(page);
  const { button, field, text } = onSearch(page);
  await search(page, 'sofa');
  await button('Filters').click();
  await page.getByRole('switch', { name: 'With photos' }).click();
  await button('Reset filters').click();
  await expect.poll(() => asked(market).at(-1)).toMatchObject({ q: 'sofa' });
  await button('Apply').click();
  await expect(button('Filters')).toBeVisible();
  await expect(field).toHaveValue('sofa');
  expect(asked(market).at(-1)).toMatchObject({ q: 'sofa' });
  expect(asked(market).at(-1)).not.toHaveProperty('photo');

  const searchBrand = async () => {
    await field.fill('tav');
    // Waits for the suggestions: the popular searches before them contain the same word.
    await expect(text('Tavra City')).toBeVisible();
    await text('Tavra').click();
    await expect(field).toHaveValue('Tavra');
  };
  await searchBrand();
  await button('Filters').click();
  await button('Reset filters').click();
  await button('Apply').click();
  // The name stood for a filter, not for typed text, so it has to go with the filters, whereas
  // sofa stayed.
  await expect(field).toHaveValue('');

  await searchBrand();
  market.plan({ method: 'Category/getSectionItems', times: 1, merge: { list: [], count: 0 } });
  await button('With photos').click();
  await button('Reset Filters').click();
  await expect(text('Regular Ads')).toBeVisible();
  await expect(field).toHaveValue('');
});
