/*
 * Fills in, saves and edits ads in the form, with the marketplace as its server. `openForm` starts
 * a new ad and `openAdOnSale` edits one that exists; the tests then change fields, photos and
 * papers, and read with `lastParts` what was sent. Unfinished work lives in two places in local
 * storage: `root7/item` has the draft of a new ad, and `root7/outbox` the changes to ads from My
 * Ads. Plans for slow, lost or refused answers must be made before the press that sends the
 * request.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, shot, test } from './fixtures';
import { button, on, settled } from './seen';
import { chooseCategory, comeBack, editAd, openOwnAds, tapTwice } from './ways';

/** Opens the form of a new ad. */
async function openForm(page: Page, ...categories: string[]) {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, ...categories);
}

/**
 * `start` goes to `openOwnAds` unchanged, so a test can choose what is stored on the phone before
 * the ad is opened.
 */
async function openAdOnSale(page: Page, start?: Parameters<typeof openOwnAds>[1]) {
  await openOwnAds(page, start);
  await editAd(page);
}

/** The parts of the form that was sent last, by name. Names that end in `[]` have a list of values. */
function lastParts(market: Marketplace, method = 'User/itemAddSubmit') {
  // Before the first request there are no parts, and the result is an empty object.
  const parts = market.requests(method).at(-1)?.parts ?? [];
  const named = (name: string) => parts.filter((part) => part.name === name).map(({ value }) => value);
  // Two parts named `ufiles[]` become one list with two values. Of several parts with a plain
  // name, such as `title`, the last one counts.
  return Object.fromEntries(parts.map(({ name }) => [name, name.endsWith('[]') ? named(name) : named(name).at(-1)]));
}

async function addPhotos(page: Page, count: number) {
  // The wait starts before the presses that open the chooser. The function ends once the files are
  // handed over, not once they are uploaded, so a test that needs the photos has to wait for them.
  // They are all the same picture, under the names `0.png`, `1.png` and so on.
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Add Photo').click();
  await page.getByText('Choose from Library').click();
  const buffer = await page.screenshot();
  const files = Array.from({ length: count }, (_, i) => ({ name: `${i}.png`, mimeType: 'image/png', buffer }));
  await (await chooser).setFiles(files);
}

/**
 * Finds photos by their delete buttons, so a click on one of these deletes that photo. Forms that
 * lie hidden under another page don't count.
 */
const photos = (page: Page) => page.getByRole('button', { name: /^Delete \d/ }).filter({ visible: true });

test('a new ad has a preview once it is complete, can be changed after it, and be saved as a draft', async ({
  page,
  market,
}) => {
  await openForm(page, 'Pets');
  const { text, field, back } = on(page);
  await field('Title').fill('Young cat');
  await text('Next').click();
  await expect(page.getByText('Please fill this in')).toBeVisible();
  await text('Close').click();

  await page.getByRole('button', { name: 'Location, Needs correcting' }).click();
  await text('Shirak').click();
  await text('Gyumri').click();
  await addPhotos(page, 2);
  await expect(photos(page)).toHaveCount(2);
  // A refusal by the server has to leave the form as it is, so that a second press on "Next" is
  // enough to reach the preview.
  market.plan({ method: 'User/itemAddSubmit', times: 1, answer: { errorMessage: 'Not now' } });
  await text('Next').click();
  await expect(text('Not now')).toBeVisible();
  await text('Close').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  const first = lastParts(market);
  expect(first).toMatchObject({ _form_confirm: '0', _form_action: 'Post', location: '301', geo: 'null' });
  expect(first['ufiles[]']).toHaveLength(2);

  // After the preview, the form is filled from the server's copy once; later changes stay.
  await back.click();
  await expect(text('Edit')).toBeVisible();
  await expect(photos(page)).toHaveCount(2);
  await photos(page).first().click();
  await field('Title').fill('Old cat');
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // The server has both photos since the first preview, so the second request names the deleted
  // one in `rfiles[]` and has no new uploads.
  const second = lastParts(market);
  expect(second).toMatchObject({ title: 'Old cat', 'rfiles[]': ['1'] });
  expect(second).not.toHaveProperty('ufiles[]');
  expect(second.dp).toBeTruthy();

  await back.click();
  await expect(photos(page)).toHaveCount(1);
  await text('Save as Draft').click();
  await expect(text('My Ads')).toBeVisible();
  // The same `dp` as before shows that the draft is saved as the ad that had the preview, not as
  // another one.
  expect(lastParts(market)).toMatchObject({ _form_action: 'Save as Draft', dp: second.dp });
  await expect.poll(() => storedDraft(page)).toBeNull();
});

/**
 * The title of the new ad that is stored on the phone, or `null` if there is no draft or it has no
 * title. The app writes it with a delay, so tests poll it.
 */
const storedDraft = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('root7/item') ?? 'null')?.draftData?.formValues?.title ?? null);

test('an unfinished ad stays on the phone until people agree to delete it', async ({ page }) => {
  await openForm(page, 'Pets');
  const { text, field, back } = on(page);
  const warning = text('The draft will be permanently deleted and cannot be restored.');
  await field('Title').fill('First cat');
  // Leaving with Escape keeps the draft without a question; the page then offers to continue it.
  await page.keyboard.press('Escape');
  await expect.poll(() => storedDraft(page)).toBe('First cat');

  // Looking at the draft again doesn't delete it.
  await text('Continue Editing').click();
  await expect(field('Title')).toHaveValue('First cat');
  await back.click();
  await text('New Ad').click();
  await expect(warning).toBeVisible();
  await text('Cancel').click();
  await text('New Ad').click();
  await text('Delete').click();
  await chooseCategory(page, 'Pets');
  await field('Title').fill('Second cat');
  // The draft has to be stored without leaving the form, as the phone may close an app that is in
  // the background.
  await comeBack(page);
  await expect.poll(() => storedDraft(page)).toBe('Second cat');
  await back.click();
  await expect(warning).toBeVisible();
  await text('Cancel').click();
  await expect(field('Title')).toHaveValue('Second cat');
  await back.click();
  await text('Delete').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();
  await expect.poll(() => storedDraft(page)).toBeNull();
});

test('"Back" asks before it deletes photos or an ad that had a preview, but not in an empty form', async ({ page }) => {
  await openForm(page, 'Pets');
  const { text, field, back } = on(page);
  // Needs a form with something to lose: if no question appears, the check for its title fails.
  const askedAndDelete = async () => {
    await back.click();
    await expect(text('Delete draft')).toBeVisible();
    await text('Delete').click();
  };
  // Nothing is filled in yet, so no question may come. If it did, the categories on the next line
  // couldn't be chosen.
  await back.click();
  await chooseCategory(page, 'Pets');
  await addPhotos(page, 1);
  await expect(photos(page)).toHaveCount(1);
  await askedAndDelete();

  await chooseCategory(page, 'Pets');
  await field('Title').fill('Third cat');
  for (const choice of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(choice).click();
  await expect(text('Preview')).toBeVisible();
  await back.click();
  await expect(text('Edit')).toBeVisible();
  await askedAndDelete();
  await expect(text('What type of posting would you like to add')).toBeVisible();
});

/**
 * The changes that the server doesn't have yet. An empty object means that it has everything.
 */
const keptTexts = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('root7/outbox') ?? '{}').unsent);

test('what people change in a draft from My Ads is there at the next visit, until the server has it', async ({
  page,
  market,
}) => {
  const { text, field, button, back } = on(page);
  // This is the marketplace's own object, not a copy, so a change to its price further down is
  // what the app gets from the server.
  const draft = [...market.state().ownAds.values()].find(({ sellerId, list }) => sellerId === 1 && list === 1)!;
  await openOwnAds(page);
  await button(/^Drafts/).click();
  await editAd(page);
  await expect(photos(page)).toHaveCount(8);
  // One of eight photos is deleted here, so seven have to be left after the restart and after the
  // lost answer.
  await photos(page).first().click();
  await field('Title').fill('Six rooms');
  await field('Price').fill('5');
  await page.keyboard.press('Escape');
  await expect.poll(() => keptTexts(page)).not.toEqual({});

  // The price is changed on another phone, and the app starts anew.
  draft.form.values.price = '70000000';
  // Loading the page anew empties the app's memory, so what the form shows now comes from the
  // server and from the phone's storage.
  await page.goto('/account');
  await button(/^Ads/).click();
  await button(/^Drafts/).click();
  await editAd(page);
  await expect(field('Title')).toHaveValue('Six rooms');
  // The price that was typed here was 5, but the server's value has changed since, so the newer
  // one from the server wins. The title and the deleted photo were changed only here, and stay.
  await expect(field('Price')).toHaveValue('70000000');
  await expect(photos(page)).toHaveCount(7);

  // The server saves the draft, but its answer is lost.
  market.plan({ method: 'User/itemAddSubmit', times: 1, lose: true });
  // The marketplace now has the draft, but the app only sees an error. The changes have to stay on
  // the phone, and a later title has to win over the saved one.
  await text('Next').click();
  await text('Close').click();
  await field('Title').fill('Seven rooms');
  await back.click();
  await editAd(page);
  await expect(field('Title')).toHaveValue('Seven rooms');
  await expect(photos(page)).toHaveCount(7);
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  expect(lastParts(market)).toMatchObject({ title: 'Seven rooms', price: '70000000' });
  await expect.poll(() => keptTexts(page)).toEqual({});
});

test('a draft’s changed car comes back with the models and options that fit it', async ({ page }) => {
  await openForm(page, 'Vehicles', 'Cars', 'For sale');
  const { text, back } = on(page);
  const choose = async (...choices: string[]) => {
    for (const choice of choices) await text(choice).click();
  };
  // The last choice, "Norde N5", isn't an option but the title of the saved draft, which opens it
  // again from the list.
  await choose('Make', 'Norde', 'Save', 'Model', 'N5', 'Engine', 'Petrol', 'Save', 'Save as Draft', 'Norde N5');
  await choose('Make', 'Ostra', 'Save', 'Model', 'Duo', 'Engine', 'Diesel', 'Save');
  await back.click();
  // The engine sizes depend on the engine, and are asked for again when the draft opens. The wait
  // starts before the press, and the test goes on only once the answer is complete and the page is
  // calm.
  const sizes = page.waitForResponse(/cname=engine_type/);
  await choose('Norde N5');
  await (await sizes).finished();
  await settled(page);
  await choose('Engine size');
  // A petrol engine has more sizes.
  await expect(page.getByRole('radio').filter({ visible: true })).toHaveText(['2.0 L', '2.5 L', '3.0 L']);
  // "Duo" opens the row of models, which has to offer those of the new make, with this one
  // selected.
  await choose('3.0 L', 'Save', 'Duo');
  await expect(page.getByRole('radio', { name: 'Duo', checked: true })).toBeVisible();
});

test('three rows are enough to keep an unfinished ad, and "Log Out" says that it will be gone', async ({ page }) => {
  await openForm(page, 'Real estate', 'Apartments', 'Apartments for rent');
  const { text, field } = on(page);
  // The city, the area and the floor are the three rows; no title is typed.
  for (const choice of ['Location', 'Shirak', 'Gyumri']) await text(choice).click();
  await field('Area, m²').fill('54');
  await field('Floor').fill('3');
  await page.getByRole('tab', { name: 'Profile' }).click();
  for (const name of ['Settings', 'Login and security', 'Log Out']) await button(page, name).last().click();
  // The `s` flag lets the dot match line breaks, as the warning about the draft can be on a line
  // of its own. The test leaves without agreeing, so the draft must still be there afterwards.
  await expect(text(/Are you sure.*The draft will be permanently deleted/s)).toBeVisible();
  await page.goto('/add-item');
  await text('Continue Editing').click();
  await expect(text('Gyumri')).toBeVisible();
  await expect(field('Area, m²')).toHaveValue('54');
  await expect(field('Floor')).toHaveValue('3');
});

test('the form of an ad shows its owner’s current phone numbers, wherever they were changed', async ({
  page,
  market,
}) => {
  const account = market.state().accounts.get(1);
  if (!account) throw new Error('Ani is gone');
  const [phone] = account.contacts;
  let number = 77_000_000;
  // Gives the account one phone number that no form has seen, with an `id` equal to the number, so
  // that both can be told from the earlier ones. It changes the marketplace alone; the app has to
  // ask for the number.
  const changeNumber = () => {
    number += 1;
    account.contacts = [{ ...phone, id: number, contact: String(number), isOnAds: false }];
  };
  // A function, as `number` changes during the test: each call looks for the newest one, and wants
  // it to be checked.
  const shownNumber = () =>
    page.getByRole('checkbox', { name: String(number), checked: true }).filter({ visible: true });
  const { text, field, back } = on(page);
  const goTo = (tab: string) => page.getByRole('tab', { name: tab }).click();

  await openForm(page, 'Pets');
  await field('Title').fill('Grey parrot');
  for (const place of ['Location', 'Shirak', 'Gyumri']) await text(place).click();
  // The number changes while the form is open, and coming back to the app has to be enough to load
  // it. Then the same is tried by way of another tab.
  changeNumber();
  await comeBack(page);
  await expect(shownNumber()).toBeVisible();
  await goTo('Profile');
  changeNumber();
  await goTo('Post');
  await expect(shownNumber()).toBeVisible();
  await expect(field('Title')).toHaveValue('Grey parrot');

  // The same with a draft on this phone.
  await comeBack(page);
  changeNumber();
  await page.goto('/add-item');
  await text('Continue Editing').click();
  await expect(shownNumber()).toBeVisible();

  // The same with a draft on the server. "Next" waits until the new phone number is loaded.
  await text('Save as Draft').click();
  await expect(text('My Ads')).toBeVisible();
  changeNumber();
  // With the form's data 1.5 seconds late, "Next" is pressed while the old number may still be
  // there. If the press didn't wait, the ad would be sent with that old number.
  market.plan({ method: 'User/getItemAddInfo', times: 1, delay: 1500 });
  await text('Grey parrot').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // The form sends the `id` of a contact. This was the fourth change, so the expected value is
  // 77000004.
  expect(lastParts(market)).toMatchObject({ 'contacts[]': [String(number)] });

  // Back from the preview, the form is filled with the server's values, but shows the new number.
  changeNumber();
  await back.click();
  await expect(shownNumber()).toBeVisible();
  await text('Next').click();

  // The same with an ad on sale.
  await text('Post').click();
  await text('My Ads').click();
  changeNumber();
  await editAd(page);
  await expect(shownNumber()).toBeVisible();
  await back.click();
});

test('a VIN fills in the car; without one, each choice depends on those before', async ({ page, market }) => {
  await openForm(page, 'Vehicles', 'Cars', 'For sale');
  const { text, field } = on(page);
  const vin = field('VIN');
  // This VIN has the right length of 17 but ends in the letter O, which a VIN can't contain. The
  // server must not be asked about it, so there is one request after both entries.
  await vin.fill('WVWZZZ1JZXW00000O');
  await vin.fill('WVWZZZ1JZXW000003');
  // The last character of the VIN isn't lost if people go on to another field at once.
  await field('Mileage').fill('1000');
  await expect(text('Belmar')).toBeVisible();
  await expect(vin).toHaveValue('WVWZZZ1JZXW000003');
  expect(market.requests('Item/getChainAttributesVIN')).toHaveLength(1);
  // Mileage isn't one of the fields that the others depend on, so changing it later adds no
  // request for attributes.
  await expect.poll(() => market.requests('Item/getChainAttributes').length).toBe(1);
  await field('Mileage').fill('2000');
  await expect(field('Title')).toHaveValue('Belmar Luna, 2024');
  expect(market.requests('Item/getChainAttributes')).toHaveLength(1);

  await vin.fill('WVWZZZ1JZXW000004');
  await expect(text('Ostra')).toBeVisible();
  await expect(field('Title')).toHaveValue('Ostra Duo, 2023');
  // The failure is planned for the next complete VIN. Deleting a character first makes the VIN
  // incomplete, which has to clear the car that belonged to it.
  market.plan({ method: 'Item/getChainAttributesVIN', times: 1, status: 500 });
  await vin.press('End');
  await page.keyboard.press('Backspace');
  await expect(text('Ostra')).toBeHidden();
  await page.keyboard.type('5');
  await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
  await text('Close').click();
  // A failed lookup keeps what was typed, and the car can still be chosen by hand.
  await expect(vin).toHaveValue('WVWZZZ1JZXW000005');
  await text('Make').click();
  await text('Norde').click();
  await text('Save').click();
  await text('Model').click();
  await text('N5').click();
  await text('Engine').click();
  await text('Electric').click();
  await text('Save').click();
  await expect(text('Electric')).toBeVisible();
  // Reads the last question for engine sizes. The make and the engine come under their numbers, 11
  // and 17, and the engine comes a second time under its name.
  const {
    eid,
    cid,
    cname,
    params,
    11: make,
    17: byId,
    engine_type: byName,
  } = market.requests('Item/getChainAttributes').at(-1)!.query;
  // Norde is 2 and the electric engine is 3. Both forms of the engine have to carry the new
  // choice.
  expect({ eid, cid, cname, params, make, byId, byName }).toEqual({
    eid: 'engine',
    cid: '17',
    cname: 'engine_type',
    params: 'sizes',
    make: '2',
    byId: '3',
    byName: '3',
  });
});

test('an ad on sale can be edited, and its form keeps the changes after an error or the preview', async ({
  page,
  market,
}) => {
  await openAdOnSale(page);
  const { text, field, back } = on(page);
  await expect(text('Save as Draft')).toBeHidden();
  // Choosing the same make again keeps the model.
  for (const choice of ['Make', 'Save', 'Year', '2010']) await text(choice).click();
  // The title still has the model, so choosing the same make again didn't clear it; just the year
  // has changed.
  await expect(field('Title')).toHaveValue('Tavra City, 2010');
  await field('Title').fill('');
  await text('Next').click();
  await expect(page.getByText('Please fill this in')).toBeVisible();
  await text('Close').click();
  await field('Title').fill('Tavra');
  await photos(page).first().click();
  await addPhotos(page, 1);
  // The ad came with three photos: one was deleted and one added. So the request has one entry in
  // `rfiles[]` and one in `ufiles[]`.
  await expect(photos(page)).toHaveCount(3);
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  expect(market.requests('User/itemEditSubmit').at(-1)?.query).toMatchObject({ id: '1000', mode: '0' });
  const sent = lastParts(market, 'User/itemEditSubmit');
  expect(sent).toMatchObject({ _form_action: 'Save', 'rfiles[]': ['1'], model: '11' });
  expect(sent['ufiles[]']).toHaveLength(1);

  await back.click();
  await expect(field('Title')).toHaveValue('Tavra');
  await expect(photos(page)).toHaveCount(3);
  // The form was loaded once. After the preview it goes on with its own values and doesn't ask the
  // server again.
  expect(market.requests('User/getItemEditInfo')).toHaveLength(1);

  // Only the model that the ad came with is locked, not one that was chosen since.
  for (const choice of ['Make', 'Norde', 'Save', 'Model', 'N5', 'N5', 'N3']) await text(choice).click();
  await expect(text('N3')).toBeVisible();
});

test('a street without a house number stays in a new ad', async ({ page }) => {
  await openForm(page, 'Real estate', 'Apartments', 'Apartments for rent');
  const { text } = on(page);
  await text('Address').click();
  // The beginning of the name is enough to get suggestions. The test then saves without choosing a
  // house.
  await page.getByPlaceholder('Enter street name').fill('Abov');
  await text('Abovyan Street').click();
  await text('Save').click();
  await expect(text('Abovyan Street')).toBeVisible();
});

test('after a change of city, an address has no position until people open it or change back', async ({
  page,
  market,
}) => {
  await openForm(page, 'Real estate', 'Apartments', 'Apartments for rent');
  const { text } = on(page);
  // "Next" ends in a message here, which "Close" shuts, so the form stays open for the next step.
  // The count proves that `lastParts` reads the request of this press, not an earlier one.
  const sentAddress = async () => {
    const before = market.requests('User/itemAddSubmit').length;
    await text('Next').click();
    await text('Close').click();
    expect(market.requests('User/itemAddSubmit')).toHaveLength(before + 1);
    return lastParts(market)['address[]'];
  };
  const choose = async (city: string) => {
    await text('Location').click();
    await button(page, city).click();
  };
  for (const place of ['Location', 'Shirak', 'Gyumri', 'Address']) await text(place).click();
  await page.getByPlaceholder('Enter street name').fill('Abov');
  await text('Abovyan Street').click();
  await page.getByPlaceholder('Enter house number').fill('5');
  await text('5').click();
  await text('Save').click();
  await expect(text('Abovyan Street')).toBeVisible();

  // Choosing the selected city again changes nothing.
  await choose('Gyumri');
  const inGyumri = await sentAddress();
  // The second value is the street, the third the house number and the fifth the position as
  // latitude and longitude.
  expect(inGyumri).toEqual(['', 'Abovyan Street', '5', '', expect.stringMatching(/^40\.\d+,43\.\d+$/), '']);

  await choose('Artik');
  // The position belonged to a house in Gyumri. With another city it would point to the wrong
  // place, so it is sent empty, while street and number stay.
  expect(await sentAddress()).toEqual(['', 'Abovyan Street', '5', '', '', '']);
  // Opening the address and saving it again is enough to get a position in the new city.
  await text('Abovyan Street').click();
  await text('Save').click();
  await expect(text('Next')).toBeVisible();
  expect(await sentAddress()).toEqual([
    '',
    'Abovyan Street',
    '5',
    '',
    expect.stringMatching(/^40\.6\d+,43\.9\d+$/),
    '',
  ]);
  await choose('Gyumri');
  // Going back to the first city brings the first position back exactly, without opening the
  // address.
  expect(await sentAddress()).toEqual(inGyumri);
});

test('adding the cars that a part fits keeps everything else in the form', async ({ page, market }) => {
  await openForm(page, 'Vehicles', 'Parts', 'Car parts', 'New');
  const { text, field, back } = on(page);
  // Chooses make, model and generation, and waits until the form shows the car; before that, a
  // check of the other fields would come too early.
  const addCar = async (generation: string) => {
    for (const choice of ['Add a Car', 'Norde', 'N5', generation]) await text(choice).click();
    await expect(text(generation)).toBeVisible();
  };
  await field('Title').fill('Door');
  await addCar('II (2012 – 2018)');
  await expect(field('Title')).toHaveValue('Door');
  await field('Part number').fill('77-A');
  await text('Location').click();
  await text('Shirak').click();
  await text('Gyumri').click();
  await text('Next').click();
  // The car is sent as make, model and generation joined by colons: 2 for Norde, 22 for N5 and 222
  // for the generation.
  await expect
    .poll(() => lastParts(market))
    .toMatchObject({
      car_compat: '2:22:222',
      'part_number[]': ['77-A', '0'],
      title: 'Door',
    });

  await expect(text('Preview')).toBeVisible();
  await back.click();
  // The second car is added after the preview, and has to be there when the form is left and
  // opened again.
  await addCar('I (2004 – 2011)');
  await page.keyboard.press('Escape');
  await text('New').click();
  await expect(text('I (2004 – 2011)')).toBeVisible();
});

test('photos that can’t be uploaded show one error, and leave the form', async ({ page, market }) => {
  market.plan({ method: 'User/uploadItemImage', status: 500 });
  await openForm(page, 'Pets');
  await addPhotos(page, 3);
  // Three uploads fail, but the locator must match a single element, so three messages would fail
  // here. After "Close", no second message may follow.
  await expect(page.getByText('There has been an error communicating with the server')).toBeVisible();
  await expect.poll(() => market.requests('User/uploadItemImage').length).toBe(3);
  await page.getByText('Close').click();
  await expect(page.getByText('There has been an error communicating with the server')).toBeHidden();
  await expect(photos(page)).toHaveCount(0);
  await expect(page.getByText('Add Photo')).toBeVisible();
});

test('photos picked while others are being uploaded count towards the same limit', async ({ page, market }) => {
  market.plan({ method: 'User/uploadItemImage', delay: 500 });
  await openForm(page, 'Pets');
  await addPhotos(page, 10);
  await addPhotos(page, 10);
  // Twenty photos are picked while the first ten are still on their way. Twelve fit, so the other
  // eight must not even be sent, as the number of requests shows.
  await expect(photos(page)).toHaveCount(12);
  await expect(page.getByText('Add Photo')).toBeHidden();
  expect(market.requests('User/uploadItemImage')).toHaveLength(12);
});

/** Opens the form of a new flat, complete except for its photos. */
async function openFlat(page: Page) {
  // The title and the city are filled in, so "Next" reaches the preview as soon as the photos and
  // papers allow it.
  await openForm(page, 'Real estate', 'Apartments', 'Apartments for rent');
  const { text, field } = on(page);
  await field('Title').fill('Two rooms');
  for (const choice of ['Location', 'Shirak', 'Gyumri']) await text(choice).click();
}

/**
 * Works like `addPhotos`, but for the one picture that proves the ownership. It doesn't wait for
 * the upload either.
 */
async function addProof(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await on(page).text('Upload').click();
  await page.getByText('Choose from Library').click();
  await (await chooser).setFiles({ name: 'proof.png', mimeType: 'image/png', buffer: await page.screenshot() });
}

test('an ad waits for its photos and papers, and has the photos in the order in which they were picked', async ({
  page,
  market,
}) => {
  const { text, back } = on(page);
  await openFlat(page);
  market.plan({ method: 'User/uploadItemImage', delay: 500 });
  // The first photo takes 3 seconds and the others half a second, so the answers come in another
  // order than the photos were picked.
  market.plan({ method: 'User/uploadItemImage', times: 1, delay: 3000 });
  market.plan({ method: 'User/uploadItemDocument', delay: 3000 });
  await addPhotos(page, 3);
  // Uploads are numbered in the order in which they reach the server, photos and papers together.
  // Waiting for three requests makes sure that the paper becomes `upload4`.
  await expect.poll(() => market.requests('User/uploadItemImage').length).toBe(3);
  await addProof(page);
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  expect(lastParts(market)).toMatchObject({ 'ufiles[]': ['upload1', 'upload2', 'upload3'], ownership: 'upload4' });

  await back.click();
  await expect(photos(page)).toHaveCount(3);
  await addPhotos(page, 1);
  await text('Save as Draft').click();
  await expect(text('Two rooms')).toBeVisible();
  // The server already has the first three photos from the preview, so the draft sends the new one
  // alone. The save had to wait for its upload.
  expect(lastParts(market)).toMatchObject({ 'ufiles[]': ['upload5'] });
});

test('an ad whose photo fails while it waits is only sent by another press, without that photo', async ({
  page,
  market,
}) => {
  const { text } = on(page);
  const failure = page.getByText('There has been an error communicating with the server');
  await openFlat(page);
  // The gate holds two of the three uploads, one of which will fail. The third fails at once, so
  // its message can be closed before "Next" is pressed.
  const { open: answer, opened: until } = createGate();
  market.plan({ method: 'User/uploadItemImage', times: 1, until });
  market.plan({ method: 'User/uploadItemImage', times: 1, until, status: 500 });
  market.plan({ method: 'User/uploadItemImage', times: 1, status: 500 });
  await addPhotos(page, 3);
  await expect(failure).toBeVisible();
  await text('Close').click();
  await text('Next').click();
  answer();
  await expect(failure).toBeVisible();
  // The press on "Next" was for an ad with that photo, so its failure cancels the sending. People
  // have to see the message and press again.
  expect(market.requests('User/itemAddSubmit')).toHaveLength(0);
  await text('Close').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // Two of the three photos were refused, and the one that arrived is sent.
  expect(lastParts(market)['ufiles[]']).toHaveLength(1);
});

/**
 * The sign on a picture whose upload got no usable answer. It is found by the end of its name, so
 * it matches photos and papers alike.
 */
const lostPictures = (page: Page) => page.getByRole('img', { name: /, Not uploaded$/ }).filter({ visible: true });

test('photos and papers whose upload got lost keep their place, and are uploaded again with the ad', async ({
  page,
  market,
}) => {
  const { text } = on(page);
  const failure = page.getByText('Some photos haven’t been uploaded');
  await openFlat(page);
  market.plan({ method: 'User/uploadItemImage', times: 1, lose: true });
  // The server is restarting.
  market.plan({ method: 'User/uploadItemImage', times: 1, status: 502, text: '<html>' });
  // Three drops are used up by the first attempt and by the two presses in the loop below, so the
  // paper arrives at the fourth attempt.
  market.plan({ method: 'User/uploadItemDocument', times: 3, drop: true });
  await addPhotos(page, 4);
  await addProof(page);
  // Two photos and the paper are lost. All four photos still have their delete buttons, as the
  // lost ones keep their place.
  await expect(lostPictures(page)).toHaveCount(3);
  await expect(photos(page)).toHaveCount(4);
  const names = await lostPictures(page).evaluateAll((signs) => signs.map((sign) => sign.getAttribute('aria-label')));
  expect(names).toEqual(['Photo 1, Not uploaded', 'Photo 2, Not uploaded', expect.any(String)]);
  await shot(page, 'lost-photos');
  // Nobody is told before they press a button that sends the photos.
  await expect(page.getByRole('alertdialog')).toBeHidden();

  for (const button of ['Next', 'Save as Draft']) {
    await text(button).click();
    await expect(failure).toBeVisible();
    await text('Close').click();
  }
  expect(market.requests('User/itemAddSubmit')).toHaveLength(0);
  // The first press already brought the two photos to the server. What is left is the paper, and
  // for it alone the ad was held back.
  await expect(lostPictures(page)).toHaveCount(1);

  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  const { ownership, 'ufiles[]': sent } = lastParts(market);
  // The first upload arrived as `upload1` though its answer was lost, the second got no number,
  // and the last two are `upload2` and `upload3`. The new attempts became 4 and 5, and are sent in
  // the first two places.
  expect(sent).toEqual(['upload4', 'upload5', 'upload2', 'upload3']);
  expect(ownership).toBe('upload6');
});

test('lost photos and papers can be deleted, and the ad is then sent without them', async ({ page, market }) => {
  const { text } = on(page);
  await openFlat(page);
  market.plan({ method: 'User/uploadItemImage', drop: true });
  market.plan({ method: 'User/uploadItemDocument', drop: true });
  await addPhotos(page, 1);
  await addProof(page);
  await expect(lostPictures(page)).toHaveCount(2);
  // The first press deletes the lost photo, and "Delete" after it belongs to the paper. With
  // nothing left to upload, "Next" has nothing to try again.
  await photos(page).click();
  await text('Delete').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  expect(lastParts(market)).toMatchObject({ ownership: '' });
  expect(lastParts(market)).not.toHaveProperty('ufiles[]');
});

test('only the save that deletes or adds a photo does so', async ({ page }) => {
  await openForm(page, 'Pets');
  const { text, field } = on(page);
  // Opens the draft again from My Ads, so that the form has what the server saved, not what it had
  // before.
  const saveAndOpen = async () => {
    await text('Save as Draft').click();
    await expect(text('My Ads')).toBeVisible();
    await text('Grey cat').click();
  };
  await field('Title').fill('Grey cat');
  await addPhotos(page, 2);
  await expect(photos(page)).toHaveCount(2);
  await saveAndOpen();
  await photos(page).last().click();
  await saveAndOpen();
  // Changes just the text. If this save deleted a photo again, the other one would be gone, too.
  await field('Description').fill('Young');
  await saveAndOpen();
  await expect(photos(page)).toHaveCount(1);

  await addPhotos(page, 1);
  await saveAndOpen();
  await field('Description').fill('Young and shy');
  await saveAndOpen();
  // One photo was left and one was added. A save that added it again would make three.
  await expect(photos(page)).toHaveCount(2);
});

test('a double tap deletes one photo', async ({ page }) => {
  await openForm(page, 'Pets');
  await addPhotos(page, 3);
  await expect(photos(page)).toHaveCount(3);
  // After the first tap, the next photo may move under the finger. The second tap must not delete
  // that one.
  await tapTwice(photos(page).first());
  await expect(photos(page)).toHaveCount(2);
});

test('people can go back while an ad waits for its photos', async ({ page, market }) => {
  const { text } = on(page);
  await openFlat(page);
  // Nothing opens this gate, so the upload doesn't end and the ad goes on waiting during the whole
  // test.
  market.plan({ method: 'User/uploadItemImage', until: createGate().opened });
  await addPhotos(page, 1);
  await text('Next').click();
  await expect(page.getByRole('progressbar').last()).toBeVisible();
  await page.keyboard.press('Escape');
  await text('Continue Editing').click();
  await expect(on(page).field('Title')).toHaveValue('Two rooms');
});

test('deleting a new proof of ownership, also after the preview, brings back the one before', async ({
  page,
  market,
}) => {
  const { text, back } = on(page);
  // The preview proves that the server has accepted the form, so `lastParts` then reads the newest
  // request.
  const showPreview = async () => {
    await text('Next').click();
    await expect(text('Preview')).toBeVisible();
  };
  // Deletes the paper after it was sent with a preview, not before, so the app has to remember
  // what was there earlier.
  const addAndDelete = async () => {
    await addProof(page);
    await showPreview();
    await back.click();
    await text('Delete').click();
    await showPreview();
  };
  await openFlat(page);
  await addAndDelete();
  expect(lastParts(market).ownership).toBe('');

  await back.click();
  await addProof(page);
  await text('Save as Draft').click();
  await text('Two rooms').click();
  await addAndDelete();
  // `upload1` was added and deleted, `upload2` was saved with the draft, and `upload3` was deleted
  // again. So the saved one comes back, not an empty value.
  expect(lastParts(market).ownership).toBe('upload2');
});

test('people have to accept the posting rules before they can edit an ad', async ({ page, market }) => {
  // The account on the server and the user stored on the phone have to agree that the rules aren't
  // accepted yet, so both are set before the app opens.
  market.state().accounts.get(1)!.isRulesAccepted = false;
  await openAdOnSale(page, { stored: { user: { rules_accepted: 0 } } });
  await expect(page.getByRole('heading', { name: 'Posting rules' })).toBeVisible();
  await shot(page, 'posting-rules');
  await on(page).text('Accept').click();
  await expect(on(page).field('Title')).toBeVisible();
  // Showing the form isn't enough: the consent also has to reach the server.
  await expect.poll(() => market.state().accounts.get(1)?.isRulesAccepted).toBe(true);
});

test('an ad’s form can be loaded again after a failure, and says if the ad is gone or has to be paid for', async ({
  page,
  market,
}) => {
  const { text, field, back } = on(page);
  const editInfo = 'User/getItemEditInfo';
  market.plan({ method: editInfo, times: 1, status: 500 });
  await openAdOnSale(page);
  await text('Try again').click();
  await expect(field('Title')).toHaveValue('Tavra City, 2009');

  // The request itself works here, but says that there is no ad, so there is no point in trying
  // again. The way back must remain.
  market.plan({ method: editInfo, times: 1, answer: { fail: 1 } });
  await openAdOnSale(page);
  await expect(text('This ad does not exist')).toBeVisible();
  await expect(back).toBeVisible();

  // `merge` adds the price to the real answer, where `answer` would replace it.
  market.plan({ method: editInfo, times: 1, merge: { paid_info: { paid: 1, cost: 500 } } });
  await openAdOnSale(page);
  await expect(text('Paid Ad')).toBeVisible();
});

test('with too many options chosen, the form shows the limit and sends nothing', async ({ page, market }) => {
  // The numbers from 0 to 100 are 101 options, one more than the limit.
  const many = Array.from({ length: 101 }, (_, i) => i);
  const keys = { name: 'keys', type: 'multicheck', label: 'Keys', multivalue: 1, value: many };
  const description = { _sectionOrder: ['a'], a: { keys } };
  // Replaces the description of the form with a single field that has too many values from the
  // start. It has to be planned before the form opens.
  market.plan({ method: 'User/getItemAddInfo', answer: description });
  await openForm(page, 'Pets');
  const { text } = on(page);
  await text('Next').click();
  await expect(page.getByText('Up to 100 options are allowed')).toBeVisible();
  // The limit is checked on the phone, before the ad is sent.
  expect(market.requests('User/itemAddSubmit')).toHaveLength(0);
});

test('a brand can be searched for by name, and only its own models are offered', async ({ page }) => {
  await openForm(page, 'Vehicles', 'Motorcycles');
  const { text, back } = on(page);
  await text('Make').click();
  // The search also finds words inside a name: "moto" leaves "Alda Moto" and "Hexa Moto", but not
  // the brand "Alda".
  await page.getByRole('textbox', { name: 'Search...' }).fill('moto');
  await expect(text('Alda Moto')).toBeVisible();
  await expect(text('Alda')).toBeHidden();
  await text('Hexa Moto').click();
  await text('Model').click();
  const models = page.getByRole('radio').filter({ visible: true });
  // The whole list is compared, in its order, so a model of another brand would fail here.
  await expect(models).toHaveText(['3 Series', 'A-Class', 'City', '125']);
  await text('City').click();
  await expect(text('City')).toBeVisible();
  // A second tap on the selected model doesn't clear it; only "Reset" does.
  await text('Model').click();
  await page.getByRole('radio', { name: 'City', checked: true }).click();

  // The server makes the title, so there is no field for it.
  for (const choice of ['Location', 'Shirak', 'Gyumri', 'Next']) await text(choice).click();
  await expect(text('Hexa Moto City')).toBeVisible();
  await back.click();
  await expect(text('Edit')).toBeVisible();
  // The title has to follow the model even after a preview, so the second preview has the new one.
  for (const choice of ['Model', '125', 'Next']) await text(choice).click();
  await expect(text('Hexa Moto 125')).toBeVisible();
  await back.click();
  // Unlike the tap on the selected model above, "Reset" empties the row.
  for (const choice of ['Model', 'Reset']) await text(choice).click();
  await expect(text('125')).toHaveCount(0);
});

test('a text that belongs to an option is kept in the form, the draft and the ad', async ({ page, market }) => {
  await openForm(page, 'Electronics', 'Phones', 'New');
  const { text, field, back } = on(page);
  await field('Title').fill('Phone');
  await text('Location').click();
  await text('Shirak').click();
  await text('Gyumri').click();
  // The field "Places" belongs to this option, so the option is chosen before the field is filled
  // in.
  await text('I deliver').click();
  await field('Places').fill('All of Gyumri');
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await back.click();
  // The text is checked after each way in which the form is filled again: from the preview, from
  // the draft and from the ad on sale.
  await expect(field('Places')).toHaveValue('All of Gyumri');
  await text('Save as Draft').click();
  await text('Phone').click();
  await expect(field('Places')).toHaveValue('All of Gyumri');
  await text('Next').click();
  await button(page, 'Post').click();
  expect(lastParts(market)).toMatchObject({ delivery_places: 'All of Gyumri' });
  await text('My Ads').click();
  await editAd(page);
  await expect(field('Places')).toHaveValue('All of Gyumri');
});

test('a title made by the server follows changes to the car; one written by hand stays', async ({ page, market }) => {
  await openForm(page, 'Vehicles', 'Cars', 'For sale');
  const { text, field } = on(page);
  await text('Make').click();
  await text('Norde').click();
  await text('Save').click();
  await text('Year').click();
  await text('2020').click();
  await expect(field('Title')).toHaveValue('Norde, 2020');
  await text('Location').click();
  await text('Shirak').click();
  await text('Gyumri').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await text('Post').click();
  await text('My Ads').click();

  await editAd(page);
  await text('Year').click();
  await text('2021').click();
  await expect(field('Title')).toHaveValue('Norde, 2021');
  await field('Title').fill('My faithful car');
  // Changing the mileage makes the app ask for a title again. The count shows when it has asked,
  // so the check below is about a title that could have been replaced.
  const asked = market.requests('Item/getGeneratedTitle').length;
  await field('Mileage').fill('1000');
  await expect.poll(() => market.requests('Item/getGeneratedTitle').length).toBeGreaterThan(asked);
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // An ad on sale is sent with another method than a new one, so the method has to be named here.
  expect(lastParts(market, 'User/itemEditSubmit')).toMatchObject({ title: 'My faithful car' });
  // Looks through all requests of this test for a zero-width space, which people couldn't see in a
  // title.
  expect(JSON.stringify(market.requests())).not.toContain('\u200B');
});

test('after a change of language, the form and its draft keep their values', async ({ page }) => {
  await openForm(page, 'Vehicles', 'Parts', 'Car parts', 'New');
  const { text, field } = on(page);
  // The names of the tab, the button and the row are given in the language that is still in use.
  // The row is found by its beginning, as more text can follow.
  const speak = async (language: string, [profile, settings, row]: string[]) => {
    await page.getByRole('tab', { name: profile }).click();
    await page.getByRole('button', { name: settings, exact: true }).click();
    await page.getByRole('button', { name: new RegExp(`^${row}`) }).click();
    await page.getByRole('radio', { name: language }).click();
  };
  await field('Title').fill('Door');
  for (const place of ['Location', 'Shirak', 'Gyumri']) await text(place).click();
  await text('I deliver').click();
  await field('Places').fill('Gyumri');
  for (const choice of ['Add a Car', 'Norde', 'N5', 'II (2012 – 2018)']) await text(choice).click();

  await speak('Русский', ['Profile', 'Settings', 'Language']);
  await page.getByRole('tab', { name: 'Подать' }).click();
  await expect(field('Заголовок')).toHaveValue('Door');
  // "Gyumri" was typed here, so it stays as it is, while the same city as a choice in the next
  // check is shown in Russian.
  await expect(field('Места')).toHaveValue('Gyumri');
  await expect(text('Гюмри')).toBeVisible();
  await expect(text('II (2012 – 2018)')).toBeVisible();

  // After the reload the form comes from the draft on the phone, which was stored in Russian and
  // is now opened in English.
  await page.reload();
  await speak('English', ['Профиль', 'Настройки', 'Язык']);
  await page.getByRole('tab', { name: 'Post' }).click();
  await text('Continue Editing').click();
  await expect(field('Title')).toHaveValue('Door');
  await expect(text('Gyumri')).toBeVisible();
  await expect(text('II (2012 – 2018)')).toBeVisible();
});
