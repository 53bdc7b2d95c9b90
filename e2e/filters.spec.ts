/*
 * Checks the filters of search results, own ads, the business directory and a single business by
 * using the forms and then reading the queries that reached the server. `onFilters` finds the
 * controls of the screen in front, while `asked` and `lastSearch` give the requests for results.
 * Requests leave some time after a click, so most comparisons poll. Where a request must not
 * happen, the tests compare counts instead. Plans change or break the replies that both the
 * results and the filter form depend on.
 */
import type { Page } from '@playwright/test';
import { zone } from '../marketplace/common/time';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { on } from './seen';
import { openBusiness, openOwnAds } from './ways';

/**
 * Adds the controls of filter forms to the general ones of `on`. As in the other finders here, the
 * last visible match wins, because a sheet or page can lie over another with equal names.
 */
const onFilters = (page: Page) => ({
  ...on(page),
  /** A field, by its heading and value. */
  field: (name: string) => page.getByRole('combobox', { name, exact: true }).filter({ visible: true }).last(),
  // Without `exact`, "Model 1" would also match "Model 1999".
  option: (name: string) => page.getByRole('checkbox', { name, exact: true }).filter({ visible: true }).last(),
  chip: (name: string) => page.getByRole('radio', { name, exact: true }).filter({ visible: true }).last(),
  tab: (name: string | RegExp) => page.getByRole('tab', { name }).filter({ visible: true }).last(),
});

/** Opens a category's results and their filters. */
async function openFilters(page: Page, category: number) {
  await openApp(page, { path: `/category/${category}` });
  // A price shows that the results have arrived, so the filters aren't opened over an empty page.
  await expect(onFilters(page).text(/֏/)).toBeVisible();
  await onFilters(page).button('Filters').click();
  await expect(onFilters(page).button('Apply')).toBeVisible();
}

const queries = (market: Marketplace, method: string) => market.requests(method).map(({ query }) => query);

/**
 * The results and the filter form are requested with the same method, so this list holds both
 * kinds, in the order they came.
 */
const asked = (market: Marketplace) => queries(market, 'Category/getSectionItems');

/** The filters of the last search, without the parameters that all requests have. */
const lastSearch = (market: Marketplace) =>
  Object.fromEntries(
    Object.entries(asked(market).at(-1) ?? {}).filter(([name]) => !/^(_|pg$|lc$|userToken$)/.test(name)),
  );

const CARS = 12;

test('categories, brands and models narrow the results; removing a brand removes its models, the same category nothing', async ({
  page,
  market,
}) => {
  await openFilters(page, 20);
  const { button, field, option, tab, text } = onFilters(page);
  // The test starts in real estate, which has no brands; the field has to come with the category
  // of cars.
  await expect(text('Brand')).toHaveCount(0);

  await field('Category, Real estate').click();
  await button('All categories').click();
  // Going up to all categories isn't a choice yet, so there is nothing to apply until a category
  // is picked.
  await expect(button('Apply')).toBeDisabled();
  await button('Vehicles').click();
  await button('Cars').click();
  await button('Apply').click();
  await expect(field('Category, Vehicles/Cars')).toBeVisible();

  await text('Brand').scrollIntoViewIfNeeded();
  await field('Brand, All').click();
  await option('Tavra').click();
  await button('Apply').click();
  await expect(field('Model, All')).toBeVisible();
  // Slows down the next reply, so that the "Model" field is opened while the models of the added
  // brand are still on their way.
  market.plan({ method: 'Category/getSectionItems', times: 1, delay: 1500 });
  await field('Brand, Tavra').click();
  await option('Kairo').click();
  await button('Apply').click();
  await expect(field('Brand, Tavra, Kairo')).toBeVisible();

  // Waits until the models of both brands are loaded.
  await field('Model, All').click();
  await option('City').click();
  // With two brands chosen, the models are split into a tab for each. Switching tabs mustn't lose
  // "City", chosen under the other brand.
  await tab('Kairo').click();
  await option('Prime').click();
  await expect(option('Prime')).toBeChecked();
  // Closing the sheet applies the choice.
  await page.keyboard.press('Escape');
  await expect(field('Model, City, Prime')).toBeVisible();

  // Clicking a chosen option removes it. Prime belongs to Kairo and has to go with it, while City
  // belongs to Tavra and stays.
  await field('Brand, Tavra, Kairo').click();
  await option('Kairo').click();
  await button('Apply').click();
  await expect(field('Model, City')).toBeVisible();
  // Opens the category and applies it unchanged, which mustn't clear the brand and model as a new
  // category would.
  await field('Category, Vehicles/Cars').click();
  await button('Apply').click();
  await expect(field('Model, City')).toBeVisible();

  await button('Apply').dblclick();
  await expect(text(/^Tavra City, \d{4}$/)).toBeVisible();
  await expect(text(/^Kairo/)).toHaveCount(0);
  // A single model ID is left, so Prime is gone from the request too and not just from the form.
  expect(lastSearch(market)).toMatchObject({ c: '12', bid: '1', mid: '11' });
});

test('a reset changes the search at once, without "Apply"', async ({ page, market }) => {
  await openFilters(page, CARS);
  const { button } = onFilters(page);
  // The first "From" is the one for the price, and reaches the server as `price1`.
  await page.getByRole('textbox', { name: 'From' }).filter({ visible: true }).first().fill('2000000');
  await button('Apply').click();
  await expect.poll(() => lastSearch(market)).toMatchObject({ c: '12', price1: '2000000' });
  await button('Filters').click();
  await button('Reset filters').click();
  // `toEqual` allows no other parameters, so the price has to be gone. "Apply" wasn't pressed
  // after the reset.
  await expect.poll(() => lastSearch(market)).toEqual({ c: '12' });
  await page.keyboard.press('Escape');
  await expect(button('Filters')).toBeVisible();
  await button('Filters').click();
  // Opened anew, the form has no active filters, so there is nothing to reset.
  await expect(button('Reset filters')).toBeDisabled();

  const photos = page.getByRole('switch', { name: 'With photos' }).filter({ visible: true });
  // Switching on and off again doesn't restore the untouched state: the filter now has the
  // explicit value "0". That is why the reset is enabled and the search below carries `photo:
  // '0'`.
  await photos.click();
  await photos.click();
  await expect(button('Reset filters')).toBeEnabled();
  await button('Apply').click();
  await expect.poll(() => lastSearch(market)).toEqual({ c: '12', viewType: 'gallery', photo: '0' });
});

test('location, price, year, fuel and order are applied to the search', async ({ page, market }) => {
  await openFilters(page, CARS);
  const { button, chip, field, option, text } = onFilters(page);
  // Only requests for page 1, as the results beneath may load their next page.
  const forms = () => asked(market).filter(({ pg }) => pg === '1').length;
  // Counted before the first change and compared after the last one, just ahead of "Apply".
  const before = forms();
  await chip('Cheapest').click();
  await page.getByRole('textbox', { name: 'From' }).filter({ visible: true }).first().fill('5000000');
  // Petrol is chosen first, but is unchecked again once Hybrid is chosen. Two fuels remain, which
  // the search below sends as `2,4`.
  for (const fuel of ['Petrol', 'Diesel', 'Hybrid']) await option(fuel).click();
  await expect(option('Petrol')).not.toBeChecked();
  await field('Location, Everywhere').click();
  // Choosing the region selects both of its places: the field shows "(2)", and the search gets
  // `301,302`.
  await option('Shirak').click();
  await button('Save').click();
  await expect(field('Location, Shirak (2)')).toBeVisible();
  await field('Year, From').click();
  // `allTextContents` below doesn't wait for anything, so the list of years has to be there first.
  await expect(text(/^2024/)).toBeVisible();
  const years = await page.getByRole('radio', { name: /^20\d\d/ }).allTextContents();
  // The year is taken in the marketplace's `zone`. Around New Year the clock of the machine
  // running the test could give another one.
  const thisYear = Number(new Date().toLocaleDateString('en', { ...zone, year: 'numeric' }));
  // The list begins with the current year and goes down: in 2025 it would start with 2025, 2024,
  // 2023. `parseInt` ignores whatever text follows the digits.
  expect(years.slice(0, 3).map((year) => parseInt(year, 10))).toEqual([0, 1, 2].map((ago) => thisYear - ago));
  await page.getByRole('radio', { name: /^2015/ }).click();
  await button('Save').click();
  // The field's value ends with an invisible zero-width space. The name is compared exactly, so it
  // has to be included.
  await expect(field('Year, 2015\u200B')).toBeVisible();
  await field('Year, To').click();
  await page.getByRole('radio', { name: /^2016/ }).click();
  await button('Save').click();
  // The upper limit is chosen, found checked on reopening and then reset. Only the lower one may
  // reach the search, so `year1` is expected below without a counterpart.
  await field('Year, 2016\u200B').click();
  await expect(page.getByRole('radio', { name: /^2016/ })).toBeChecked();
  await button('Reset').click();
  await button('Save').click();
  await expect(field('Year, To')).toBeVisible();
  // None of these filters changes what the form offers, so it isn't loaded again.
  expect(forms()).toBe(before);

  await button('Apply').click();
  await expect
    .poll(() => lastSearch(market))
    .toEqual({ c: '12', viewType: 'gallery', srt: '1', n: '301,302', price1: '5000000', year1: '2015', fuel: '2,4' });
});

test('"Apply" without changes doesn’t repeat the search', async ({ page, market }) => {
  await openFilters(page, 70);
  // One request for the results, one for the form.
  await expect.poll(() => asked(market)).toHaveLength(2);
  await onFilters(page).button('Apply').click();
  await expect(onFilters(page).button('Filters')).toBeVisible();
  // That something doesn't happen can't be waited for, so the test gives a repeated search half a
  // second to appear before it counts.
  await page.waitForTimeout(500);
  expect(asked(market)).toHaveLength(2);
});

test('filters that couldn’t be loaded have a retry, and the outdated ones don’t show', async ({ page, market }) => {
  await openFilters(page, CARS);
  const { button, field, text } = onFilters(page);
  // Lasts until the plan below replaces it, so the form for the new category can't be loaded.
  market.plan({ method: 'Category/getSectionItems', drop: true });
  await field('Category, Vehicles/Cars').click();
  await button('All categories').click();
  await button('Real estate').click();
  await button('Apply').click();
  await expect(button('Try again')).toBeVisible();
  // The brands belong to the category that was left, and mustn't stay next to the retry.
  await expect(text('Brand')).toHaveCount(0);
  market.plan({ method: 'Category/getSectionItems' });
  await button('Try again').click();
  // Waits for the new form first. Otherwise the count of 0 would be met before anything had
  // loaded.
  await expect(text('Sort by')).toBeVisible();
  await expect(text('Brand')).toHaveCount(0);
});

test('if the results never came, the filters have a retry and a way back', async ({ page, market }) => {
  // The reply does arrive, but without a list of results. `openFilters` can't be used here, as it
  // waits for a price and for "Apply".
  market.plan({ method: 'Category/getSectionItems', merge: { list: null } });
  await openApp(page, { path: '/category/12' });
  const { button } = onFilters(page);
  await button('Filters').click();
  await expect(button('Try again')).toBeVisible();
  // Leaving and coming back mustn't turn the missing filters into an empty form: the retry has to
  // be there again.
  await button('Back').click();
  await button('Filters').click();
  await expect(button('Try again')).toBeVisible();
  market.plan({ method: 'Category/getSectionItems' });
  await button('Try again').click();
  await expect(button('Apply')).toBeVisible();
});

test('car parts are filtered by brand, model and generation, each depending on the one before', async ({
  page,
  market,
}) => {
  await openFilters(page, 131);
  const { button, field, option, text } = onFilters(page);
  // `name` includes the field's current value, so each call also checks what the previous one left
  // behind. An option that is already chosen gets removed by the click.
  const choose = async (name: string, ...options: string[]) => {
    await field(name).click();
    for (const one of options) await option(one).click();
    await button('Apply').click();
  };
  await choose('Brand, All', 'Tavra', 'Kairo');
  await choose('Model, All', 'City');
  await choose('Generation, All', 'I (2004 – 2011)');
  await expect(field('Generation, I (2004 – 2011)')).toBeVisible();
  // Removes Tavra. City was its model, so the models go back to "All", and without a model there
  // is no field for the generation. The remaining brand, Kairo, is sent as `cc_bid: '3'`.
  await choose('Brand, Tavra, Kairo', 'Tavra');
  await expect(field('Model, All')).toBeVisible();
  await expect(text('Generation')).toHaveCount(0);
  await button('Apply').click();
  await expect.poll(() => lastSearch(market)).toEqual({ c: '131', viewType: 'gallery', cc_bid: '3' });
});

test('a list of two thousand models can be searched, and limits how many can be chosen', async ({ page, market }) => {
  // Pairs of a name and an ID, from "Model 0" with 5000 to "Model 1999" with 6999.
  const models = Array.from({ length: 2000 }, (_, i) => [`Model ${i}`, 5000 + i]);
  const filters = {
    brand: [
      { name: 'bid', title: 'Brand', data: { list: { Tavra: 1 } } },
      { name: 'mid', title: 'Model', multiselect: 2, data: { list: [{ brand_id: 1, models }] } },
    ],
  };
  // Has to be planned before the page opens, and has no `times`, because the form is loaded again
  // after the brand is chosen and needs the same filters then.
  market.plan({ method: 'Category/getSectionItems', merge: { filters } });
  await openFilters(page, CARS);
  const { button, field, option, text } = onFilters(page);
  await field('Brand, All').click();
  // This brand filter has no `multiselect`, and its entry is found by its text, not as a checkbox.
  await page.getByText('Tavra', { exact: true }).filter({ visible: true }).last().click();
  await button('Apply').click();
  await expect(field('Brand, Tavra')).toBeVisible();
  await field('Model, All').click();
  await option('Model 0').click();
  const search = page.getByRole('textbox', { name: /^Search/ }).filter({ visible: true });
  // Typed in lower case, although the name has a capital: the search ignores case.
  await search.fill('model 1999');
  await option('Model 1999').click();
  // Emptying the search brings back the full list, and the choices made before and during the
  // search have to survive it.
  await search.fill('');
  // The third choice exceeds `multiselect: 2`. It is refused with a message, and the two earlier
  // ones stay.
  await option('Model 1').click();
  await expect(text('Maximum 2 items can be selected')).toBeVisible();
  await expect(option('Model 1')).not.toBeChecked();
  await button('Apply').click();
  await expect(field('Model, Model 0, Model 1999')).toBeVisible();
});

test('own ads: "Apply" works after a change, "Reset" while filters are active', async ({ page, market }) => {
  await openOwnAds(page);
  const { button, field, option, text } = onFilters(page);
  const lastAsked = () => queries(market, 'User/getItems').at(-1);
  await button('Filters').click();
  // Nothing has been changed yet, so there is nothing to apply.
  await expect(button('Apply')).toBeDisabled();
  await option('Paid Ads').click();
  await field('Category, All categories').click();
  await text('Phones').click();
  await field('Location, Everywhere').click();
  await text('Shirak').click();
  // The region opens a list of its places, and one of them is picked: `n` is `301` alone.
  await text('Gyumri').click();
  await expect(field('Location, Gyumri')).toBeVisible();
  await button('Apply').click();
  await expect.poll(lastAsked).toMatchObject({ c: '31', n: '301', pa: '1' });

  await button('Filters').click();
  await expect(field('Location, Gyumri')).toBeVisible();
  await field('Category, Phones').click();
  // The list opens with the current category checked. Going back from it without a choice keeps
  // the filters as they were.
  await expect(page.getByRole('radio', { name: 'Phones', checked: true })).toBeVisible();
  await button('Back').click();
  await button('Reset').click();
  // The reset is sent without "Apply". Unset filters aren't left out but sent as `-1` for the
  // category and `0` for the others.
  await expect.poll(lastAsked).toMatchObject({ c: '-1', n: '0', pa: '0' });
});

test('the directory’s filter can be set back to all categories', async ({ page, market }) => {
  await openApp(page);
  const { button, text } = onFilters(page);
  const lastAsked = () => queries(market, 'Business/getDirectory').at(-1)?.c;
  await button('Business pages').click();
  await button('Filters').click();
  await text('All categories').click();
  // The number of businesses follows the name in parentheses, and the pattern accepts any number.
  await text(/^Vehicles \(\d+\)$/).click();
  await button('Apply').click();
  await expect.poll(lastAsked).toBe('10');
  await button('Filters').click();
  await text(/^Vehicles \(\d+\)$/).click();
  await expect(page.getByRole('radio', { name: 'Vehicles', checked: true })).toBeVisible();
  await text('All categories').click();
  await button('Apply').click();
  // All categories are sent as `-1`, so the earlier `10` mustn't linger in the query.
  await expect.poll(lastAsked).toBe('-1');
});

test('the directory shows all businesses once its search field is empty, and sends unsent text with the filter', async ({
  page,
  market,
}) => {
  await openApp(page);
  const { button, text } = onFilters(page);
  const search = page.getByRole('textbox', { name: 'Search...' }).filter({ visible: true });
  const lastAsked = () => queries(market, 'Business/getDirectory').at(-1);
  await button('Business pages').click();
  // A word that no business matches, so the list is empty before the field is cleared.
  await search.fill('zebra');
  await search.press('Enter');
  await expect(text('Ararat Auto')).toHaveCount(0);
  await search.click();
  // Clearing is enough to bring all businesses back, without pressing Enter.
  await button('Clear').click();
  await expect(text('Ararat Auto')).toBeVisible();
  await expect(search).toBeFocused();

  // Types into whatever has the focus, which works because the field kept it after "Clear". Enter
  // isn't pressed, so the text is still unsent when the filters open.
  await page.keyboard.type('ararat');
  await button('Filters').click();
  await text('All categories').click();
  await text(/^Vehicles \(\d+\)$/).click();
  await button('Apply').click();
  // The text and the category have to arrive in the same request; applying the filter mustn't drop
  // what was typed.
  await expect.poll(lastAsked).toMatchObject({ q: 'ararat', c: '10' });
  await expect(search).toHaveValue('ararat');
});

test('a business’s filters offer only its own categories, and a reset clears the category', async ({
  page,
  market,
}) => {
  await openBusiness(page);
  const { button, field } = onFilters(page);
  await button('Filters').click();
  await field('Category, All categories').click();
  // Waits for a category that the business has. Before the list is there, the count of 0 below
  // would prove nothing.
  await expect(button('Vehicles')).toBeVisible();
  await expect(button('Real estate')).toHaveCount(0);
  await button('Vehicles').click();
  await button('Cars').click();
  // This "Apply" confirms the category and returns to the form; the next one starts the search.
  await button('Apply').click();
  await expect(field('Category, Vehicles/Cars')).toBeVisible();
  await button('Apply').click();
  await expect.poll(() => queries(market, 'User/getInfoByCname').at(-1)).toMatchObject({ c: '12' });
  await button('Filters').click();
  // The applied category has to be in the form when it is opened again, as the reset needs
  // something to clear.
  await expect(field('Category, Vehicles/Cars')).toBeVisible();
  await button('Reset filters').click();
  await expect(field('Category, All categories')).toBeVisible();
  await expect(button('Reset filters')).toBeDisabled();
});
