/*
 * Checks the sheets that slide over a screen: the shared ones on a page of the kit, then the login
 * and the announcements in the app itself. The kit page lists the answers that its sheets have
 * returned, and `expectAnswers` compares that whole list, so an answer too many fails as surely as
 * a missing one. The announcements depend on what `App/init` offers, on what the device has stored
 * as seen, and on what people do before the answer arrives.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, test } from './fixtures';
import { back, button } from './seen';
import { tapTwice } from './ways';

/**
 * `answers` is the full list since the page was opened, written as JSON with spaces between the
 * entries. The text only has to be attached, not in view.
 */
const expectAnswers = (page: Page, answers: string) =>
  expect(page.getByText(`Answers: ${answers}`, { exact: true })).toBeAttached();

test.describe('shared sheets', () => {
  // Opened anew for each test, so that the list of answers starts empty.
  test.beforeEach(({ page }) => openApp(page, { path: '/kit#AppSheets' }));

  test('a confirmation counts once, even after a double tap; back gives no answer', async ({ page }) => {
    await button(page, 'Confirmation').click();
    await button(page, 'Delete').dblclick();
    await expect(button(page, 'Delete')).toHaveCount(0);
    await expectAnswers(page, '"confirmed"');

    await button(page, 'Confirmation').click();
    // Going back works only on a sheet that has opened, so this waits until it is in view.
    await expect(button(page, 'Delete')).toBeInViewport();
    await back(page);
    await expect(button(page, 'Delete')).toHaveCount(0);
    await button(page, 'Confirmation').click();
    await button(page, 'Cancel').click();
    // Back left no trace: "cancelled" directly follows "confirmed".
    await expectAnswers(page, '"confirmed" "cancelled"');
  });

  test('only one action is taken, even after a double tap; "Cancel" takes none', async ({ page }) => {
    await button(page, 'Actions').click();
    // A trial click waits until the button can be pressed and has stopped moving, but doesn't
    // press it. The two quick taps then meet a sheet at rest.
    await button(page, 'Cancel').click({ trial: true });
    // Beneath "Cancel" is the button for an announcement, which the second tap must not press.
    await tapTwice(button(page, 'Cancel'));
    await expect(button(page, 'Share')).toHaveCount(0);
    // Gives an announcement time to open, as its absence would otherwise be checked too early.
    await page.waitForTimeout(500);
    await expect(button(page, 'Go to my ads')).toHaveCount(0);
    await button(page, 'Actions').click();
    await button(page, 'Report').dblclick();
    await expect(button(page, 'Report')).toHaveCount(0);
    // "Cancel" added nothing, and the double tap on "Report" added its answer once.
    await expectAnswers(page, '1');
  });

  test('above the limit the first choice drops out; no choice, a reset and a cancel differ', async ({ page }) => {
    const option = (name: string) => page.getByRole('checkbox', { name });
    await button(page, 'Two choices').click();
    // Two is the limit, so the third choice pushes out "Option A" and leaves b and c.
    for (const name of ['Option A', 'Option B', 'Option C']) await option(name).click();
    await expect(option('Option A')).not.toBeChecked();
    await button(page, 'Save').click();
    await expectAnswers(page, '["b","c"]');

    await button(page, 'Two choices').click();
    await expect(option('Option C')).not.toBeChecked();
    // Choosing an option and taking it back ends with no choice, which is saved as "". A reset
    // further down is saved as [], so code that reads the answer can tell them apart.
    await option('Option A').click();
    await option('Option A').click();
    await button(page, 'Save').click();
    await expectAnswers(page, '["b","c"] ""');

    await button(page, 'Two choices').click();
    await option('Option A').click();
    await button(page, 'Reset').click();
    await button(page, 'Save').click();
    await expectAnswers(page, '["b","c"] "" []');

    await button(page, 'Two choices').click();
    await option('Option A').click();
    await button(page, 'Cancel').click();
    await expect(option('Option A')).toHaveCount(0);
    // The same list as before: the choice made before "Cancel" was dropped.
    await expectAnswers(page, '["b","c"] "" []');
  });

  test('the current choice is marked; a new one is saved by "Save" or, in some sheets, by the tap itself', async ({
    page,
  }) => {
    await button(page, 'One choice').click();
    await expect(page.getByRole('radio', { name: 'Blue' })).toBeChecked();
    await expect(page.getByRole('radio')).toHaveText(['2018', '2019', 'Red', 'Blue']);
    await page.getByRole('radio', { name: 'Red' }).click();
    // A second tap doesn't take the choice back.
    await page.getByRole('radio', { name: 'Red' }).click();
    await button(page, 'Save').click();
    await button(page, 'Choice at a tap').click();
    await page.getByRole('radio', { name: 'Option B' }).click();
    await expectAnswers(page, '1 "b"');
    await expect(page.getByRole('radio')).toHaveCount(0);
    await button(page, 'Choice at a tap').click();
    // "Option A" is already the current choice. Tapping it closes the sheet but adds no answer.
    await page.getByRole('radio', { name: 'Option A', checked: true }).click();
    await expect(page.getByRole('radio')).toHaveCount(0);
    await expectAnswers(page, '1 "b"');
  });

  test('a time is returned unchanged or as picked', async ({ page }) => {
    await button(page, 'Time').click();
    await button(page, 'Save').click();
    await expectAnswers(page, '"09:10"');
    await button(page, 'Time').click();
    await page.getByRole('combobox').selectOption('17:30');
    await button(page, 'Save').click();
    await expectAnswers(page, '"09:10" "17:30"');
  });

  test('the identity sheet opens offline, and loads its content after a retry', async ({ page, market }) => {
    market.plan({ method: 'User/getImidInfoBanner', drop: true });
    await button(page, 'Identity').click();
    await expect(button(page, 'Try again')).toBeVisible();
    // The plan would drop the retry as well, so it has to go first.
    market.reset();
    await button(page, 'Try again').click();
    await page.getByText('Learn more about imID').click();
    await button(page, 'Continue with imID').click();
    await expect(button(page, 'Continue with imID')).toHaveCount(0);
    // "Learn more" answers with an address on the market server and leaves the sheet open, so
    // "continued" can follow.
    await expectAnswers(page, `${JSON.stringify(`${market.url}imid`)} "continued"`);
  });
});

test('the login sheet closes before the login opens, and back only closes it', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: 'Messages' }).click();
  await button(page, 'Login').click();
  await expect(page.getByText('Sign in to Kelvo')).toBeInViewport();
  await back(page);
  await expect(page.getByText('Sign in to Kelvo')).toHaveCount(0);

  await button(page, 'Login').click();
  // The second tap falls into the time in which the sheet is closing, and must not disturb the way
  // to the login.
  await button(page, 'Login with email or phone').dblclick();
  await expect(page.getByText('Sign in to Kelvo')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Login' }).filter({ visible: true }).first()).toBeVisible();
});

test('an announcement opens as a sheet on the first screen, even if it comes at once', async ({ page, market }) => {
  const features = [{ type: 2, title: 'Ads that renew themselves' }];
  market.plan({ method: 'App/init', merge: { featureAnnouncments: { 2: [5] } } });
  market.plan({ method: 'App/getFeatureAnnouncements', answer: [{ id: 5, title: '', features }] });
  await openApp(page);
  await expect(page.getByRole('heading', { name: 'Ads that renew themselves' })).toBeInViewport();
});

/**
 * The text completes the name of a test, and the function does what keeps the announcement from
 * opening at once.
 */
const interruptible: [what: string, begin: (page: Page) => Promise<void>][] = [
  ['left its screen', (page) => page.getByRole('tab', { name: 'Messages' }).click()],
  ['began to type', (page) => page.getByRole('textbox', { name: 'Search' }).fill('so')],
  [
    'opened a sheet',
    async (page) => {
      await button(page, 'Add to Favorites').first().click();
      await expect(page.getByText('Sign in to Kelvo')).toBeInViewport();
    },
  ],
];
for (const [what, begin] of interruptible) {
  test(`an announcement that comes after people ${what} opens at their next visit`, async ({ page, market }) => {
    const reply = createGate();
    const answer = [{ id: 5, title: 'Announcement 5', features: [] }];
    market.plan({ method: 'App/init', merge: { featureAnnouncments: { 2: [5] } } });
    market.plan({ method: 'App/getFeatureAnnouncements', answer, until: reply.opened });
    await openApp(page);
    // Starts to listen before the gate opens, since an answer that came earlier would be missed.
    // It is awaited further down.
    const late = answerTo(page, 'App/getFeatureAnnouncements');
    await begin(page);
    reply.open();
    // The announcement must have arrived while people are busy. Otherwise it might simply open
    // late, and the test would show nothing about the next visit.
    await late;
    await back(page);
    await page.getByRole('tab', { name: 'Messages' }).click();
    // Leaving the homepage and returning to it counts as the next visit.
    await page.getByRole('tab', { name: 'Homepage' }).click();
    // Announcements open only once, so this one can't have opened before.
    await expect(page.getByRole('heading', { name: 'Announcement 5' }).first()).toBeVisible();
  });
}

test('the homepage opens the latest announcement that people haven’t seen, once', async ({ page, market }) => {
  const group = (id: number) => ({ id, title: `Announcement ${id}`, features: [] });
  const shown = () => page.evaluate(() => JSON.parse(localStorage.getItem('root7/feed') ?? '{}'));
  market.plan({ method: 'App/init', merge: { featureAnnouncments: { 2: [5, 7] } } });
  market.plan({ method: 'App/getFeatureAnnouncements', answer: [5, 7, 9].map(group) });
  // 5 is stored as seen, so 7 is the new one that makes the app ask for announcements.
  await openApp(page, { stored: { feed: { featureAnnouncementsIdsByScreenIndex: { 2: [5] } } } });
  await expect(page.getByRole('heading', { name: 'Announcement 9' }).first()).toBeVisible();
  // The answer has 5, 7 and 9. The app opens 9 and stores just that one in addition to 5; 7 is
  // passed over, and doesn't open after "Close" either.
  await expect.poll(shown).toEqual({ featureAnnouncementsIdsByScreenIndex: { 2: [5, 9] } });
  await button(page, 'Close').click();
  await expect(page.getByRole('heading', { name: /^Announcement/ })).toHaveCount(0);

  // The reset has to empty the record of requests, too, because the first load did ask for
  // announcements.
  market.reset();
  market.plan({ method: 'App/init', merge: { featureAnnouncments: { 2: [5, 9] } } });
  await page.reload();
  await page.getByRole('tab', { name: 'Messages' }).click();
  await page.getByRole('tab', { name: 'Homepage' }).click();
  // A request that must not happen can't be waited for, so this leaves it time to appear.
  await page.waitForTimeout(1200);
  expect(market.requests().map(({ method }) => method)).not.toContain('App/getFeatureAnnouncements');
});
