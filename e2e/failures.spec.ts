/*
 * Runs one test for each row of `screens`, to show that a screen survives a bad reply to its first
 * request. A test plans the first failure, opens the screen and then presses "Try again" once per
 * remaining failure, each press meeting the next one. The last press gets a normal reply, and the
 * screen's own content has to appear. What counts as a failure differs by screen, as an empty
 * record or list is a valid reply for some.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { button, words } from './seen';
import { reportAd } from './ways';

/** What can come instead of the reply to a screen's first request. */
const ends = {
  dropped: { drop: true },
  refused: { answer: { error_msg: 'Not today' } },
  record: { answer: {} },
  list: { answer: [] },
  nothing: { text: '' },
  null: { text: 'null' },
};
/**
 * `Object.keys` returns plain strings, hence the cast. The order in `ends` is also the order in
 * which a test goes through the failures.
 */
const all = Object.keys(ends) as (keyof typeof ends)[];
/**
 * For example, `allBut('nothing', 'null')` leaves dropped, refused, record and list.
 */
const allBut = (...names: (keyof typeof ends)[]) => all.filter((name) => !names.includes(name));

type Screen = {
  screen: string;
  path: string;
  /** The button that opens the screen, or a function that does. */
  way?: string | ((page: Page) => Promise<void>);
  /**
   * The request that is made to fail and whose repetitions are counted.
   */
  method: string;
  /** The `ends` that count as failures here; the others are valid replies. All unless given. */
  failures?: (keyof typeof ends)[];
  /**
   * Has to be a text that comes with the loaded content, since its appearance ends the test.
   */
  shown: string | RegExp;
  /**
   * The button that leaves the screen: "Back" if omitted, `null` if the screen has none.
   */
  back?: string | null;
};

/**
 * Clicks the buttons one after another. Each click waits for its button, so no checks are needed
 * between screens, and `last()` prefers the screen opened most recently.
 */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await button(page, name).last().click();
}

const screens: Screen[] = [
  {
    screen: 'the home feed',
    path: '/',
    method: 'App/init',
    failures: allBut('nothing', 'null'),
    shown: 'Vehicles',
    back: null,
  },
  { screen: 'an ad from a link', path: '/am/item/1005', method: 'Item/getInfo', shown: 'Report This Ad' },
  {
    screen: 'the business directory',
    path: '/',
    way: 'Business pages',
    method: 'Business/getDirectory',
    failures: ['dropped', 'refused', 'nothing', 'null'],
    shown: 'Ararat Auto',
  },
  {
    screen: 'a story',
    path: '/',
    way: 'How to sell faster',
    method: 'Story/getData',
    shown: 'How to sell faster',
    back: 'Close',
  },
  {
    screen: 'the report of an ad',
    path: '/am/item/1005',
    way: reportAd,
    method: 'Item/getReportItemInfo',
    shown: 'Fraud',
  },
  {
    screen: 'the page with places',
    path: '/kit#Locations',
    way: 'One city on a page',
    method: 'Location/getList',
    shown: 'Yerevan',
  },
  {
    screen: 'the sheet with places',
    path: '/kit#Locations',
    way: 'One city',
    method: 'Location/getList',
    shown: 'Yerevan',
  },
  {
    screen: 'the contacts',
    path: '/account',
    way: (page) => press(page, 'Settings', 'Contact information'),
    method: 'User/getContacts',
    failures: ['dropped', 'refused', 'nothing', 'null'],
    shown: 'Phone numbers',
  },
  {
    screen: 'the account menu',
    path: '/account',
    method: 'User/getProfileData',
    shown: 'Wallet Number',
    back: null,
  },
  {
    screen: 'the profile',
    path: '/account',
    way: (page) => press(page, /^Ani Sargsyan/),
    method: 'User/getSettings',
    shown: 'Let buyers call me',
  },
  {
    screen: 'the sessions',
    path: '/account',
    way: (page) => press(page, 'Settings', 'Login and security', 'Where you are logged in'),
    method: 'User/getActiveSessionList',
    shown: 'This device',
  },
  { screen: 'the settings', path: '/account', method: 'User/getSettingsData', shown: 'Help', back: null },
  {
    screen: 'search results',
    path: '/',
    way: 'Cars',
    method: 'Category/getSectionItems',
    failures: ['dropped', 'nothing', 'null'],
    shown: 'Tavra',
  },
  {
    screen: 'reviews of somebody',
    path: '/u/ararat-auto',
    // The button's name ends with "review" or "reviews", so the pattern works for any count before
    // it.
    way: (page) => press(page, /reviews?$/),
    method: 'User/getReviews',
    failures: ['dropped', 'refused', 'nothing', 'null'],
    shown: 'Overall rating',
  },
  {
    screen: 'reviews to answer',
    path: '/account',
    way: 'Received reviews',
    method: 'User/getReceivedReviews',
    failures: ['dropped', 'refused', 'nothing', 'null'],
    shown: 'Reply',
  },
  {
    screen: 'the form of a review',
    path: '/write-review/2',
    method: 'User/getReviewForm',
    failures: ['dropped', 'refused', 'nothing', 'null'],
    shown: 'Select your rating',
    back: 'Close',
  },
];

/**
 * These names must equal the `screen` of a row exactly. A row that isn't found here is opened
 * signed out.
 */
const membersOnly = [
  'the account menu',
  'the contacts',
  'the form of a review',
  'the profile',
  'the report of an ad',
  'the sessions',
  'reviews to answer',
];

// The defaults replace `undefined` only, so `back: null` stays `null` and skips the check for a
// button.
for (const { screen, path, way, method, failures = all, shown, back = 'Back' } of screens) {
  test(`${screen}: after any failure of the first request there is a message, a way back and a retry`, async ({
    page,
    market,
  }) => {
    const asked = () => market.requests(method).length;
    const signedInAs = membersOnly.includes(screen) ? 'private' : undefined;
    // Planned before the app opens, as some screens send their first request at once.
    market.plan({ method, ...ends[failures[0]] });
    await openApp(page, { path, signedInAs });
    if (typeof way === 'string') await button(page, way).last().click();
    else await way?.(page);

    const retry = words(page, 'Try again').last();
    // The first failure is planned already, so the loop starts with the second, and `undefined`
    // stands for the normal reply. The directory, for instance, goes through refused, nothing,
    // null and then success: four presses.
    for (const next of [...failures.slice(1), undefined]) {
      await expect(retry).toBeVisible();
      await expect(words(page, 'Communication Failed').last()).toBeVisible();
      if (back) await expect(button(page, back).last()).toBeVisible();
      // A plan with nothing but the method replaces the failure and lets the reply through.
      market.plan(next ? { method, ...ends[next] } : { method });
      const before = asked();
      await retry.click();
      // The old message may still be visible after the click, so only a new request proves that
      // the press did something.
      await expect.poll(asked).toBeGreaterThan(before);
    }
    await expect(words(page, shown).last()).toBeVisible();
    await expect(retry).toHaveCount(0);
  });
}
