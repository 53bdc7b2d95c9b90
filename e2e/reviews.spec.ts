/*
 * Covers writing, reading and answering reviews, from the pages of businesses, the account page,
 * links and notifications. Tests prepare `market.state()` before the app opens, act on the page,
 * and then compare both the screen and the recorded requests. The requests matter as much as the
 * screen, since they show what was loaded again, in which order, and that nothing was sent twice.
 * Where a reply must come late, a gate or a delay holds it while the test goes on.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { button, message, words } from './seen';

const star = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const text = (page: Page) => page.getByRole('textbox', { name: 'Your Review' });

/** The reply button below a review. */
const reply = (page: Page, review: string) =>
  words(page, review).last().locator('xpath=following::*[@role="button"][1]').filter({ hasText: 'Reply' });

const asked = (market: Marketplace, method: string) => market.requests(`User/${method}`);
/**
 * The page numbers in the order in which they were requested, so repeated loads stay visible.
 */
const pages = (market: Marketplace, method: string) => asked(market, method).map(({ query }) => Number(query.pg));
/**
 * Each request stays a list of "name=value" entries, so a review's text can contain any character
 * without blurring where a field ends.
 */
const sentParts = (market: Marketplace, method: string) =>
  asked(market, method).map(({ parts }) => parts.map(({ name, value }) => `${name}=${value}`));
/**
 * What the form sends when nothing was filled in. A filled one sends these entries first and its
 * own fields after them.
 */
const untouched = ['_form_confirm=0', 'form0_form_visited=1', '_form_action=Send'];

/**
 * The wheel acts on what is under the mouse, so the mouse is first put over the list. Each round
 * checks before it scrolls by 250 pixels, so the list isn't moved any further once the goal is
 * reached.
 */
async function scrollTo(page: Page, isReached: () => Promise<boolean> | boolean) {
  await page.mouse.move(195, 500);
  await expect
    .poll(
      async () => {
        const isThere = await isReached();
        if (!isThere) await page.mouse.wheel(0, 250);
        return isThere;
      },
      { intervals: [100] },
    )
    .toBe(true);
}

/** Opens the reviews of a business. */
async function openReviews(page: Page) {
  await openApp(page, { path: '/u/ararat-auto', signedInAs: 'private' });
  // Matches "1 review" as well as "12 reviews". The small "r" keeps "Write a Review" out.
  await button(page, /reviews?$/).click();
}

async function openOwnReviews(page: Page, row: string, signedInAs: 'private' | 'professional' = 'private') {
  await openApp(page, { path: '/account', signedInAs });
  await button(page, row).click();
}

test('the first review of a business shows on its page as soon as it is published', async ({ page, market }) => {
  market.state().reviews = [];
  await openReviews(page);
  await expect(words(page, 'Be the first to leave a review.')).toBeVisible();
  await button(page, 'Write a Review').click();

  await button(page, 'Send').click();
  await expect(message(page)).toContainText('Choose from one to five stars.');
  // An empty form isn't stopped by the app: it is sent, and the marketplace's reply brings the
  // message about the stars.
  expect(sentParts(market, 'sendReview')).toEqual([untouched]);
  await page.keyboard.press('Escape');

  await star(page, 'Average').click();
  await text(page).fill('All fine, “as told”');
  // A failed reload leaves the form as it is.
  market.plan({ method: 'User/getReviewForm', drop: true });
  await button(page, 'What came of it').click();
  await page.getByRole('radio', { name: 'The deal went through' }).click();
  await expect(star(page, 'Average')).toBeChecked();
  await expect(text(page)).toHaveValue('All fine, “as told”');
  await expect(words(page, 'The deal went through')).toBeVisible();

  // `errors: []` is added to a successful reply and must be read as no errors. The delay keeps the
  // first request pending while the second click of the double click arrives.
  market.plan({ method: 'User/sendReview', times: 1, delay: 500, merge: { errors: [] } });
  await button(page, 'Send').dblclick();
  await expect(words(page, 'Your review has been published.')).toBeVisible();
  // The first request was the refused empty form, so it is skipped. Three stars are "Average", and
  // outcome 0 is the deal that went through.
  expect(sentParts(market, 'sendReview').slice(1)).toEqual([
    [...untouched, 'rating=3', 'review=All fine, “as told”', 'outcome=0'],
  ]);
  await button(page, 'Close').click();
  await expect(words(page, 'All fine, “as told”')).toBeVisible();
  await expect(words(page, 'Be the first to leave a review.')).toHaveCount(0);
});

test('a page of reviews that couldn’t be loaded has a retry, and those before it stay', async ({ page, market }) => {
  // Page 1 is loaded, page 2 fails.
  market.plan({ method: 'User/getReviews', times: 1, status: 500 });
  // Changes nothing in the reply. Being added last, it is used for page 1, which leaves the
  // failure above for page 2.
  market.plan({ method: 'User/getReviews', times: 1, merge: {} });
  await openReviews(page);
  await scrollTo(page, () => words(page, 'Try again').isVisible());
  await words(page, 'Try again').click();
  await scrollTo(page, () => pages(market, 'getReviews').includes(3));
  // Page 2 appears twice, for the failure and the retry. A second 1 would mean that the retry had
  // started the list over.
  expect(pages(market, 'getReviews')).toEqual([1, 2, 2, 3]);
  await page.mouse.wheel(0, -20_000);
  await expect(words(page, 'Overall rating')).toBeVisible();
});

test('a link to another user opens a new review above the half-written one, which stays', async ({ page, market }) => {
  await openApp(page, { path: '/write-review/2', signedInAs: 'private' });
  await star(page, 'Good').click();
  await text(page).fill('Half a thought about Aram');
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/write-review/3');
  // Locators by role skip hidden elements, so with two forms open they mean the upper one, and
  // after Escape the lower one again.
  await expect(text(page)).toHaveValue('');
  await expect(star(page, 'Good')).not.toBeChecked();
  expect(asked(market, 'getReviewForm').at(-1)?.query.id).toBe('3');
  await page.keyboard.press('Escape');
  await expect(text(page)).toHaveValue('Half a thought about Aram');
  await expect(star(page, 'Good')).toBeChecked();
});

test('people without a phone number confirm one, and then get the review form', async ({ page, market }) => {
  const account = market.state().accounts.get(1);
  // Has to happen before the app opens, so that it loads an account without a phone number.
  if (account) account.contacts = [];
  await openReviews(page);
  await button(page, 'Write a Review').click();
  await expect(words(page, 'confirm a phone number of yours first')).toBeVisible();
  await button(page, 'Verify').click();
  await button(page, 'Add Phone Number').click();
  await page.getByLabel('Phone Number').filter({ visible: true }).fill('77123456');
  await button(page, 'Receive Code').click();
  // The code exists only after the marketplace has handled the request. Its key is the typed
  // number with +374 in front.
  await expect.poll(() => market.state().codes['+37477123456']).toBeTruthy();
  // No button is pressed after this: a complete code is enough to get on to the review form.
  await page.getByLabel('Verification Code').filter({ visible: true }).fill(market.state().codes['+37477123456']);
  await expect(star(page, 'Good')).toBeVisible();
});

test('a notification opens the reviews that people wrote, and loads no others', async ({ page, market }) => {
  market.plan({ method: 'User/getReviewCounters', times: 1, answer: [] });
  // Used before the plan above it: the first load fails, and "Try again" gets an empty list in
  // place of counters. The tabs must show even so.
  market.plan({ method: 'User/getReviewCounters', times: 1, status: 500 });
  // High enough for the whole list.
  await page.setViewportSize({ width: 390, height: 5000 });
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, /^Notifications/).click();
  // Two levels up from the text is the element that also holds this notification's own "See".
  await words(page, 'Your review was answered.').locator('xpath=../..').getByText('See').click();
  await button(page, 'Try again').click();
  await expect(button(page, 'Left')).toBeVisible();
  await expect(words(page, 'Lilit Avetisyan').first()).toBeVisible();
  const methods = market.requests().flatMap(({ method }) => (/Review/.test(method) ? [method] : []));
  // A set keeps the order of first appearance, so this checks the order as well as that no other
  // review method was called.
  expect([...new Set(methods)]).toEqual(['User/getReviewCounters', 'User/getLeftReviews']);
});

test('after a review, the suggestions and the numbers on the tabs are updated', async ({ page, market }) => {
  const conversation = market.state().conversations.find(({ between }) => between.includes(1) && between.includes(2));
  // The time is in seconds, hence the division. A message from just now makes this conversation
  // the latest, and its other person the first suggestion.
  conversation?.messages.push({ fromId: 2, text: 'Thank you', time: Date.now() / 1000 });
  await openOwnReviews(page, 'Leave a review');
  await expect(button(page, /^Write a Review: /).first()).toHaveAccessibleName('Write a Review: Aram Petrosyan');
  await expect(button(page, /^Leave a Review\s+4$/)).toBeVisible();
  await button(page, 'Write a Review: Mariam Grigoryan').click();
  await star(page, 'Excellent').click();
  await text(page).fill('Thank you');
  await button(page, 'Send').click();
  await expect(words(page, 'Your review has been published.')).toBeVisible();
  // The suggestions load at the start, after publishing and once more after closing. The 2 has to
  // be seen before "Close" is pressed, because that brings the third.
  await expect.poll(() => asked(market, 'getReviewSuggestions').length).toBe(2);
  await button(page, 'Close').click();
  await expect(button(page, /^Leave a Review\s+3$/)).toBeVisible();
  await expect(words(page, 'Mariam Grigoryan')).toHaveCount(0);
  await expect.poll(() => asked(market, 'getReviewSuggestions').length).toBe(3);
});

test('a review shows even if people went back before it was published', async ({ page, market }) => {
  await openReviews(page);
  await scrollTo(page, () => pages(market, 'getReviews').includes(2));
  await button(page, 'Write a Review').click();
  await star(page, 'Bad').click();
  await text(page).fill('Sent in a hurry');
  // Hides the `reply` helper from above within this test.
  const reply = createGate();
  market.plan({ method: 'User/sendReview', times: 1, until: reply.opened });
  await button(page, 'Send').click();
  // Leaving earlier could come before the request is even sent, which would be a different case.
  await expect.poll(() => asked(market, 'sendReview').length).toBe(1);
  await page.keyboard.press('Escape');
  await expect(button(page, 'Send')).toHaveCount(0);
  reply.open();
  await expect(words(page, 'Sent in a hurry')).toBeInViewport();
});

test('a reply far down the list shows there, and a failed reload removes nothing', async ({ page, market }) => {
  // The nineteenth review of this user. With fewer of them, `Object.assign` would throw on
  // `undefined`, so the test depends on the marketplace's initial reviews.
  const review = market.state().reviews.filter(({ userId }) => userId === 2)[18];
  Object.assign(review, { text: 'The last one of the second page', reply: undefined });
  await openOwnReviews(page, 'Received reviews', 'professional');
  await expect(button(page, 'Reply').first()).toBeVisible();
  const text = words(page, 'The last one of the second page');
  // The count comes first because `boundingBox` would wait for an element that isn't loaded yet.
  // Without a box, `?? 600` gives 600 < 600, which is false, and the scrolling goes on.
  const isOnScreen = async () => !!(await text.count()) && ((await text.boundingBox())?.y ?? 600) < 600;
  await scrollTo(page, isOnScreen);

  // From here on each load of the list fails, so the new reply can't come from a reloaded page.
  market.plan({ method: 'User/getReceivedReviews', drop: true });
  await reply(page, 'The last one of the second page').click();
  await page.getByRole('textbox', { name: 'Your reply' }).fill('You are welcome');
  await button(page, 'Reply').click();
  await expect(words(page, 'Your reply has been published.')).toBeVisible();
  // The reload begins at page 1, and its failure must neither empty the list nor cut off the
  // second page.
  await expect.poll(() => pages(market, 'getReceivedReviews').slice(-1)).toEqual([1]);
  await button(page, 'Close').click();
  await expect(words(page, 'You are welcome')).toBeVisible();
  await expect(words(page, 'The last one of the second page')).toBeVisible();
});
