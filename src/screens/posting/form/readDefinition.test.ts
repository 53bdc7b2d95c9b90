/*
 * Checks how form values arise from the server's definition, how they survive a reload of it, and
 * how a reopened ad gets its type. Small definitions are passed straight to `readValues`,
 * `keepTyped` and `withKind`, without a form or a server.
 */
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { keepTyped, readValues, withKind } from './readDefinition';

/**
 * Two groups, so that no place counts as the only one. Arabkir has no map point, which covers the
 * shorter kind of entry.
 */
const places = {
  0: [['Yerevan', 1]],
  1: [
    ['Kentron', 101, [40.18, 44.51]],
    ['Arabkir', 102],
  ],
} as unknown as ItemAddAttribute['data'];

const read = (attribute: Partial<ItemAddAttribute>) => {
  const info: ItemAddInfo = { _sectionOrder: ['a'], a: { x: { name: 'x', type: 'dropdown', ...attribute } } };
  return readValues(info);
};

// Among several, '9' becomes 9 because the options hold the number. 7 and '7' aren't offered, so
// both stay as they are, and as different types they don't count as duplicates.
test.each([
  ['by its own label', { value: 5, valueLabel: 'Five' }, ['Five', 5]],
  ['by the options', { value: '5', data: { Five: 5, Six: 6 } }, ['Five', '5']],
  [
    'by rows of options',
    {
      value: 10,
      data: [
        { key: 10, value: 10 },
        { key: 2, value: 2 },
      ],
    },
    ['10\u200B', 10],
  ],
  ['that is no longer offered', { value: 7, data: { Five: 5, Six: 6 } }, 7],
  ['that is the only one', { data: { Five: 5 } }, ['Five', 5]],
  ['among several', { type: 'multicheck', value: ['9', 7, '7'], data: { Balcony: 9, Parking: 10 } }, [9, 7, '7']],
  ['of a text', { type: 'text', value: 5 }, 5],
  ['of a place', { name: 'location', value: 101, data: places }, ['Kentron', 101, [40.18, 44.51]]],
  ['of several places', { name: 'service_area', multivalue: 1, value: [102, 999], data: places }, [['Arabkir', 102]]],
  ['of the only place', { name: 'location', data: { Gyumri: { id: 7 } } as never }, ['Gyumri', 7]],
])('a value %s', (_, attribute, value) => {
  // Values are stored under the attribute's `name`, not under its key `x` in the section.
  const name = 'name' in attribute ? attribute.name : 'x';
  expect(read(attribute)[name]).toEqual(value);
});

const engines: ItemAddInfo = {
  a: {
    engine: { name: 'engine', type: 'dropdown', data: { Benzin: 1, Strom: 3 }, value: '3' },
    title: { name: 'title', type: 'text', value: 'Copy' },
    areas: { name: 'service_area', type: 'dropdown', multivalue: 1, data: places },
    extras: { name: 'extras', type: 'multicheck', value: null },
  },
};

test('typed values stay when the definition comes in another language, or the copy lacks them', () => {
  const typed = {
    engine: ['Petrol', 1],
    title: 'Typed',
    service_area: [['Արաբկիր', 102]],
    extras: [9],
    delivery: 'Gyumri',
  };
  const renamed = { ...typed, engine: ['Benzin', 1], service_area: [['Arabkir', 102]] };
  // Without `sent` every entry counts as typed. Ids 1 and 102 get their labels from the new
  // definition, and `delivery` stays although the definition doesn't have it.
  expect(keepTyped(engines, typed)).toEqual(renamed);
  // Here nothing has changed since `sent`, so the server's engine and title win. Its null for
  // `extras` and its missing `service_area` don't erase what was typed.
  expect(keepTyped(engines, typed, typed)).toEqual({ ...typed, engine: ['Strom', '3'], title: 'Copy' });
  // Values that changed after the ad was sent stay, such as a document whose upload ended late.
  expect(keepTyped(engines, typed, { ...typed, title: 'Sent' }).title).toBe('Typed');
});

/**
 * The empty `ad_type` of Cars is still truthy, so that category counts as asking for a type.
 */
const categories = {
  0: [
    { id: 24, title: 'Land' },
    { id: 12, title: 'Cars', params: { ad_type: [] } },
  ],
};

test.each([
  ['its own, where only the form asks for it', { categoryId: '24' }, 1, 1],
  ['none, where the category has asked for a type', { categoryId: 12 }, 1, undefined],
  ['none, where the category is unknown', { categoryId: 13 }, 1, undefined],
  ['the previous one, where the definition has none', { categoryId: 24, type: 3 }, '', 3],
])('the type of a reopened ad is %s', (_, step, value, type) => {
  const info = { type: { ad_type: { name: 'ad_type', type: 'dropdown', value } } };
  expect(withKind(step, info, categories).type).toBe(type);
});

test('an address also gives its map point, and an attribute the values below it; photos give no value', () => {
  // The point is the fifth entry, a text split at its comma, so both coordinates stay strings.
  expect(read({ name: 'address', type: 'address', value: [0, 'Abovyan', '5', '', '40.18,44.51', ''] }).geo).toEqual({
    lat: '40.18',
    long: '44.51',
  });
  expect(read({ type: 'carreg', value: 3, formElements: { car_reg_transit: { value: 1 } } })).toEqual({
    x: 3,
    car_reg_transit: 1,
  });
  expect(read({ type: 'radiogroup', value: 1, inputElements: [{ name: 'places', value: 'Gyumri' }] })).toEqual({
    x: 1,
    places: 'Gyumri',
  });
  // Photos are skipped altogether: not even an `x` without a value is left, as `readPhotos` reads
  // them separately.
  expect(read({ type: 'photos', value: [{ id: 1, url: 'a' }] })).toEqual({});
});
