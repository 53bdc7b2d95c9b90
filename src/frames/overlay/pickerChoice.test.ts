/*
 * Checks how presses change a picker's choice, how values compare, and how grouped options become
 * rows.
 */
import { choose, getPickerRows, isChosen, type PickerChoice } from './pickerChoice';

/**
 * Feeds the choice after one press into the next.
 */
const press = (choice: PickerChoice, values: string[], mode: Parameters<typeof choose>[2]) =>
  values.reduce<PickerChoice>((chosen, value) => choose(chosen, value, mode), choice);

// With a limit of two, pressing c after a and b makes ['a', 'b', 'c'], and `slice(-2)` leaves
// ['b', 'c']. In the last case 'a' is dropped because only an array counts as an earlier choice of
// many.
test.each([
  ['one choice', undefined, ['a', 'b'], {}, 'b'],
  ['the chosen row again', 'a', ['a'], {}, 'a'],
  ['the chosen row again, which may be taken back', 5, ['5'], { allowDeselect: true }, ''],
  ['many', undefined, ['a', 'b', 'c'], { multiSelect: true }, ['a', 'b', 'c']],
  ['at most two: the earliest drops out', undefined, ['a', 'b', 'c'], { multiSelect: 2 }, ['b', 'c']],
  ['the last of many taken back', ['a'], ['a'], { multiSelect: true }, ''],
  ['many, with a single value to begin with', 'a', ['b'], { multiSelect: true }, ['b']],
])('%s', (_, choice, values, mode, chosen) => {
  expect(press(choice, values, mode)).toEqual(chosen);
});

test('a number and its text are one value, and no choice is none', () => {
  // As text, undefined would equal 'undefined', so it needs its own check.
  expect([isChosen(5, '5'), isChosen([1, 2], '2'), isChosen(undefined, 'undefined')]).toEqual([true, true, false]);
});

test('headings are no options, sections without a title have none', () => {
  const groupedOptions = [
    { title: 'Cars', data: [{ id: 1, title: '!German' }] },
    { title: '', data: [{ id: 2, title: 'Other' }] },
  ];
  expect(getPickerRows({ groupedOptions })).toEqual([
    { label: 'Cars', kind: 'title' },
    { label: 'German', value: 1, kind: 'heading' },
    { label: 'Other', value: 2, kind: 'option' },
  ]);
});
