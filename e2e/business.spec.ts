/*
 * Fills in the forms around a business page, company documents, resumes and job postings, and
 * checks what they send, what the server keeps and what the pages show afterwards. Planned
 * answers, gates and held requests create refusals and slow saves, in some tests with people going
 * back before the answer. Small helpers read the submitted fields from the server's recorded
 * requests. Pictures are drawn in the browser, so the tests need no image files.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, holdRequest, test } from './fixtures';
import { on } from './seen';
import { chooseCategory } from './ways';

/**
 * Forms load and save through the same method. Requests without parts are left out, so that counts
 * and last requests concern what was submitted.
 */
const sent = (market: Marketplace, method: string) =>
  market.requests().filter((request) => request.method === `User/${method}` && request.parts.length > 0);

/**
 * Takes the last submission as names and values, with bytes where a part has no value. An empty
 * text stays an empty text, and without a submission the result is an empty object.
 */
const partsOf = (market: Marketplace, method: string) =>
  Object.fromEntries((sent(market, method).at(-1)?.parts ?? []).map((part) => [part.name, part.value ?? part.bytes]));

async function openSettings(page: Page, start: Parameters<typeof openApp>[1] = {}) {
  await openApp(page, { path: '/account', signedInAs: 'business', ...start });
  await on(page)
    .button(/^Ararat Auto/)
    .click();
  await expect(on(page).text('My account')).toBeVisible();
}

/**
 * Draws a PNG of 40 by 40 pixels in the page and hands its bytes to the file chooser. What follows
 * the comma in the data URL is the base64 content.
 */
async function pick(page: Page, button: string, colour: string) {
  const drawn = await page.evaluate((fill) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 40 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = fill;
    context.fillRect(0, 0, 40, 40);
    return canvas.toDataURL().split(',')[1];
  }, colour);
  await on(page).button(button).click();
  // Waiting starts before the click; the chooser could otherwise open before anyone listens.
  const chooser = page.waitForEvent('filechooser');
  await on(page).button('Choose from Library').click();
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from(drawn, 'base64') });
}

/** The colour of an uploaded photo. */
async function colourOf(page: Page, bytes?: Buffer) {
  // Decodes the JPEG in the page and returns one pixel near the corner as red, green, blue and
  // alpha, from 0 to 255. That is enough because the pictures have a single colour.
  return page.evaluate(async (data) => {
    const photo = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${data}`)).blob());
    const context = document.createElement('canvas').getContext('2d')!;
    context.drawImage(photo, 0, 0);
    return [...context.getImageData(5, 5, 1, 1).data];
  }, bytes?.toString('base64'));
}

test('saving a business page keeps unchanged pictures and removes the deleted one', async ({ page, market }) => {
  const account = market.state().accounts.get(3)!;
  // The placement never runs out, so the business can be looked for on the home page at the end.
  account.homepageUntil = Infinity;
  const { text, button, field } = on(page);
  await openSettings(page);
  await text('Business page').click();
  // Saving without a change must not be taken for removing the pictures.
  await button('Save').click();
  await expect(text('My account')).toBeVisible();
  expect([account.avatar, account.shop.banner]).toEqual(['logo/3', 'room/3']);

  await text('Business page').click();
  await button('Change Logo').click();
  await button('Delete Photo').click();
  await expect(button('Upload Logo Logo')).toBeVisible();
  await field('Name').fill('Ararat Cars');
  await button('Save').click();
  await expect(text('My account')).toBeVisible();
  expect([account.avatar, account.shop.banner]).toEqual(['', 'room/3']);

  await text('Business page').click();
  await expect(button('Upload Logo Logo')).toBeVisible();
  await expect(field('Name')).toHaveValue('Ararat Cars');
  await page.goBack();
  await text('How others see my page').click();
  await expect(text('Ararat Cars')).toBeVisible();
  await page.goBack();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button('Ararat Cars')).toBeVisible();
});

test('a business form shows the saved values, marks refused fields, and stays open after a general refusal', async ({
  page,
  market,
}) => {
  const { text, button, field } = on(page);
  await openSettings(page);
  await text('Business information').click();
  await field('E-mail address').fill('nobody');
  await button('Save').click();
  await expect(text('This is no e-mail address.')).toBeVisible();
  await button('Close').click();
  // The spaces around the address are removed before it is sent.
  await field('E-mail address').fill(' cars@kelvo.example ');
  await button('Save').click();
  await expect(text('My account')).toBeVisible();
  expect(partsOf(market, 'getBusinessInfoForm')).toMatchObject({ email: 'cars@kelvo.example' });

  // With the load held, the form has to show progress, and then the address saved above.
  const reply = createGate();
  market.plan({ method: 'User/getBusinessInfoForm', times: 1, until: reply.opened });
  await text('Business information').click();
  await expect(page.getByRole('progressbar').filter({ visible: true }).first()).toBeVisible();
  reply.open();
  await expect(field('E-mail address')).toHaveValue('cars@kelvo.example');
  await field('E-mail address').fill('new@kelvo.example');
  // A refusal comes in two shapes: an error message alone, or a failed result with a message and
  // no field errors. Either way the form keeps what was typed.
  for (const refusal of [{ error_msg: 'Not today' }, { success: 0, message: 'Not today', errors: [] }]) {
    market.plan({ method: 'User/getBusinessInfoForm', times: 1, answer: refusal });
    await button('Save').click();
    await expect(text('Not today')).toBeVisible();
    await button('Close').click();
    await expect(field('E-mail address')).toHaveValue('new@kelvo.example');
  }
  market.plan({ method: 'User/getBusinessInfoForm', times: 1, answer: { success: 1, errors: [] } });
  await button('Save').click();
  await expect(text('My account')).toBeVisible();
});

test('a company’s documents are sent with the photo that was picked last, and the settings show the check', async ({
  page,
  market,
}) => {
  const account = market.state().accounts.get(3)!;
  account.companyState = 'NeedsVerification';
  const { text, button, field } = on(page);
  await openSettings(page);
  // The planned refusal holds for one request, so pressing the button again gets the ordinary
  // answer.
  market.plan({ method: 'User/getCompanyVerificationBottomSheet', times: 1, answer: { success: 0 } });
  await button('Verify Now').click();
  await button('Close').click();
  await button('Verify Now').click();
  await text('Continue').click();
  await field('Legal name').fill('Ararat Auto LLC');
  await button('Next').click();
  await expect(text('Please fill this in')).toBeVisible();
  await button('Close').click();
  // These are seven digits and a space. The space doesn't count, so adding a 7 below gives the
  // required eight.
  await field('Tax code').fill('0123 456');
  await button('Next').click();
  await expect(text('This must be 8 digits')).toBeVisible();
  await button('Close').click();
  await field('Tax code').press('End');
  await page.keyboard.type('7');
  await button('Next').click();

  // The red picture uploads slowly and is deleted meanwhile. The blue one that replaces it is the
  // second upload, so "upload2" must be sent, even if the first finishes later.
  market.plan({ method: 'User/uploadItemDocument', times: 1, delay: 1500 });
  await pick(page, 'Attach File Certificate', 'red');
  await button('Delete Certificate').click();
  await pick(page, 'Attach File Certificate', 'blue');
  await button('Submit').click();
  await expect(text('We check them within two working days, and tell you as soon as we know.')).toBeVisible();
  expect(sent(market, 'getCompanyVerificationDocumentsForm')).toHaveLength(1);
  expect(partsOf(market, 'getCompanyVerificationDocumentsForm')).toMatchObject({ certificate: 'upload2', warrant: '' });
  // Started from the settings, the requests name no source; the test that starts from posting
  // expects one.
  for (const method of ['getCompanyVerificationInformationForm', 'getCompanyVerificationDocumentsForm'])
    expect(sent(market, method).at(-1)?.query).not.toHaveProperty('source');

  await button('Settings').click();
  await expect(text('Pending moderation')).toBeVisible();
  expect(account.companyState).toBe('Submitted');
  await button('Back').click();
  await expect(text('Ararat Auto')).toBeVisible();
});

test('the settings show that documents were submitted, even if people left before the answer', async ({
  page,
  market,
}) => {
  Object.assign(market.state().accounts.get(3)!, { companyState: 'Draft' });
  const { text, button, field } = on(page);
  await openSettings(page);
  await button('Complete Company Verification').click();
  await field('Legal name').fill('Ararat Auto LLC');
  await field('Tax code').fill('01234567');
  await button('Next').click();
  await pick(page, 'Attach File Certificate', 'blue');
  await expect(button('Delete Certificate')).toBeVisible();
  // The submission is held so that people can go back through both steps before it is answered;
  // the settings must still change afterwards.
  const send = await holdRequest(page, 'User/getCompanyVerificationDocumentsForm');
  await button('Submit').click();
  await page.keyboard.press('Escape');
  await expect(button('Next')).toBeInViewport();
  await page.waitForTimeout(500);
  await page.keyboard.press('Escape');
  await expect(text('Complete Company Verification')).toBeVisible();
  send();
  await expect(text('Pending moderation')).toBeVisible();
});

test('documents that can’t be uploaded keep the form open; requests say that it was opened from posting', async ({
  page,
  market,
}) => {
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Vehicles', 'Showrooms', 'Verify company', 'Continue');
  await field('Legal name').fill('Ani LLC');
  await field('Tax code').fill('01234567');
  await button('Next').click();
  // Picking a file uploads it at once, and Submit tries a failed upload again, which makes two
  // refusals. The third try is dropped and the fourth gets through.
  market.plan({ method: 'User/uploadItemDocument', times: 2, answer: { error_msg: 'Too dark' } });
  await pick(page, 'Attach File Certificate', 'transparent');
  await button('Submit').click();
  await expect(text('Too dark')).toBeVisible();
  await button('Close').click();
  market.plan({ method: 'User/uploadItemDocument', times: 1, drop: true });
  await button('Submit').click();
  await expect(text(/^Some photos haven’t been uploaded\s+Check your connection and try again/)).toBeVisible();
  await button('Close').click();
  expect(sent(market, 'getCompanyVerificationDocumentsForm')).toHaveLength(0);
  await button('Submit').click();
  await expect(text('Your documents have arrived')).toBeVisible();
  const [photo] = market.requests('User/uploadItemDocument').at(-1)?.parts ?? [];
  // JPEG has no transparency, so the transparent picture has to be put on white; on an unfilled
  // canvas it would turn black.
  expect(await colourOf(page, photo.bytes)).toEqual([255, 255, 255, 255]);
  for (const method of ['getCompanyVerificationInformationForm', 'getCompanyVerificationDocumentsForm'])
    expect(sent(market, method).at(-1)?.query).toMatchObject({ source: 'new-cars' });
});

/** Swipes an entry, then presses one of its buttons; repeated, as the entry may still be moving. */
const swipeAndPress = (page: Page, name: string) =>
  expect(async () => {
    // Turns "Edit: Cook" into "Cook", the text of the entry itself.
    const entry = on(page).text(name.replace(/^.*: /, ''));
    await entry.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    const box = await entry.boundingBox();
    // The mouse is dragged from 300 to 100, just below the entry's top edge, in steps so that the
    // page sees a movement and not a jump.
    const [x, y] = [300, (box?.y ?? 0) + 8];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x - 200, y, { steps: 8 });
    await page.mouse.up();
    // The short timeout makes a missed swipe fail soon, so that toPass can repeat the whole
    // movement.
    await on(page).button(name).click({ timeout: 1500 });
  }).toPass();

test('resume entries can be added, edited and deleted inside the posting form', async ({ page, market }) => {
  const account = market.state().accounts.get(1)!;
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/add-item', stored: { user: { tutorial: { listSwipe: 1 } } } });
  await chooseCategory(page, 'Jobs', 'Resumes');

  await text('Add Personal Information').click();
  await field('Name').fill('Ani Sargsyan');
  await button('Save').click();
  await expect(text('Ani Sargsyan')).toBeVisible();
  // Personal information is sent without an id, while a new job below is sent with id 0.
  expect(sent(market, 'getResumeEditPersonalInfoForm').at(-1)?.query).not.toHaveProperty('id');

  await text('Add Work Experience').click();
  await field('Position').fill('Cook');
  await field('Company').fill('Lavash House');
  await button('Save').click();
  await expect(text('Cook')).toBeVisible();
  expect(sent(market, 'getResumeEditWorkExperienceForm').at(-1)?.query).toMatchObject({ id: '0' });

  await swipeAndPress(page, 'Edit: Cook');
  await field('Position').fill('Baker');
  await button('Save').click();
  await expect(text('Baker')).toBeVisible();

  // The first deletion is refused and must leave the entry in place; the second goes through.
  market.plan({ method: 'User/deleteResumeItem', times: 1, answer: { success: 0, message: 'Not now' } });
  for (const isRefused of [true, false]) {
    await swipeAndPress(page, 'Delete: Baker');
    await expect(text('Are you sure you want to remove this position from your resume?')).toBeVisible();
    await button('Delete').click();
    if (!isRefused) continue;
    await expect(text('Not now')).toBeVisible();
    await button('Close').click();
    await expect(text('Baker')).toBeVisible();
  }
  await expect(text('Baker')).toHaveCount(0);
  // List 1 of the resume holds the work experience, and stays as an empty list after its last
  // entry is gone.
  expect(account.resume?.[1]).toEqual([]);
});

test('an empty resume isn’t attached to an application', async ({ page, market }) => {
  const account = market.state().accounts.get(1)!;
  const job = { id: 1, values: { job_title: 'Cook', company_name: 'Lavash House' } };
  // The resume starts with one job and nothing else, so deleting that leaves a resume without
  // content.
  account.resume = { person: {}, 1: [job], 2: [], 3: [] };
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/account', stored: { user: { tutorial: { listSwipe: 1 } } } });
  await text('Resume').click();
  await swipeAndPress(page, 'Delete: Cook');
  await button('Delete').click();
  await expect(text('Cook')).toHaveCount(0);

  // The vacancy has to come from another seller, as the signed-in account is 1.
  const vacancy = [...market.state().ads.values()].find(
    ({ categoryId, sellerId }) => categoryId === 61 && sellerId > 1,
  );
  await page.goto(`/item/${vacancy?.id}`);
  await button('Message').click();
  await expect(text('Create a resume')).toBeVisible();
  await field('Your Message').fill('I can start today');
  await button('Send').click();
  await expect(button('Close')).toBeVisible();
  // The message is sent all the same, marked as having no resume.
  expect(market.state().conversations.at(-1)?.messages).toMatchObject([{ hasResume: false }]);
});

test('an employer sees the applicant’s name even if the resume only has work experience', async ({ page, market }) => {
  const { accounts, conversations } = market.state();
  // The applicant is whoever sent the first message with a resume. Emptying the personal part
  // means that the name has to come from outside the resume.
  const application = conversations.flatMap(({ messages }) => messages).find(({ hasResume }) => hasResume);
  const applicant = accounts.get(application?.fromId ?? 0);
  if (applicant?.resume) applicant.resume.person = {};
  const { text, button } = on(page);
  await openApp(page, { signedInAs: 'professional', path: '/messages' });
  await text('Accountant').click();
  await button('Resume').click();
  await expect(text('Ararat Studio')).toBeVisible();
  await expect(text('Mariam Grigoryan')).toBeVisible();
});

test('a part of the resume shows even if people went back before it was saved', async ({ page, market }) => {
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/account' });
  await button(/^Resume/).click();
  await text('Add Personal Information').click();
  await field('Name').fill('Ani Sargsyan');
  // The save is answered after people have left the form, so the page beneath must update by
  // itself.
  const reply = createGate();
  market.plan({ method: 'User/getResumeEditPersonalInfoForm', times: 1, until: reply.opened });
  await button('Save').click();
  await page.keyboard.press('Escape');
  await expect(text('Add Personal Information')).toBeVisible();
  reply.open();
  await expect(text('Ani Sargsyan')).toBeVisible();
});

test('the employer’s details can be added and edited while posting a job', async ({ page, market }) => {
  market.state().accounts.get(1)!.wallet.balance = 2000;
  const { text, button, field } = on(page);
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Jobs', 'Vacancies', 'Wallet', 'Continue', 'Add Employer Information');
  await button('Save').click();
  await expect(text('Please fill this in')).toBeVisible();
  await button('Close').click();
  await field('Name').fill('Lavash House');
  await button('Save').click();
  await expect(text('Saved')).toBeVisible();
  await button('Close').click();
  await expect(text('Lavash House')).toBeVisible();
  // Opening the details again must show what was saved, not an empty form.
  await text('Edit').click();
  await expect(field('Name')).toHaveValue('Lavash House');
});
