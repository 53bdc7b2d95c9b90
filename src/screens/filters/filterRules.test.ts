/*
 * Checks the plain functions behind the filters, with no rendering: storing a changed value,
 * finding and shortening labels, naming a category, grouping models and telling whether a reset
 * has work to do.
 */
import type { FilterValues } from '@/store/searchSlice';
import {
  buildCompatModelsByBrand,
  buildOneLineSummary,
  flattenCompatData,
  formatCategoryLabel,
  getSelectedLabels,
  type FilterValue,
  shouldResetBeActive,
  withFilter,
} from './filterRules';

/**
 * Has both brand filters with what depends on them, so a removal shows which keys go along and
 * which stay.
 */
const all: FilterValues = { bid: 1, mid: 2, cc_bid: 3, cc_mid: 4, cc_gid: 5 };

test.each<[string, FilterValues, string, FilterValue, number | undefined, FilterValues]>([
  ['a switch that is off stays', {}, 'photo', false, undefined, { photo: 0 }],
  ['no brand, no models', all, 'bid', [], undefined, { cc_bid: 3, cc_mid: 4, cc_gid: 5 }],
  ['no compatible brand, no models or generations', all, 'cc_bid', null, undefined, { bid: 1, mid: 2 }],
  ['other brands leave the models alone', all, 'bid', [['A', 9]], undefined, { ...all, bid: [['A', 9]] }],
  ['above the limit the oldest goes', {}, 'rooms', [1, 2, 3, 4], 3, { rooms: [2, 3, 4] }],
])('%s', (_, values, key, value, limit, expected) => expect(withFilter(values, key, value, limit)).toEqual(expected));

// The last part that fits reaches the limit exactly: four parts of 7 with separators make 34
// characters, and ", 1234" makes 40.
test.each([
  ['', ''],
  [
    'A label of its own that is longer than forty characters',
    'A label of its own that is longer than forty characters',
  ],
  [
    'A label of its own that is longer than forty characters, B',
    'A label of its own that is longer than forty characters +1',
  ],
  ['1234567, 1234567, 1234567, 1234567, 1234, 6', '1234567, 1234567, 1234567, 1234567, 1234 +1'],
  ['Gyumri, Artik', 'Gyumri, Artik'],
])('"%s" on one line', (text, line) => expect(buildOneLineSummary(text)).toBe(line));

test('labels come from the options, else from the choice itself', () => {
  const options = { Five: 5, Six: 6 };
  // 5 takes the option's label over the stored "Old", 9 keeps "Gone", and the bare 7 has no label
  // and drops out.
  expect(getSelectedLabels([['Old', 5], ['Gone', 9], 6, 7], options)).toBe('Five, Gone, Six');
  expect(getSelectedLabels('5', options)).toBe('');
});

/**
 * The titles differ from the stored ones, so a result shows which source it came from.
 */
const tree = { 0: [{ id: 10, title: 'Транспорт' }], 10: [{ id: 12, title: 'Авто' }] };

test.each<[FilterValues, string]>([
  [{ c: ['Cars', 12, 'Vehicles'] }, 'Транспорт/Авто'],
  [{ c: ['Vehicles', 10] }, 'Транспорт'],
  [{ c: ['Boats', 99, 'Vehicles'] }, 'Vehicles/Boats'],
  [{ c: -1 }, ''],
  [{ c: '-1' }, 'Everything'],
])('category %j is called %s', (values, label) => expect(formatCategoryLabel(values, 'Everything', tree)).toBe(label));

test('models are read by brand, or all together', () => {
  const data = [{ brand_id: 1, models: [['X', 11]] }, { id: 2, models: [['X', 21]] }, { id: 3 }];
  expect(buildCompatModelsByBrand(data)).toEqual({ 1: [['X', 11]], 2: [['X', 21]] });
  // Both brands have an X, so the later 21 replaces 11.
  expect(flattenCompatData(data)).toEqual({ X: 21 });
  expect(flattenCompatData({})).toEqual({});
});

test('a reset has something to do for any filter, hidden ones too', () => {
  expect(shouldResetBeActive({ c: 1, q: 'x', viewType: 'list' })).toBe(false);
  // The key alone counts, even with the value 0.
  expect(shouldResetBeActive({ photo: 0 })).toBe(true);
});
