/*
 * Checks that the app recovers when it can't tell whether a change was saved. Tests plan a failure
 * for one method, make the change through the screens, close the error message and compare what
 * the app shows with the state of the marketplace. Two kinds of failure matter: with "lose" the
 * server makes the change but its answer is lost, with "drop" the request has no effect. Plans
 * limited to one use are consumed by the next matching call, so they are made just before the step
 * that should fail.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, holdRequest, test } from './fixtures';
import { back, button, message } from './seen';
import { chooseCategory, openOwnAds } from './ways';

// If an answer is lost, or people leave before it comes, the app shows the server's state.

const text = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).last();

const lose = (market: Marketplace, method: string) => market.plan({ method, times: 1, lose: true });

/**
 * Back closes the message alone. A form beneath it stays open with its text, which several tests
 * rely on.
 */
async function closeFailure(page: Page, words = 'There has been an error communicating with the server') {
  await expect(message(page)).toContainText(words);
  await back(page);
}

test('after a lost answer own ads are in the right list, which keeps its position', async ({ page, market }) => {
  // Sorted from the oldest, so these are the two oldest active ads. They stand at the end of the
  // list, where a jump back to the top would be noticed.
  const [last, other] = [...market.state().ads.values()]
    .filter(({ sellerId, status }) => sellerId === 1 && !status)
    .sort((a, b) => a.created - b.created)
    .map(({ title }) => title[0]);
  await openOwnAds(page);
  await expect(text(page, 'Active  38')).toBeVisible();
  // The label has two spaces before the number, so the last piece is taken: "Inactive  5" splits
  // into "Inactive", an empty piece and "5".
  const inactive = Number((await text(page, /^Inactive/).textContent())?.split(' ').at(-1));

  await page.mouse.move(195, 500);
  // One turn of the wheel may not reach the end, so it is repeated until the oldest ad is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(text(page, last)).toBeInViewport({ timeout: 300 });
  }).toPass();
  await text(page, other).locator('xpath=..').getByRole('button', { name: 'Options' }).click();
  await button(page, 'Deactivate').click();
  await expect(text(page, 'Deactivate Your Ad')).toBeVisible();
  lose(market, 'User/deactivateItem');
  // The options and the confirmation both have a button of this name. The last one confirms.
  await button(page, 'Deactivate').last().click();
  await closeFailure(page);
  await expect(text(page, 'Active  37')).toBeVisible();
  await expect(text(page, `Inactive  ${inactive + 1}`)).toBeVisible();
  // A late reload could still move the list, so its position is checked after a pause.
  await page.waitForTimeout(500);
  await expect(text(page, last)).toBeInViewport();

  await button(page, /^Inactive/).click();
  const activate = async () => {
    // The first button belongs to a card, the last to the confirmation that it opens.
    await button(page, 'Activate').first().click();
    await expect(text(page, 'Activate your ad')).toBeVisible();
    await button(page, 'Activate').last().click();
  };
  lose(market, 'User/activateItem');
  await activate();
  await closeFailure(page);
  await expect(text(page, 'Active  38')).toBeVisible();

  // The ad's term ends while its card still shows "Activate".
  for (const ad of market.state().ownAds.values()) ad.ends = 1;
  // The change was made behind the app's back, so the list still shows a single ad to republish.
  // The refused activation makes it load the real state, and the number rises to 2.
  await expect(button(page, 'Republish')).toHaveCount(1);
  await activate();
  await closeFailure(page, 'The term of this ad has ended. Republish it.');
  await expect(button(page, 'Republish')).toHaveCount(2);

  await button(page, 'Delete').first().click();
  await expect(text(page, 'Delete Ad')).toBeVisible();
  lose(market, 'User/deleteItem');
  await button(page, 'Delete').last().click();
  await closeFailure(page);
  // One less than at the start: the first deactivation added one, the activation took it away
  // again, the refused one changed nothing, and the deletion removed one.
  await expect(text(page, `Inactive  ${inactive - 1}`)).toBeVisible();
});

test('a session that was ended leaves the list, even if the answer is lost', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/account' });
  for (const row of ['Settings', 'Login and security', 'Where you are logged in'])
    await button(page, row).last().click();
  lose(market, 'User/logoutSession');
  await button(page, /Galaxy A15$/).click();
  await button(page, 'Log out from this session').click();
  await closeFailure(page);
  await expect(button(page, /Galaxy A15$/)).toHaveCount(0);
});

test('a resume entry is saved once, even if the answer is lost', async ({ page, market }) => {
  // Reads the job titles straight from the server's state, where a duplicate would show even if
  // the app hid it.
  const entries = () =>
    market
      .state()
      .accounts.get(1)
      ?.resume?.[1].map(({ values }) => values.job_title);
  const save = () => button(page, 'Save').click();
  const writeInVain = async (position: string) => {
    await text(page, 'Add Work Experience').click();
    await field(page, 'Position').fill(position);
    await field(page, 'Company').fill('Lavash House');
    // Planned after the form is filled in, so that no earlier call can use up the single failure.
    lose(market, 'User/getResumeEditWorkExperienceForm');
    await save();
    await closeFailure(page);
  };
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await button(page, /^Resume/).click();
  await expect(text(page, 'Add Work Experience')).toBeVisible();
  // The resume to compare with can't be loaded when the form opens, and is loaded again on saving.
  market.plan({ method: 'User/getResume', times: 1, drop: true });
  await writeInVain('Cook');
  await back(page);
  await expect(text(page, 'Cook')).toBeVisible();

  await writeInVain('Baker');
  await expect(field(page, 'Position')).toHaveValue('Baker');
  // The server already has "Baker", though the app was never told. Saving the changed form must
  // replace that entry, not add a third one.
  await field(page, 'Position').fill('Head baker');
  await save();
  await expect(text(page, 'Head baker')).toBeVisible();
  expect(entries()).toEqual(['Cook', 'Head baker']);

  // If the resume can't be reloaded after a change, the cached one isn't shown as the new one.
  market.plan({ method: 'User/getResume', times: 1, drop: true });
  await text(page, 'Add Personal Information').click();
  await field(page, 'Name').fill('Ani Sargsyan');
  await save();
  // The change itself was saved. Only loading the resume afterwards failed, so trying again is
  // enough to show the new name.
  await text(page, 'Try again').click();
  await expect(text(page, 'Ani Sargsyan')).toBeVisible();
});

test('the posting form shows the resume that the server has, even if the answer to a change is lost', async ({
  page,
  market,
}) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Jobs', 'Resumes');
  await text(page, 'Add Personal Information').click();
  await field(page, 'Name').fill('Ani Sargsyan');
  lose(market, 'User/getResumeEditPersonalInfoForm');
  await button(page, 'Save').click();
  await closeFailure(page);
  await back(page);
  await expect(text(page, 'Ani Sargsyan')).toBeVisible();

  await text(page, 'Edit').click();
  await field(page, 'Name').fill('Ani S.');
  // This time the loading of the resume fails, not the call that saves the name. After the message
  // the form still shows the former name.
  market.plan({ method: 'User/getResume', times: 1, drop: true });
  await button(page, 'Save').click();
  await closeFailure(page);
  await expect(text(page, 'Ani Sargsyan')).toBeVisible();
});

test('the account menu shows a new name, even if people went back before it was saved', async ({ page }) => {
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await button(page, /^Ani/).click();
  await field(page, 'Name').fill('Ani S.');
  // Holds the request until send() is called, so people are back in the menu before the server
  // hears of the new name.
  const send = await holdRequest(page, 'User/saveSettings');
  await button(page, 'Save').click();
  await back(page);
  await expect(button(page, /^Ani Sargsyan/)).toBeVisible();
  send();
  // The escaped dot and the space after it matter: "Ani Sargsyan" can't match this pattern, so the
  // old name doesn't pass for the new one.
  await expect(button(page, /^Ani S\. /)).toBeVisible();
});

test('a review is published once and then confirmed, even if the answer is lost and the app restarts', async ({
  page,
  market,
}) => {
  const written = () => market.state().reviews.filter(({ authorId }) => authorId === 1).length;
  const before = written();
  await openApp(page, { signedInAs: 'private', path: '/write-review/2' });
  await page.getByRole('radio', { name: 'Good', exact: true }).click();
  await field(page, 'Your Review').fill('As told');
  // This request never takes effect, so the first attempt leaves no review behind.
  market.plan({ method: 'User/sendReview', times: 1, drop: true });
  await button(page, 'Send').click();
  await closeFailure(page);

  lose(market, 'User/sendReview');
  // The newest plan is used first: only the look after the lost answer fails.
  market.plan({ method: 'User/getReviewCounters', times: 1, drop: true });
  // This plan lets the look before sending succeed and is then used up, which leaves the failing
  // one for the look after it. The app then can't find out whether the review exists and has to
  // report an error.
  market.plan({ method: 'User/getReviewCounters', times: 1 });
  await button(page, 'Send').click();
  await closeFailure(page);
  expect(written()).toBe(before + 1);
  // Loading the page anew restarts the app. The text has to survive, as the review isn't confirmed
  // yet.
  await page.goto('/write-review/2');
  await expect(field(page, 'Your Review')).toHaveValue('As told');
  await button(page, 'Send').click();
  await expect(text(page, 'Thank you! Your rating has been submitted.')).toBeVisible();
  // The second press got its confirmation without a second review on the server.
  expect(written()).toBe(before + 1);
});

test('a contact is saved once, even if the answer is lost, and people can then post an ad', async ({
  page,
  market,
}) => {
  const contacts = market.state().accounts.get(1)?.contacts;
  // Empties the list in place. The constant still refers to the server's own list, so the count at
  // the end sees what was saved.
  contacts?.splice(0);
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await button(page, 'Verify').click();
  await button(page, 'Add Phone Number').click();
  await field(page, 'Phone Number').fill('77123456');
  await button(page, 'Receive Code').click();
  lose(market, 'User/confirmPhoneCode');
  await expect(field(page, 'Verification Code')).toBeVisible();
  // The code is read from the server's state. Filling it in is enough to send it, so no button is
  // pressed.
  await field(page, 'Verification Code').fill(market.state().codes['+37477123456']);
  // No error is expected here: the app finds the number among the saved contacts despite the lost
  // answer.
  await expect(button(page, /77 12-34-56/)).toBeVisible();
  await back(page);
  await expect(text(page, 'What type of posting would you like to add')).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Settings').click();
  await button(page, 'Contact information').click();
  await button(page, 'Add Phone Number').last().click();
  await field(page, 'Skype').fill('ani.skype');
  lose(market, 'User/saveOtherContactInfo');
  await button(page, 'Save').click();
  await expect(button(page, 'ani.skype')).toBeVisible();
  // The phone number and the Skype name, once each. A repeated save would make it three.
  expect(contacts).toHaveLength(2);
});
