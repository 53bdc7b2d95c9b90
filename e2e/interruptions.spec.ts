/*
 * Checks that people lose nothing when something interrupts them: a tap on the tab that is already
 * open, or a notification. Notifications are simulated by an event sent to the app, whose data
 * says whether to open an ad, a conversation or the user's own ads. What they open lies above the
 * current screen, so the tests then go back and look for the text, form or list that was there
 * before. Where an answer arrives during the interruption, a gate holds it until the screen that
 * sent the request is covered or closed.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, sendToApp, test } from './fixtures';
import { back, button, goBackTo, settled, words } from './seen';
import { editAd, openOwnAds } from './ways';

/**
 * A name given as a string also matches a part of the label, so "Messages" still finds a tab that
 * shows a count of unread ones.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * Counts only visible fields, so a form that is covered by another screen is not found.
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true });
/**
 * `type: 'post_detail'` with a `post_id` opens an ad, `type: 'my_ads'` the user's own ads, and
 * `sid` with a `name` a conversation.
 */
const tapPush = (page: Page, data: Record<string, string>) => sendToApp(page, 'kelvo:push-tap', { data });

test('a tap on the open tab closes menus, but nothing that people are filling in', async ({ page }) => {
  await openApp(page, { path: '/account', signedInAs: 'business' });
  const profile = tab(page, 'Profile');
  const openMenu = () => button(page, /^Ararat Auto/).click();
  await openMenu();
  await expect(words(page, 'My account')).toBeVisible();
  await profile.click();
  await expect(words(page, 'My account')).toHaveCount(0);

  await openMenu();
  await button(page, 'Business page').click();
  await field(page, 'Name').fill('Ararat');
  await profile.click();
  await profile.press('Enter');
  // Without this pause the value could be checked before the presses on the tab have had any
  // effect.
  await settled(page);
  await expect(field(page, 'Name')).toHaveValue('Ararat');
  await button(page, 'Save').click();
  await expect(words(page, 'My account')).toBeVisible();
  await profile.click();

  await button(page, /^Ads/).click();
  await editAd(page);
  await field(page, 'Price').fill('77');
  await button(page, 'Next').click();
  await expect(button(page, 'Save')).toBeVisible();
  await profile.click();
  await settled(page);
  // This button belongs to the preview, so the click fails if the press on the tab has closed it.
  await button(page, 'Save').click();
  await expect(words(page, '77 ֏')).toBeVisible();
});

test('conversations and ads open above what people are doing, and Back leads there', async ({ page }) => {
  await openApp(page, { path: '/write-review/2', signedInAs: 'private' });
  const review = page.getByRole('textbox', { name: 'Your Review' }).filter({ visible: true });
  await review.fill('All fine');

  await tapPush(page, { type: 'post_detail', post_id: '1005' });
  await expect(button(page, 'Message')).toBeVisible();
  await tapPush(page, { sid: 'c1', name: 'Narek' });
  await expect(page.getByRole('heading', { name: 'Narek' })).toBeVisible();
  // The next conversation takes the place of this one.
  await tapPush(page, { sid: 'c4', name: 'Aram' });
  await expect(page.getByRole('heading', { name: 'Aram' })).toBeVisible();
  // One step from the second conversation leads to the ad, which shows that the first conversation
  // isn't kept beneath.
  await back(page);
  await expect(button(page, 'Message')).toBeVisible();
  await back(page);
  await expect(review).toHaveValue('All fine');
});

test('an ad that opens from the tabs lies above the favorites, and the other tabs stay as they are', async ({
  page,
}) => {
  await openOwnAds(page);
  await tapPush(page, { type: 'post_detail', post_id: '1005' });
  await expect(button(page, 'Message')).toBeVisible();
  await back(page);
  // The ad was opened from the user's own ads in the Profile tab, but Favorites is the tab beneath
  // it. Profile must still show the same list afterwards.
  await expect(page.getByRole('tab', { name: 'Favorites', selected: true })).toBeVisible();
  await tab(page, 'Profile').click();
  await expect(button(page, /^Active/).last()).toBeVisible();
});

test('the user’s ads open above one that is being edited, and each has a form of its own', async ({ page }) => {
  await openOwnAds(page);
  await editAd(page, 0);
  await field(page, 'Price').fill('77');
  await tapPush(page, { sid: 'c4', name: 'Aram' });
  await expect(page.getByRole('heading', { name: 'Aram' })).toBeVisible();
  await back(page);
  await tapPush(page, { type: 'my_ads' });
  await expect(button(page, /^Active/).last()).toBeVisible();
  // Edits another ad than before, so a form shared by both would show 88 instead of 77 at the end.
  await editAd(page, 1);
  await field(page, 'Price').fill('88');
  // The first step leaves the second form, the next one the list that the notification opened. The
  // first form is beneath.
  await back(page);
  await back(page);
  await expect(field(page, 'Price')).toHaveValue('77');
});

/** Posts a draft from My Ads. The returned function lets the server answer. */
async function postDraft(page: Page, market: Marketplace) {
  await openOwnAds(page);
  await button(page, /^Drafts/).click();
  await editAd(page);
  await button(page, 'Next').click();
  await expect(button(page, 'Post')).toBeVisible();
  const { open, opened } = createGate();
  market.plan({ method: 'User/itemAddSubmit', times: 1, until: opened });
  // Has to start before the click, so that the answer can't be missed.
  const answered = answerTo(page, 'User/itemAddSubmit');
  await button(page, 'Post').click();
  // Returns a function because an async function that returned the promise itself would wait for
  // it: `await postDraft()` would then never end, as the gate is still closed.
  return () => {
    open();
    return answered;
  };
}

test('an ad posted while a notification covers its preview is confirmed when people are back', async ({
  page,
  market,
}) => {
  const answer = await postDraft(page, market);
  await tapPush(page, { type: 'my_ads' });
  // The answer may only arrive once the preview is covered, as that is the case under test.
  await expect(button(page, 'Post')).toHaveCount(0);
  await answer();
  await expect(button(page, /^Active/).last()).toBeVisible();
  await back(page);
  await expect(words(page, 'Your ad has been posted')).toBeVisible();
});

test('an ad whose preview is closed is confirmed once people close the conversation that they have opened', async ({
  page,
  market,
}) => {
  const answer = await postDraft(page, market);
  // Closes the preview while the server still holds back its answer.
  await goBackTo(page, button(page, /^Drafts/));
  await tapPush(page, { sid: 'c4', name: 'Aram' });
  await expect(page.getByRole('heading', { name: 'Aram' })).toBeVisible();
  await answer();
  // The app has its answer by now, so the confirmation is being kept until the conversation is
  // closed.
  await expect(words(page, 'Your ad has been posted')).toHaveCount(0);
  await back(page);
  await expect(words(page, 'Your ad has been posted')).toBeVisible();
});

test('the preview and the saving of an ad end when people are back from a notification', async ({ page, market }) => {
  await openOwnAds(page);
  await editAd(page, 0);
  await field(page, 'Price').fill('77');
  // Both steps send the same request: "Next" leads to the preview, "Save" stores the ad. `as
  // const` keeps each pair a tuple, so that the label and the data have types of their own.
  for (const [step, notification] of [
    ['Next', { sid: 'c4', name: 'Aram' }],
    ['Save', { type: 'my_ads' }],
  ] as const) {
    const { open, opened } = createGate();
    market.plan({ method: 'User/itemEditSubmit', times: 1, until: opened });
    const answered = answerTo(page, 'User/itemEditSubmit');
    await button(page, step).click();
    await tapPush(page, notification);
    // Notifications open what they are about after 2 seconds.
    await expect(button(page, step)).toHaveCount(0);
    open();
    await answered;
    // After the first round this has to lead to the preview, or the second round finds no "Save".
    await back(page);
  }
  await expect(words(page, '77 ֏')).toBeVisible();
  // The form is closed as well, so people are back in the list with the new price.
  await expect(field(page, 'Price')).toHaveCount(0);
});
