/*
 * Follows the facts about an ad from the posting form to the filters, the search and the ad's own
 * page. `page` posts or edits as the private seller, and `otherPage` then looks for the ad, often
 * in another language, so that values must be translated and not just copied. Both see the same
 * marketplace, and one test also prepares its ads directly. `choose` does most of the work: it
 * presses labels in the order in which the app shows them, so a changed order of sheets or rows
 * breaks its lists.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, shot, test } from './fixtures';
import { back, button, on } from './seen';
import { chooseCategory, editAd, openOwnAds } from './ways';

// One person fills in an ad; another one finds it and reads it in their own language.

async function choose(page: Page, ...names: string[]) {
  // One press at a time, since a label may not exist before the previous press has opened its
  // sheet. Each click waits until its text is there.
  for (const name of names) await on(page).text(name).click();
}

/**
 * Starts from a completed form and passes through the preview. It waits for the confirmation, so
 * that the other page can look for the ad right away.
 */
async function post(page: Page) {
  await choose(page, 'Next');
  await button(page, 'Post').click();
  await expect(on(page).text('Your ad has been posted')).toBeVisible();
}

test('buyers find a flat by its rooms, and see its amenities in their own language', async ({
  page,
  otherPage,
  market,
}) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field } = on(page);
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for sale');
  await field('Title').fill('Light and quiet');
  // Every city has this street, but it is suggested only once.
  await text('Address').click();
  await page.getByPlaceholder('Enter street name').fill('Abov');
  await expect(page.getByText('Abovyan Street')).toHaveCount(1);
  await choose(page, 'Abovyan Street', 'Save');
  // The city is chosen after the street, so the position must follow the later choice. The
  // latitude of 40.7894, checked after posting, is that of Gyumri.
  await choose(page, 'Location', 'Shirak', 'Gyumri', 'Rooms', '3', 'Save');
  // Not a number, so "Next" brings up a message instead of the preview. The corrected 82.5 further
  // down gets through.
  await field('Area, m²').fill('much');
  // Pasted, since `fill` would ignore the field's maximum length.
  await field('Price').click();
  // The dots between the thousands and the currency sign have to be dropped: buyers see the same
  // amount as 1,200,000,000.
  await page.keyboard.insertText('1.200.000.000 ֏');
  await choose(page, 'Amenities', 'Balcony', 'Parking', 'Save', 'Next');
  await expect(page.getByText('This must be a number')).toBeVisible();
  await text('Close').click();
  await field('Area, m²').fill('82.5');
  await post(page);
  expect([...market.state().ads.values()].at(-1)?.latitude).toBe(40.7894);

  await openApp(otherPage, { language: 'ru', path: '/category/211' });
  const other = on(otherPage);
  await choose(otherPage, 'Комнаты', '3', 'Сохранить');
  await expect(other.text('Комнаты: 3')).toBeVisible();
  await expect(other.text('3 комн., 82.5 м²')).toBeVisible();
  // The title is English and has none of these words, so the search must find the flat by its
  // facts.
  await other.field('Поиск').fill('3-комн. квартира');
  await other.field('Поиск').press('Enter');
  await expect(other.text('Транспорт')).toBeVisible();
  await other.text('Light and quiet').click();
  await expect(other.text('1,200,000,000 ֏')).toBeVisible();
  await expect(other.text('Балкон')).toBeVisible();
  await shot(otherPage, 'posted-flat');
});

test('a car on its way to Armenia shows no city, and is found by its colour', async ({ page, otherPage }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { field } = on(page);
  await chooseCategory(page, 'Vehicles', 'Cars', 'For sale');
  await choose(page, 'Make', 'Norde', 'Save', 'Model', 'N5', 'Year', '2020', 'Colour', 'Red', 'Save');
  // A space between the thousands and a Cyrillic unit are accepted, too; buyers read "50,000 km".
  await field('Mileage').fill('50 000 км');
  await choose(page, 'Registration', 'Not registered yet', 'Save');
  await page.getByRole('switch', { name: 'On its way to Armenia' }).click();
  // Nobody has typed a title: the form makes it from the make, the model and the year.
  await expect(field('Title')).toHaveValue('Norde N5, 2020');
  await post(page);

  await openApp(otherPage, { path: '/category/12' });
  await choose(otherPage, 'Colour', 'Red', 'Save');
  const other = on(otherPage);
  await expect(other.text('2020, 50,000 km')).toBeVisible();
  await other.text('Norde N5, 2020').click();
  await expect(other.text('On its way to Armenia')).toBeVisible();
  // This would also hold on an empty page. The check before it makes sure that the ad is there.
  await expect(other.text(/Yerevan/)).toBeHidden();
  await shot(otherPage, 'posted-car');
});

test('a condition chosen before the form shows on the ad and in the filters', async ({ page, otherPage }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Electronics', 'Phones', 'Like new');
  await on(page).field('Title').fill('Pixa 10');
  // "Like new" was picked on the way to the form, so the form doesn't ask for it a second time.
  await expect(on(page).text('Condition')).toHaveCount(0);
  await choose(page, 'Location', 'Shirak', 'Gyumri', 'I deliver');
  await on(page).field('Places').fill('Gyumri');
  // A comma works as the decimal sign: the buyer sees 199.5.
  await on(page).field('Price').fill('199,5');
  await choose(page, '֏', '$', 'Save');
  // The selected currency stays selected, also when it is tapped again.
  await choose(page, '$');
  await page.getByRole('radio', { name: '$', checked: true }).click();
  await choose(page, 'Save');
  await post(page);

  await openApp(otherPage, { language: 'ru', path: '/category/31' });
  const other = on(otherPage);
  await other.text('Состояние').click();
  await otherPage.getByRole('radio', { name: 'Как новое', exact: true }).click();
  await other.text('Сохранить').click();
  await other.text('Pixa 10').click();
  await expect(other.text('199.5 $')).toBeVisible();
  await expect(other.text('Доставлю: Gyumri')).toBeVisible();
  await expect(other.text('Как новое')).toBeVisible();

  await openApp(otherPage);
  await otherPage.getByRole('button', { name: 'Новое на Kelvo' }).click();
  await expect(other.text('Pixa 10')).toBeVisible();

  // In the ad's form, the condition can be changed or removed.
  await choose(page, 'My Ads');
  await editAd(page);
  // Opens the row by its present value, clears it, and goes on to the preview, which must no
  // longer name a condition.
  await choose(page, 'Like new', 'Reset', 'Save', 'Next');
  await expect(on(page).text('Preview')).toBeVisible();
  await expect(on(page).text('Like new')).toHaveCount(0);
  await back(page);
  // With its value gone, the row goes by its own name, "Condition". The last "Save" stores the
  // edited ad.
  await choose(page, 'Condition', 'Used', 'Save', 'Next', 'Save');
  await openApp(otherPage, { path: '/category/31' });
  await choose(otherPage, 'Pixa 10');
  // No language was given when the page was opened again, yet the value is in Russian: the app has
  // kept the earlier choice.
  await expect(other.text('Б/у')).toBeVisible();
});

test('an edited ad keeps all attributes that weren’t changed', async ({ page, otherPage, market }) => {
  const { ads } = market.state();
  const own = [...ads.values()].filter(({ sellerId }) => sellerId === 1);
  const flat = own.find(({ categoryId }) => categoryId === 211);
  if (!flat) throw new Error('Ani sells no flat');
  // Leaves the flat as the seller's only ad, so that `editAd` can't open another one. `own` is a
  // separate array, so deleting from the map doesn't disturb the loop.
  for (const { id } of own) if (id !== flat.id) ads.delete(id);
  const [, street, building] = flat.form.values['address[]'] ?? [];

  await openOwnAds(page);
  await editAd(page);
  const { text, field } = on(page);
  await expect(text(street)).toBeVisible();
  await expect(text('Balcony, Parking, Natural gas')).toBeVisible();
  // Only the floor is changed. The checks below look for the new floor, and for an amenity, a
  // title and a house number that nobody touched.
  await field('Floor').fill('14');
  await choose(page, 'Next', 'Save');

  await openApp(otherPage, { language: 'am', path: `/item/${flat.id}` });
  const other = on(otherPage);
  await expect(other.text('14')).toBeVisible();
  await expect(other.text('Բնական գազ')).toBeVisible();
  await expect(other.text(flat.title[2])).toBeVisible();
  // The number must end the text and follow a space, so "12" wouldn't be found in "112".
  await expect(other.text(new RegExp(`\\s${building}$`))).toBeVisible();
});
