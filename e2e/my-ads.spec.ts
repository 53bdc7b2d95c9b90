/*
 * Works through people's own ads: their tabs, search and filters, the actions on a card, and the
 * notifications that lead to them. Tests change the server's state or plan its replies first, then
 * act on the screen, and compare counts, cards and logged queries. Lists of several tabs can be in
 * the page at the same time, so most lookups keep to visible elements. Sheets and screens move in
 * and out, which is why the helpers for going back, closing a sheet and following a notification
 * repeat their step until it has worked.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { goBackTo, on, settled } from './seen';
import { openOwnAds } from './ways';

/**
 * Adds the lookups of this screen to the general ones from `on`. An ad is found by its exact
 * title, so a longer title with the same words isn't taken for it.
 */
const onOwnAds = (page: Page) => ({
  ...on(page),
  ad: (title: string) => page.getByRole('button', { name: title, exact: true }).filter({ visible: true }),
  search: page.getByRole('textbox', { name: 'Search...' }).filter({ visible: true }),
});

const queries = (market: Marketplace, method: string) => market.requests(method).map(({ query }) => query);

/**
 * The label goes on with a count, as in "Active  38", so just its beginning is compared.
 */
const tab = (page: Page, name: string) => onOwnAds(page).button(new RegExp(`^${name}`));

/** Opens the options of the first ad in the list. */
async function openOptions(page: Page) {
  await page.getByRole('button', { name: 'Options' }).filter({ visible: true }).first().click();
}

test('an ad can be taken off sale and put back; a refusal shows its reason', async ({ page, market }) => {
  const { text, button, ad } = onOwnAds(page);
  const others = market.state().ownAds;
  // Empties list 2 before the app opens, so that one deactivation makes the count of inactive ads
  // exactly 1. The loop runs over a copy, because entries are deleted from the map itself.
  for (const [id, { list }] of [...others]) if (list === 2) others.delete(id);
  await openOwnAds(page);
  await expect(text('Active  38')).toBeVisible();

  // The word "Deactivate" is pressed twice: in the options and in the confirmation. Waiting for
  // the title in between makes sure that the second press meets the confirmation.
  const deactivate = async () => {
    await openOptions(page);
    await button('Deactivate').click();
    await expect(text('Deactivate Your Ad')).toBeVisible();
    await button('Deactivate').click();
  };
  market.plan({ method: 'User/deactivateItem', times: 1, answer: { ok: 0, message: 'Not today' } });
  await deactivate();
  await expect(text('Not today')).toBeVisible();
  await button('Close').click();
  // After a refusal the count has to be the same as before.
  await expect(text('Active  38')).toBeVisible();

  await deactivate();
  await expect(text('Active  37')).toBeVisible();
  await expect(text('Inactive  1')).toBeVisible();
  await expect(ad('Tavra City, 2009')).toHaveCount(0);

  await tab(page, 'Inactive').click();
  await expect(ad('Tavra City, 2009')).toBeVisible();
  const activate = async () => {
    await page.getByRole('button', { name: 'Activate' }).filter({ visible: true }).first().click();
    await expect(text('Activate your ad')).toBeVisible();
    await button('Activate').click();
  };
  // This refusal has no message, unlike the one above, so the app has to fall back on a general
  // text.
  market.plan({ method: 'User/activateItem', times: 1, answer: { ok: 0 } });
  await activate();
  await expect(text('Something went wrong. Please try again.')).toBeVisible();
  await button('Close').click();
  await activate();
  await expect(text('Your Ad was successfully activated.')).toBeVisible();
  await button('My Ads').click();
  await expect(text('Active  38')).toBeVisible();
  await expect(ad('Tavra City, 2009')).toBeVisible();
});

test('if the browser scrolls to an ad of another tab, the current list stays in place', async ({ page }) => {
  await openOwnAds(page);
  // Includes hidden buttons, because a list that was opened once stays in the page behind the
  // current one. After the visit to "Inactive", the last button belongs to that list, as the two
  // checks below confirm.
  const options = page.getByRole('button', { name: 'Options', includeHidden: true });
  await tab(page, 'Inactive').click();
  await expect(options.last()).toBeVisible();
  await tab(page, 'Active').click();
  await expect(options.last()).toBeHidden();
  // Does what a browser may do by itself, for instance for the focus: it scrolls until the hidden
  // element is in view. That must not push the current list aside.
  await options.last().evaluate((element) => element.scrollIntoView());
  // Nine tenths of the card have to be in view, so a list that is half moved out fails.
  await expect(onOwnAds(page).ad('Tavra City, 2009').first()).toBeInViewport({ ratio: 0.9 });
});

test('the tab of the current list is fully visible at the left', async ({ page }) => {
  // Narrow enough that the strip of tabs has to scroll.
  await page.setViewportSize({ width: 360, height: 740 });
  await openApp(page, { signedInAs: 'private', path: '/account', language: 'ru' });
  await onOwnAds(page)
    .button(/^Объявления/)
    .click();
  for (const name of ['Неактивные', 'Черновики', 'Активные']) {
    await tab(page, name).click();
    // Tabs have fractional widths, but the strip scrolls by whole pixels.
    const place = async () => Math.abs(((await tab(page, name).boundingBox())?.x ?? NaN) - 16);
    // Measures how far the tab is from 16 pixels off the left edge. While the tab has no box, the
    // distance is NaN, which is not less than 3, so the poll goes on.
    await expect.poll(place).toBeLessThan(3);
  }
});

test('drafts, rejected and inactive ads can be deleted, and each empty list has its own text', async ({
  page,
  market,
}) => {
  const { text, button, ad } = onOwnAds(page);
  await openOwnAds(page);

  await tab(page, 'Drafts').click();
  await openOptions(page);
  await button('Delete').click();
  await expect(text('Delete draft')).toBeVisible();
  await button('Delete').click();
  await expect(text("You Don't Have Any Saved Drafts")).toBeVisible();

  await tab(page, 'In Review').click();
  await expect(ad('6-room apartment, 102\u00a0m²')).toBeVisible();
  // While an ad is in review it offers no options, so there is no way to delete it here.
  await expect(page.getByRole('button', { name: 'Options' }).filter({ visible: true })).toHaveCount(0);

  await tab(page, 'Rejected').click();
  await openOptions(page);
  await expect(page.getByText('Edit', { exact: true }).filter({ visible: true })).toHaveCount(0);
  await button('Delete').click();
  await expect(text('Delete Ad')).toBeVisible();
  await button('Delete').click();
  await expect(text("You Don't Have Any Rejected Ads")).toBeVisible();

  await tab(page, 'Inactive').click();
  // Counts what is left after each deletion. At 0 the list's own text for being empty is checked
  // instead of the number.
  for (const left of [1, 0]) {
    await page.getByRole('button', { name: 'Delete' }).filter({ visible: true }).first().click();
    await expect(text('Delete Ad')).toBeVisible();
    // The first ad has a paid label.
    if (left) await expect(text('This ad has paid services. They end with it.')).toBeVisible();
    await button('Delete').click();
    if (left) await expect(text(`Inactive  ${left}`)).toBeVisible();
  }
  await expect(text("You Don't Have Any Inactive Ads")).toBeVisible();
  // The `mode` depends on the list: 1 for the draft, 3 for the rejected ad and 2 for both inactive
  // ones, in the order of the deletions above.
  expect(queries(market, 'User/deleteItem').map(({ mode }) => mode)).toEqual(['1', '3', '2', '2']);
});

test('the page of an ad that isn’t on sale tells its number', async ({ page }) => {
  const { text, button, ad } = onOwnAds(page);
  await openOwnAds(page);
  await tab(page, 'In Review').click();
  await ad('6-room apartment, 102\u00a0m²').click();
  await expect(text(/^Ad \d+$/)).toBeVisible();
  await expect(button('Report This Ad')).toHaveCount(0);
});

test('the list keeps loading while ads are missing; a closed notice returns if the server still has it', async ({
  page,
  market,
}) => {
  const { text, ad } = onOwnAds(page);
  const notice = text('See them');
  // The first page claims to be the last although ads are still missing. The app has to ask for
  // page 2 all the same.
  market.plan({ method: 'User/getItems', times: 1, merge: { isLastPage: 1 } });
  // Confirms the first closing without carrying it out, so the server still has the notice and
  // sends it with the next load.
  market.plan({ method: 'Item/markEditedPostDeleted', times: 1, answer: { ok: 1 } });
  await openOwnAds(page);
  await expect(ad('Tavra City, 2009')).toBeVisible();
  await expect.poll(() => queries(market, 'User/getItems').map(({ pg }) => pg)).toEqual(['1', '2']);

  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 500);
  // In the first round the notice is closed, the tabs are changed, and it must be back at the
  // start of the second. There the closing reaches the server, and the notice stays away.
  for (const isKept of [true, false]) {
    await expect(notice).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).filter({ visible: true }).first().click();
    await expect(notice).toBeHidden();
    await tab(page, 'Drafts').click();
    await tab(page, 'Active').click();
    // Waits for the list to be loaded again. Without this, the final check could look at the
    // screen before the notice had a chance to return.
    if (!isKept) await expect.poll(() => queries(market, 'User/getItems').length).toBeGreaterThan(4);
  }
  await expect(notice).toBeHidden();
  expect(queries(market, 'Item/markEditedPostDeleted').map(({ id }) => id)).toEqual(['1021', '1021']);
});

test('search and filters apply together, also after a failed request', async ({ page, market }) => {
  const { text, button, ad, search } = onOwnAds(page);
  await openOwnAds(page);
  await expect(ad('Tavra City, 2009')).toBeVisible();

  await button('Filters').click();
  await text('Ready for Renewal').click();
  await button('Apply').click();
  // The button counts what narrows the list: one filter now, and two below, where the search
  // counts as well.
  await expect(button('Filters')).toHaveText('1');

  // Stays in force until it is replaced, so the search can't succeed before "Try again" is
  // pressed.
  market.plan({ method: 'User/getItems', drop: true });
  await search.fill('tavra');
  await search.press('Enter');
  await expect(text('Try again')).toBeVisible();
  await expect(search).toHaveValue('tavra');
  // Ads from before the search must not stand under the new words while its request has failed.
  await expect(ad('Wool sweater')).toHaveCount(0);
  market.plan({ method: 'User/getItems', merge: {} });
  await text('Try again').click();
  await expect(ad('Tavra Vento, 2015')).toBeVisible();
  // The retry carries both the words and the filter, so the failure has lost neither.
  expect(queries(market, 'User/getItems').at(-1)).toMatchObject({ q: 'tavra', ren: '1' });
  await expect(button('Filters')).toHaveText('2');

  await search.fill('zebra');
  await search.press('Enter');
  await expect(text('Your search did not match any postings.')).toBeVisible();
  // A visit to another tab keeps the search, the filter and the empty result.
  await tab(page, 'Drafts').click();
  await tab(page, 'Active').click();
  await expect(button('Filters')).toHaveText('2');
  await expect(text('Your search did not match any postings.')).toBeVisible();

  // The results of a search are never taken for the whole list, not even after a restart.
  await search.fill('tavra');
  await search.press('Enter');
  await expect(ad('Tavra Vento, 2015')).toBeVisible();
  // With each request dropped, the restarted app can show nothing but what it has stored. The
  // found ads must not appear as if they were the whole list.
  market.plan({ method: 'User/getItems', drop: true });
  await page.reload();
  await button(/^Ads/).click();
  await expect(text('Try again')).toBeVisible();
  await expect(ad('Tavra Vento, 2015')).toHaveCount(0);
});

test('an emptied search field shows all ads at once; unsent text is only searched for with the filters', async ({
  page,
  market,
}) => {
  const { text, button, ad, search } = onOwnAds(page);
  const asked = () => queries(market, 'User/getItems').at(-1) ?? {};
  await openOwnAds(page);
  await search.fill('zebra');
  await search.press('Enter');
  await expect(text('Your search did not match any postings.')).toBeVisible();
  await search.click();
  await button('Clear').click();
  await expect(ad('Tavra City, 2009')).toBeVisible();
  // The parameter is left out altogether, not sent as an empty text.
  expect(asked()).not.toHaveProperty('q');
  await expect(search).toBeFocused();
  // Types without a click, which works because the field has kept the focus after "Clear".
  await page.keyboard.type('tavra');
  await expect(search).toHaveValue('tavra');
  // Leaving the field drops text that was never searched for. Below, the same text is kept, since
  // pressing "Filters" takes it along into the request.
  await search.blur();
  await expect(search).toHaveValue('');

  await search.fill('tavra');
  await button('Filters').click();
  await text('Ready for Renewal').click();
  await button('Apply').click();
  await expect.poll(asked).toMatchObject({ q: 'tavra', ren: '1' });
  await expect(search).toHaveValue('tavra');
  await expect(button('Filters')).toHaveText('2');
});

/** Presses the button of a notification, and scrolls to it if needed. */
async function follow(page: Page, subject: string) {
  const notification = page.getByText(subject).filter({ visible: true });
  // Scrolls in small steps until the notification is there. The pointer is set in each round,
  // since the wheel needs it over the list.
  await expect(async () => {
    await page.mouse.move(195, 500);
    if (!(await notification.isVisible())) await page.mouse.wheel(0, 300);
    await expect(notification).toBeVisible({ timeout: 300 });
  }).toPass();
  // The button isn't inside the text but elsewhere in its row, so the search starts two levels
  // higher.
  await notification.locator('xpath=../..').getByRole('button').click();
}

async function openNotifications(page: Page) {
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await onOwnAds(page)
    .button(/^Notifications/)
    .click();
}

/** Goes back to a screen. During a transition two back buttons are visible, and a press may fail. */
const goBack = (page: Page, title: string) =>
  goBackTo(page, onOwnAds(page).text(title), () => onOwnAds(page).button('Back').click({ timeout: 1000 }));

/** Presses beside a sheet until it closes: that only works once it is open. */
async function closeSheet(page: Page, title: string) {
  await expect(async () => {
    // A point near the upper edge, outside the sheet. A press during the opening may have no
    // effect, so the whole step is repeated until the title is hidden.
    await page.mouse.click(195, 20);
    await settled(page);
    await expect(onOwnAds(page).text(title)).toBeHidden({ timeout: 1000 });
  }).toPass();
}

/**
 * Gives id and `includeAllPosts` of each request as one string, which makes the order and the
 * number of requests easy to compare.
 */
const asked = (market: Marketplace) =>
  queries(market, 'Item/getInfo').map(({ id, includeAllPosts }) => `${id} ${includeAllPosts}`);

test('a reminder opens the renewal of its ad, once for each tap', async ({ page, market }) => {
  const { text, ad } = onOwnAds(page);
  await openNotifications(page);
  await follow(page, 'Move your ad up again.');
  await expect(text('Renew Your Ad')).toBeVisible();
  // Sheets of the previous screen close shortly after a change of screens; this one must stay.
  await page.waitForTimeout(2000);
  await expect(text('Renew Your Ad')).toBeVisible();
  // One tap, one request: the wait before this would also have revealed a repeated one.
  expect(asked(market)).toEqual(['1000 true']);
  await closeSheet(page, 'Renew Your Ad');

  // Goes on to an ad and back twice. None of this may open the sheet again, but a second tap on
  // the same reminder has to.
  await ad('Tavra City, 2009').click();
  await expect(text('Equipment')).toBeVisible();
  await goBack(page, 'My Ads');
  await goBack(page, 'Notifications');
  await follow(page, 'Move your ad up again.');
  await expect(text('Renew Your Ad')).toBeVisible();
});

test('notifications open the ad, its form or its republishing; a missing ad or a failure shows a message', async ({
  page,
  market,
}) => {
  const { text, button } = onOwnAds(page);
  await openNotifications(page);
  await follow(page, 'The changes to your ad were rejected.');
  // `\s+` allows for the line break between the two reasons.
  await expect(
    text(/^The price in the text is not the one above\.\s+Some photos show the logo of another site\.$/),
  ).toBeVisible();
  await goBack(page, 'My Ads');
  await goBack(page, 'Notifications');

  await follow(page, 'Still selling? Publish your ad anew.');
  await expect(text('Republish Your Ad')).toBeVisible();
  await closeSheet(page, 'Republish Your Ad');
  await goBack(page, 'Notifications');

  market.plan({ method: 'Item/getInfo', times: 1, status: 500 });
  await follow(page, 'Still selling? Publish your ad anew.');
  await expect(text('There has been an error communicating with the server')).toBeVisible();
  await button('Close').click();
  await goBack(page, 'Notifications');

  // An answer that has a message but no ad means that the ad is gone. The app shows its own text
  // for that, not "Gone".
  market.plan({ method: 'Item/getInfo', times: 1, answer: { message: 'Gone' } });
  await follow(page, 'Still selling? Publish your ad anew.');
  await expect(text('This Ad has been removed from publication.')).toBeVisible();
  await button('Close').click();
  await goBack(page, 'Notifications');

  // No sheet opens if people have gone back before the reply comes.
  const reply = createGate();
  // Holds the ad's data back, so that the way back to the notifications is finished before the
  // reply comes.
  market.plan({ method: 'Item/getInfo', times: 1, until: reply.opened });
  await follow(page, 'Still selling? Publish your ad anew.');
  await expect(text('My Ads')).toBeVisible();
  await goBack(page, 'Notifications');
  reply.open();
  // Time for the late reply to do harm: a sheet about an ad that people have left would cover the
  // notifications.
  await page.waitForTimeout(2000);
  await expect(text('Republish Your Ad')).toBeHidden();

  await follow(page, 'Your draft will be deleted in 3 days.');
  await expect(text('Edit')).toBeVisible();
});

test('an ad that is republished from a notification is in the active list', async ({ page, market }) => {
  const { text, button, ad } = onOwnAds(page);
  // Enough money in the wallet to republish the ad without a payment in between.
  market.state().accounts.get(1)!.wallet.balance = 9000;
  await openNotifications(page);
  await follow(page, 'Your ad has expired.');
  await expect(text('Republish Your Ad')).toBeVisible();
  // Remembers both labels with their counts. The pattern names just these two tabs, and the texts
  // come in the order of the page.
  const [active, inactive] = await page.getByText(/^(Active|Inactive) {2}\d+$/).allTextContents();
  // Changes the number within a label: "Active  38" with 1 becomes "Active  39". So the test needs
  // no fixed counts, and sees that the ad has moved from one list to the other.
  const more = (label: string, change: number) => label.replace(/\d+/, (count) => `${Number(count) + change}`);
  await page.waitForTimeout(2000);
  await button('Republish').click();
  await expect(text('Your Ad was successfully republished.')).toBeVisible();
  await button('My Ads').click();
  await expect(text(more(active, 1))).toBeVisible();
  await expect(text(more(inactive, -1))).toBeVisible();
  // Climbs from the title to the whole card, to find the term of this ad and not of another.
  const card = ad('Pixa 9 Max').locator('xpath=../../..');
  await expect(card.getByText('Term / 30 days left')).toBeInViewport();
});

test('an outdated card is corrected after the server has refused its action', async ({ page, market }) => {
  const { text, button } = onOwnAds(page);
  await openOwnAds(page, { stored: { user: { account_type: 0 } } });
  await button('Renew').click();
  await expect(text('Renew Your Ad')).toBeVisible();
  const renewed = page.getByRole('button', { name: 'Renewed', exact: true }).filter({ visible: true });
  // The number of renewed cards before the refusal; it has to differ afterwards, when the outdated
  // cards have been corrected.
  const before = await renewed.count();
  // The ads are renewed on the website meanwhile.
  for (const ad of market.state().ads.values()) if (ad.sellerId === 1) ad.renewals = [Math.floor(Date.now() / 1000)];
  await page.waitForTimeout(500);
  await button('Renew').click();
  await expect(text('This ad has been renewed already')).toBeVisible();
  await button('Close').click();
  await closeSheet(page, 'Renew Your Ad');
  await expect(renewed).not.toHaveCount(before);

  // Ends the seller's ads at this moment, while the cards still show them as active. The next
  // press is refused, and the list becomes empty without a reload by hand.
  for (const ad of market.state().ads.values()) if (ad.sellerId === 1) ad.ends = Math.floor(Date.now() / 1000);
  await renewed.first().click();
  await expect(text('This ad is no longer on sale')).toBeVisible();
  await expect(text("You Don't Have Any Active Ads")).toBeVisible();
});

test('an ad without an end date shows no "null"; empty statistics show the server’s message', async ({
  page,
  market,
}) => {
  // Lets the real answer through and changes one ad within its list. This is set up before the app
  // opens, so that the first load is already changed.
  await page.route('**/User/getItems/**', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    Object.assign(json.list[0], { valid_until: null, valid: null });
    await route.fulfill({ response, json });
  });
  market.plan({ method: 'User/getItemStats', answer: { message: 'Nobody has seen it yet' } });
  await openOwnAds(page);
  const { text } = onOwnAds(page);
  // Waits for the cards; on a list that hasn't loaded, the search for "null" would find nothing in
  // any case.
  await expect(page.getByRole('button', { name: 'Promote' }).first()).toBeVisible();
  await expect(page.getByText(/null/)).toHaveCount(0);
  await page
    .getByRole('button', { name: /^Statistics/ })
    .first()
    .click();
  await expect(text('Nobody has seen it yet')).toBeVisible();
  await expect(text('Statistics')).toBeVisible();
});
