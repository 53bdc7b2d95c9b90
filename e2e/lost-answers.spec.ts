import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, sendSlowly, test } from './fixtures';
import { chooseCategory, openOwnAds } from './ways';

/** What was changed without an answer, or after the person had left, shows as the server has it. */

const FAILED = 'There has been an error communicating with the server';

const on = (page: Page) => ({
  text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).last(),
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last(),
  buttons: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }),
  field: (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).last(),
});

const lose = (market: Marketplace, method: string) => market.plan({ method, times: 1, lose: true });

/** The message of a request that got no answer. */
async function closeFailure(page: Page, message = FAILED) {
  await expect(on(page).text(message)).toBeVisible();
  await on(page).button('Close').click();
}

test('own ads stand where the server has them, and nobody loses their place', async ({ page, market }) => {
  const { text, button, buttons } = on(page);
  const [last, other] = [...market.state().ads.values()]
    .filter(({ sellerId, status }) => sellerId === 1 && !status)
    .sort((a, b) => a.created - b.created)
    .map(({ title }) => title[0]);
  await openOwnAds(page);
  await expect(text('Active  38')).toBeVisible();
  const inactive = Number((await text(/^Inactive/).textContent())?.split(' ').at(-1));

  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(text(last)).toBeInViewport({ timeout: 300 });
  }).toPass();
  await text(other).locator('xpath=..').getByRole('button', { name: 'Options' }).click();
  await button('Deactivate').click();
  await expect(text('Deactivate Your Ad')).toBeVisible();
  lose(market, 'User/deactivateItem');
  await button('Deactivate').click();
  await closeFailure(page);
  await expect(text('Active  37')).toBeVisible();
  await expect(text(`Inactive  ${inactive + 1}`)).toBeVisible();
  await page.waitForTimeout(500);
  await expect(text(last)).toBeInViewport();

  await button(/^Inactive/).click();
  const activate = async () => {
    await buttons('Activate').first().click();
    await expect(text('Activate your ad')).toBeVisible();
    await button('Activate').click();
  };
  lose(market, 'User/activateItem');
  await activate();
  await closeFailure(page);
  await expect(text('Active  38')).toBeVisible();

  // Its term ends while the card still offers to put it back.
  for (const ad of market.state().ownAds.values()) ad.ends = 1;
  await expect(buttons('Republish')).toHaveCount(1);
  await activate();
  await closeFailure(page, 'The term of this ad has ended. Republish it.');
  await expect(buttons('Republish')).toHaveCount(2);

  await buttons('Delete').first().click();
  await expect(text('Delete Ad')).toBeVisible();
  lose(market, 'User/deleteItem');
  await button('Delete').click();
  await closeFailure(page);
  await expect(text(`Inactive  ${inactive - 1}`)).toBeVisible();
});

test('a session that was ended without an answer leaves the list', async ({ page, market }) => {
  const { button, buttons } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/account' });
  for (const row of ['Settings', 'Login and security', 'Where you are logged in']) await button(row).click();
  lose(market, 'User/logoutSession');
  await button(/Galaxy A15$/).click();
  await button('Log out from this session').click();
  await closeFailure(page);
  await expect(buttons(/Galaxy A15$/)).toHaveCount(0);
});

test('an entry of the resume that was saved without an answer is there, and once', async ({ page, market }) => {
  const { text, button, field } = on(page);
  const entries = () =>
    market
      .state()
      .accounts.get(1)
      ?.resume?.[1].map(({ values }) => values.job_title);
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await button(/^Resume/).click();
  const write = async (position: string) => {
    await text('Add Work Experience').click();
    await field('Position').fill(position);
    await field('Company').fill('Lavash House');
    lose(market, 'User/getResumeEditWorkExperienceForm');
    await button('Save').click();
    await closeFailure(page);
  };
  await write('Cook');
  await page.keyboard.press('Escape');
  await expect(text('Cook')).toBeVisible();

  await write('Baker');
  await expect(field('Position')).toHaveValue('Baker');
  await field('Position').fill('Head baker');
  await button('Save').click();
  await expect(text('Head baker')).toBeVisible();
  expect(entries()).toEqual(['Cook', 'Head baker']);

  // The old list doesn't pass for the new one.
  market.plan({ method: 'User/getResume', times: 1, drop: true });
  await text('Add Personal Information').click();
  await field('Name').fill('Ani Sargsyan');
  await button('Save').click();
  await text('Try again').click();
  await expect(text('Ani Sargsyan')).toBeVisible();
});

test('the posting form shows the resume as it is, or says that it can’t', async ({ page, market }) => {
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Jobs', 'Resumes');
  await text('Add Personal Information').click();
  await field('Name').fill('Ani Sargsyan');
  lose(market, 'User/getResumeEditPersonalInfoForm');
  await button('Save').click();
  await closeFailure(page);
  await page.keyboard.press('Escape');
  await expect(text('Ani Sargsyan')).toBeVisible();

  await text('Edit').click();
  await field('Name').fill('Ani S.');
  market.plan({ method: 'User/getResume', times: 1, drop: true });
  await button('Save').click();
  await closeFailure(page);
  await expect(text('Ani Sargsyan')).toBeVisible();
});

test('the account takes up a name that was still being saved when somebody left', async ({ page }) => {
  const { button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await button(/^Ani/).click();
  await field('Name').fill('Ani S.');
  await sendSlowly(page, 'User/saveSettings');
  await button('Save').click();
  await page.keyboard.press('Escape');
  await expect(button(/^Ani Sargsyan/)).toBeVisible();
  await expect(button(/^Ani S\. /)).toBeVisible();
});
