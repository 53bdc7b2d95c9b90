/*
 * Pins down the order of the rows, the value a tap passes on, and the matching of the search, by
 * calling the three functions directly on small option objects.
 */
import { filterByLabel, getListBoxRows, getTappedValue } from './listBoxRows';

test.each([
  ['as they were added, whole numbers first', ['10', '2', 'b', 'a'], {}, ['2', '10', 'b', 'a']],
  ['by label', ['b', 'a', 'c'], { keySort: true }, ['a', 'b', 'c']],
  ['by label, descending', ['b', 'a', 'c'], { keySort: '2' }, ['c', 'b', 'a']],
  [
    'models',
    ['100', 'Astra', 'E-Class', '5 Series', 'A-Class', '3 Series', '2.5', 'Corsa'],
    { modelSort: true },
    ['3 Series', '5 Series', 'A-Class', 'E-Class', 'Astra', 'Corsa', '100', '2.5'],
  ],
])('order: %s', (_, labels, sorts, rows) => {
  // Each label gets its index as its value. JavaScript itself puts whole-number keys first, in
  // ascending order, which is why "2" precedes "10" in the unsorted case. "2.5" is not such a key.
  // Among the models, "100" comes before "2.5" because labels of equal rank are compared as text.
  expect(getListBoxRows(Object.fromEntries(labels.map((label, i) => [label, i])), sorts)).toEqual(rows);
});

test('order by value: as numbers, and descending only for the text "2"', () => {
  // Compared as text, "10" would come before "2".
  const options = { ten: '10', one: 1, two: '2' };
  expect(getListBoxRows(options, { valueSort: true })).toEqual(['one', 'two', 'ten']);
  expect(getListBoxRows(options, { valueSort: '2' })).toEqual(['ten', 'two', 'one']);
  // The number 2 is truthy but not the string "2", so it sorts ascending.
  expect(getListBoxRows(options, { valueSort: 2 })).toEqual(['one', 'two', 'ten']);
});

test('a tap passes on the value as it is, and null for the chosen one', () => {
  const options = { Five: 5, Six: 6 };
  // `toBe` also checks the type: the number 6 has to come back, not "6".
  expect(getTappedValue(options, 'Six', '5')).toBe(6);
  expect(getTappedValue(options, 'Five', '5')).toBe(null);
  expect(getTappedValue(options, 'Five')).toBe(5);
});

test('search looks for the text in any spelling, in Armenian too', () => {
  // The small letter "և" can also be typed as "ե" and "ւ", and has two spellings in capitals. The
  // result keeps the label as it was in the list.
  for (const typed of ['Երեւան', 'ԵՐԵՎԱՆ', 'ԵՐԵՒ', 'երե'])
    expect(filterByLabel({ Երևան: 1, Գյումրի: 2 }, typed)).toEqual({ Երևան: 1 });
  expect(filterByLabel({ Երևան: 1, Գյումրի: 2 }, 'գյում')).toEqual({ Գյումրի: 2 });
  expect(filterByLabel([['BMW', 1] as [string, number], ['Audi', 2]], 'aud')).toEqual([['Audi', 2]]);
  // Covers spaces at either end and the Turkish dotted capital "İ".
  for (const typed of ['Isuzu ', 'İSUZU', ' isuzu d'])
    expect(filterByLabel({ 'Isuzu D-Max': 1, Audi: 2 }, typed)).toEqual({ 'Isuzu D-Max': 1 });
});
