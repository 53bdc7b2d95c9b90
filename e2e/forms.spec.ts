/*
 * Fills in forms that the server describes row by row, and compares what is sent on saving with
 * what was chosen. A test first queues the description of the form and the replies to its saves,
 * then opens the form from the account page, edits its rows, saves, and reads the posts back by
 * the names of their parts. The plans have to be in place before the form opens, as its
 * description is the first of them to be used. Pickers and forms share the `save` helper, so the
 * number of saves in a test is larger than the number of posts.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { back, button, settled } from './seen';
import { sampleForm } from './sampleForm';

type Start = Parameters<typeof openApp>[1];

/** Opens a form of the business settings. */
async function openForm(page: Page, form: string, start?: Start) {
  // `start` is spread last, so a test can add kits or replace the path and the person.
  await openApp(page, { path: '/account', signedInAs: 'business', ...start });
  await button(page, /^Ararat Auto/).click();
  await button(page, form).click();
}

/** Plans the replies: a form with all types of rows, then one reply for each save. */
function planForm(market: Marketplace, method: string, ...replies: object[]) {
  // The newest plan is used first, so the list is planned from its end. With a refusal and a
  // success as replies, the order of planning is success, refusal, form, and the order of use is
  // form, refusal, success.
  for (const answer of [sampleForm(market.url), ...replies].reverse())
    market.plan({ method: `User/${method}`, times: 1, answer });
}

const save = (page: Page) => button(page, 'Save').last().click();

/** The saved forms in order, each with its parts by name. */
const savedForms = (market: Marketplace) =>
  market
    .requests()
    .filter(({ verb, parts }) => verb === 'POST' && parts.some(({ name }) => name === '_form_confirm'))
    .map(({ parts }) => Object.fromEntries(parts.map((part) => [part.name, part.value ?? part.bytes])));

/** A photo as phones take it: stored sideways, with its orientation and place in the metadata. */
async function takePortrait(page: Page) {
  // The left half of the 3000 × 2000 picture is red. Turned to the right, that half becomes the
  // top, which is how readPicture can tell an upright photo from one that is still sideways.
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 2000 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'red';
    context.fillRect(0, 0, 1500, 2000);
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });
  const jpeg = Buffer.from(drawn, 'base64');
  // One 12-byte entry of an Exif directory: tag and type with two bytes each, count and value with
  // four each. Low bytes and low words come first, to match the "II" in the header. The
  // orientation entry, for example, becomes 18, 1, 3, 0, 1, 0, 0, 0, 6, 0, 0, 0.
  const entry = (tag: number, type: number, count: number, value: number) =>
    [tag, type, count & 0xffff, count >> 16, value & 0xffff, value >> 16].flatMap((word) => [word & 0xff, word >> 8]);
  const turnedRight = entry(0x0112, 3, 1, 6);
  // The second directory starts at 38, counted from "II": 8 bytes of header, 2 for the number of
  // entries, 2 × 12 for the entries and 4 for the end of the first directory. Another entry there
  // would move this offset by 12.
  const placeAt38 = entry(0x8825, 4, 1, 38);
  const latitudeNorth = entry(0x0001, 2, 2, 'N'.charCodeAt(0));
  const notes = Buffer.from([
    ...Buffer.from('Exif\0\0II*\0'),
    ...[8, 0, 0, 0, 2, 0, ...turnedRight, ...placeAt38, 0, 0, 0, 0],
    ...[1, 0, ...latitudeNorth, 0, 0, 0, 0],
  ]);
  // The length of a JPEG segment includes its own two bytes, but not the marker before it. Here
  // that is 62 + 2 = 64.
  const size = notes.length + 2;
  // The metadata goes directly behind the two bytes that start each JPEG, and the rest of the
  // drawn picture follows unchanged.
  const buffer = Buffer.concat([
    jpeg.subarray(0, 2),
    Buffer.from([0xff, 0xe1, size >> 8, size & 0xff]),
    notes,
    jpeg.subarray(2),
  ]);
  return { name: 'IMG_1.jpg', mimeType: 'image/jpeg', buffer };
}

/**
 * Decodes the picture in the browser and looks at two points in its middle column, 100 pixels from
 * the top and from the bottom. Red counts from above 200 and not at exactly 255, as JPEG changes
 * colours slightly.
 */
const readPicture = (page: Page, jpeg: Buffer) =>
  page.evaluate(async (base64) => {
    const picture = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${base64}`)).blob());
    const canvas = Object.assign(document.createElement('canvas'), { width: picture.width, height: picture.height });
    const context = canvas.getContext('2d')!;
    context.drawImage(picture, 0, 0);
    const redAt = (y: number) => context.getImageData(picture.width / 2, y, 1, 1).data[0] > 200;
    return { width: picture.width, height: picture.height, top: redAt(100), bottom: redAt(picture.height - 100) };
  }, jpeg.toString('base64'));

test('saving waits for a new photo, and sends it upright, smaller and without its location', async ({
  page,
  market,
}) => {
  // Slows down decoding by 800 ms, so that "Save" is pressed while the photo is still being
  // prepared. It has to be added before the app opens, because init scripts run when a page loads.
  await page.addInitScript(() => {
    const decode = window.createImageBitmap;
    window.createImageBitmap = async (...picture: [ImageBitmapSource]) => {
      await new Promise((resolve) => setTimeout(resolve, 800));
      return decode(...picture);
    };
  });
  planForm(market, 'getBusinessPageForm', { success: 1 });
  await openForm(page, 'Business page');
  const photo = await takePortrait(page);

  await button(page, 'Change Logo').click();
  await button(page, 'Delete Photo').click();
  await button(page, 'Upload Logo Logo').waitFor();

  await button(page, 'Upload Cover Photo').click();
  // Starts listening before the click, or the event could pass unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose from Library').click();
  await (await chooser).setFiles(photo);
  await save(page);
  await expect(button(page, 'My account')).toBeVisible();

  const [form] = savedForms(market);
  // The deleted logo is sent as a change with the text "null" instead of a picture, while the new
  // cover has the same mark and comes with its bytes.
  expect(form).toMatchObject({ __asset__logo: '1', __upload__logo: 'null', __asset__cover: '1', news: '0' });
  expect(Object.keys(form)).not.toEqual(expect.arrayContaining(['logo']));
  const cover = form.__upload__cover as Buffer;
  // Turned upright, 3000 × 2000 becomes 2000 × 3000, and scaling by 0.8 gives 1600 × 2400. Red at
  // the top and not at the bottom shows that the pixels themselves were turned, as no orientation
  // is left in the metadata.
  expect(await readPicture(page, cover)).toEqual({ width: 1600, height: 2400, top: true, bottom: false });
  expect(cover.includes('Exif')).toBe(false);
  // The unchanged picture is sent back as it came.
  expect(String(form.__upload__stamp)).toContain('<svg');
});

test('opening hours accept only times that the server offers, and a day can be switched off', async ({
  page,
  market,
}) => {
  // Times are minutes since midnight: 9:45 is 9 × 60 + 45 = 585.
  const hours = { '9:00': 540, '9:45': 585, '10:00': 600 };
  // The number among the days gets no row: "Tue" is sent with the index 1 and takes the second
  // pair of values.
  const row = {
    name: 'open',
    type: 'days_of_the_week',
    days: ['Mon', 5, 'Tue'],
    hours_from: hours,
    hours_to: { '18:00': 1080 },
  };
  market.plan({
    method: 'User/getBusinessHoursForm',
    times: 1,
    answer: {
      _sectionOrder: ['week'],
      week: {
        row: {
          ...row,
          value: [
            [585, 1080],
            [540, 1080],
          ],
        },
      },
    },
  });
  await openForm(page, 'Opening hours');

  await button(page, 'Mon From 9:45').click();
  const picker = page.getByRole('combobox');
  // The picker opens at 10:00 for the stored 9:45, so the test chooses a time itself before it
  // saves.
  await expect(picker).toHaveValue('600');
  await picker.selectOption('09:00');
  await save(page);
  await button(page, 'Mon From 9:00').waitFor();

  // The server offers 18:00 as the one closing time. 17:00 can be picked, but the row must still
  // say 18:00 afterwards.
  await button(page, 'Mon To 18:00').click();
  await picker.selectOption('17:00');
  await save(page);
  await expect(picker).toHaveCount(0);
  await button(page, 'Mon To 18:00').waitFor();

  await page.getByRole('switch', { name: 'Tue' }).click();
  await save(page);
  await expect(button(page, 'My account')).toBeVisible();
  // The first index is the part of the row (0 for the switch, 1 for the opening time, 2 for the
  // closing time), and the second is the day. A day that is switched off still sends its opening
  // time.
  expect(savedForms(market)[0]).toMatchObject({
    'open[0][0]': '1',
    'open[1][0]': '540',
    'open[2][0]': '1080',
    'open[0][1]': '0',
    'open[1][1]': '540',
  });
});

test('"Same as legal address" copies the address, and isn’t checked while they differ', async ({ page, market }) => {
  planForm(market, 'getCompanyVerificationInformationForm', { success: 1 });
  // Account 3 is the business that openForm signs in. Its state has to change before the app opens
  // and reads it.
  market.state().accounts.get(3)!.companyState = 'NeedsVerification';
  await openForm(page, 'Verify Now');
  await button(page, 'Continue').click();
  const same = page.getByRole('checkbox', { name: 'Same as legal address' });
  await expect(same).not.toBeChecked();
  await same.click();
  await expect(same).toBeChecked();
  await button(page, 'Next').click();
  await expect(button(page, 'Submit')).toBeVisible();
  const street = 'Abovyan St, Kentron';
  // The street is sent under both names, so the checkbox fills in the second address instead of
  // leaving it out.
  expect(savedForms(market)[0]).toMatchObject({
    legal_address: street,
    operational_address: street,
    news: '',
    phone: '1',
  });
});

test('a field that the server refuses is marked, and can be corrected and saved again', async ({ page, market }) => {
  const refusal = { label: 'E-mail address', message: 'This is no e-mail address.' };
  // The first save is refused and the second accepted, so both have to arrive as separate posts.
  planForm(market, 'getEmployerInfoForm', { errors: { email: refusal } }, { success: 1 });
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await button(page, 'About the employer').click();
  const name = page.getByRole('textbox', { name: 'Name' });
  const email = page.getByRole('textbox', { name: 'E-mail address' });
  await name.fill('  Ani ');
  await email.fill('nobody');
  await save(page);
  await expect(page.getByText('This is no e-mail address.')).toBeVisible();
  await button(page, 'Close').click();
  // The field keeps the spaces as typed, although "Ani" is sent without them. Trimming must not
  // change what people see after a refusal.
  await expect(name).toHaveValue('  Ani ');
  await expect(email).toHaveAttribute('aria-invalid', 'true');
  await expect(name).not.toHaveAttribute('aria-invalid');
  await email.fill('ani@kelvo.example');
  await save(page);
  await expect(email).toHaveCount(0);
  expect(savedForms(market).map((form) => [form.name, form.email])).toEqual([
    ['Ani', 'nobody'],
    ['Ani', 'ani@kelvo.example'],
  ]);
});

test('a chosen city and date show in the form; without access to photos, a sheet says how to allow it', async ({
  page,
  market,
}) => {
  planForm(market, 'getBusinessPageForm', { success: 1 });
  await openForm(page, 'Business page', { kits: { refusesPictures: true } });
  await button(page, 'City Kentron').click();
  await page.getByText('Shirak').filter({ visible: true }).click();
  await page.getByText('Gyumri').filter({ visible: true }).click();
  await button(page, 'City Gyumri').waitFor();

  // The app shows the day first, while the date input takes the year first: 2001-02-03 appears as
  // 03/02/2001 and is sent as "3,2,2001", without zeros in front.
  await button(page, 'Founded on 07/05/1990').click();
  await page.locator('input[type=date]').fill('2001-02-03');
  await save(page);
  await button(page, 'Founded on 03/02/2001').waitFor();

  await button(page, 'Attach File State register certificate').click();
  await button(page, 'Take Photo').click();
  const sheet = page.getByRole('heading', { name: 'Enable Photo/Camera Access' });
  await expect(sheet).toBeVisible();
  // Tries again, as the first Back may only close the sheet with "Take Photo".
  await expect(async () => {
    await back(page);
    await settled(page);
    await expect(sheet).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await save(page);
  await expect(button(page, 'My account')).toBeVisible();
  expect(savedForms(market)).toMatchObject([{ location: '301', founded: '3,2,2001' }]);
});

test('an option and a time with the id 0 can be chosen; any other 0 means that nothing is', async ({
  page,
  market,
}) => {
  const name = (label: string) => ({ name: label, label, type: 'dropdown' });
  const hours = {
    name: 'open',
    type: 'days_of_the_week',
    hours_from: { '0:00': 0, '9:00': 540 },
    hours_to: { '18:00': 1080 },
  };
  // A 0 is a choice only where the server offers the id 0. "Kind" starts as "Shop" and Monday
  // opens at 0:00, but "Size" offers only 1 and the closing times only 1080, so "Size" and
  // Tuesday's closing time start empty.
  const rows = [
    { ...name('Kind'), data: { Shop: 0, Workshop: 1 }, value: 0 },
    { ...name('Staff'), data: { None: 0, Many: 1 }, value: 1 },
    { ...name('Size'), data: { Small: 1 }, value: 0 },
    {
      ...hours,
      days: ['Mon', 'Tue'],
      value: [
        [0, 1080],
        [540, 0],
      ],
    },
  ];
  const method = 'User/getCompanyVerificationInformationForm';
  market.plan({ method, times: 1, answer: { success: 1 } });
  // Planned last and therefore used first, as the form; the success above answers its save.
  // Spreading the array turns it into an object with the keys 0 to 3.
  market.plan({ method, times: 1, answer: { _sectionOrder: ['all'], all: { ...rows } } });
  market.state().accounts.get(3)!.companyState = 'NeedsVerification';
  await openForm(page, 'Verify Now');
  await button(page, 'Continue').click();

  await button(page, 'Kind Shop').waitFor();
  await button(page, 'Staff Many').click();
  await page.getByText('None').click();
  await save(page);
  await button(page, 'Size').click();
  // Nothing is chosen for "Size", so there is nothing to reset, even though its value is 0.
  await expect(button(page, 'Reset')).toBeDisabled();
  await button(page, 'Cancel').click();
  await button(page, 'Staff None').waitFor();
  await button(page, 'Mon From 0:00').waitFor();
  await button(page, 'Tue From 9:00').click();
  await page.getByRole('combobox').selectOption('00:00');
  await save(page);
  await button(page, 'Tue From 0:00').waitFor();
  await button(page, 'Next').click();
  await expect(button(page, 'Submit')).toBeVisible();
  const [form] = savedForms(market);
  expect(form).toMatchObject({ Kind: '0', Staff: '0', Size: '', 'open[1][0]': '0', 'open[1][1]': '0' });
  // A closing time without a choice is left out completely, unlike the empty dropdown "Size",
  // which is sent as an empty text.
  expect(form).not.toHaveProperty('open[2][1]');
});

test('a date can be taken back, and one before the usual years stays', async ({ page, market }) => {
  // The values are day, month and year: 4, 7, 1887 is shown as 04/07/1887 and is 1887-07-04 in the
  // date input.
  const date = (name: string, ...value: number[]) => ({ name, label: name, type: 'day_month_year', showDay: 1, value });
  const rows = [date('Founded', 4, 7, 1887), date('Closed', 7, 5, 1990)];
  const method = 'User/getBusinessPageForm';
  market.plan({ method, times: 1, answer: { success: 1 } });
  market.plan({ method, times: 1, answer: { _sectionOrder: ['all'], all: { ...rows } } });
  await openForm(page, 'Business page');

  const picker = page.locator('input[type=date]');
  await button(page, 'Founded 04/07/1887').click();
  await expect(picker).toHaveValue('1887-07-04');
  // Saves the picker without a change, which must not move 1887 to a later year.
  await save(page);
  await expect(picker).toHaveCount(0);
  await button(page, 'Closed 07/05/1990').click();
  await button(page, 'Reset').click();
  await button(page, 'Closed').click();
  await expect(picker).toBeVisible();
  // Once the date is taken back, the picker opens without "Reset". Cancelling it must leave the
  // date empty, as the save at the end confirms.
  await expect(button(page, 'Reset')).toHaveCount(0);
  await button(page, 'Cancel').click();
  await expect(picker).toHaveCount(0);
  await save(page);
  await expect(button(page, 'My account')).toBeVisible();
  expect(savedForms(market)).toMatchObject([{ Founded: '4,7,1887', Closed: '' }]);
});
