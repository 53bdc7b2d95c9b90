/*
 * Checks how the server's settings become visible blocks, editable values and a request body, and
 * how unsaved edits are merged into newer settings. One settings object with titled, untitled and
 * verification sections feeds the first two tests; the others use small values of their own.
 */
import type { UserSettingsData } from '@/api/endpoints/UserSettingsData';
import { getPlaceName, getProfileBlocks, getProfileBody, getProfileValues, keepEdits } from './profileRules';

const name = { name: 'name', type: 'textfield', value: 'Ani' };
/**
 * Having a `valueLabel`, this row is stored as a pair of label and value.
 */
const place = { name: 'location_id', type: 'location', value: 7, valueLabel: 'Shirak › Gyumri' };
const hidden = { name: 'hidden', type: 'checkbox' };
const imid = { name: 'imid', type: 'imid_verification' };
const company = { name: 'company', type: 'company_verification' };

/**
 * The profile's rows have number keys, which JavaScript lists in ascending order: the name at 0
 * comes before the place at 2, although it is written second.
 */
const settings: UserSettingsData = {
  screen_title: 'Profile',
  company: { title: 'Company', data: [company] },
  profile: { title: 'Profile', data: { 2: place, 0: name } },
  rest: { data: [hidden] },
  imid_verification: { title: 'imID', data: [imid] },
};

test('untitled sections are not shown, but sent; both verifications make one block', () => {
  expect(getProfileBlocks(settings)).toEqual([
    [company, imid],
    [name, place],
  ]);
  expect(getProfileValues(settings)).toMatchObject({ name: 'Ani', location_id: ['Shirak › Gyumri', 7] });
});

test('every value goes out as JSON, but not the name of a verified person', () => {
  const body = getProfileBody(settings, getProfileValues(settings));
  // Rows without a value go out as the text `null`; leaving out the fallback would hand
  // `undefined` to the form.
  expect(Object.fromEntries(body)).toEqual({
    name: '"Ani"',
    location_id: '["Shirak › Gyumri",7]',
    hidden: 'null',
    imid: 'null',
    company: 'null',
  });
  // A truthy value in the row under key 3 is what locks the name.
  const verified = { ...settings, profile: { title: 'Profile', data: { 0: name, 3: { ...name, value: 1 } } } };
  expect(getProfileBody(verified, { name: 'Other' }).has('name')).toBe(false);
});

test('an unsaved edit survives a reload, unless another screen of the app has changed the row', () => {
  const loaded = { name: 'Ani', city: ['Gyumri', 7], calls: 0, old: 1 };
  const newer = { name: 'Ani', city: ['Yerevan', 1], calls: 1, added: 1 };
  // The name is kept, since the server still has 'Ani'. The city went from Gyumri to Yerevan on
  // the server, so the edit to Vanadzor is dropped. `old` is gone from the newer settings and
  // disappears, and `added` comes in.
  expect(keepEdits({ ...loaded, name: 'Ani S.', city: ['Vanadzor', 5] }, loaded, newer)).toEqual({
    ...newer,
    name: 'Ani S.',
  });
  // The first load: there are no edits, so the server's values are taken over.
  expect(keepEdits({}, {}, newer)).toEqual(newer);
  // With the flag set, the city's edit outlives the server's change. `calls` wasn't edited, so it
  // still takes the newer 1.
  expect(keepEdits({ ...loaded, city: ['Vanadzor', 5] }, loaded, newer, true)).toEqual({
    ...newer,
    city: ['Vanadzor', 5],
  });
});

test.each([
  [['Shirak › Gyumri', 7], 'Gyumri'],
  [['Yerevan', 1], 'Yerevan'],
  [undefined, ''],
  [7, ''],
])('the place %j shows as "%s"', (value, shown) => {
  expect(getPlaceName(value)).toBe(shown);
});
