/*
 * Checks the rules of multiple and single choices as tables of cases, one test per row. Choices
 * built up tap by tap go through `pick`, while the rows about saved searches pass a bare value
 * straight to the function.
 */
import type { OptionValue } from '@/ui/sheets/sheetRefs';
import {
  type Choice,
  handleDeselectingValues,
  isChosen,
  isNothingChosen,
  toggleMultiSelectValue,
} from './optionChoice';

/**
 * Starts from no choice and feeds each result into the next call. With the taps a, b, c and a
 * limit of 2, the choice grows to `['a', 'b']` and then becomes `['b', 'c']`.
 */
const pick = (taps: OptionValue[], exclusive?: OptionValue[], limit?: number) =>
  taps.reduce<Choice>((choice, tapped) => toggleMultiSelectValue(choice, tapped, exclusive, limit), undefined);

// The middle column already holds results, since the calls run while the table is built.
test.each<[string, Choice, OptionValue[]]>([
  ['a limit drops the oldest pick', pick(['a', 'b', 'c'], undefined, 2), ['b', 'c']],
  ['a second tap takes the pick back', pick(['a', 'b', 'a']), ['b']],
  ['an exclusive pick drives the others out', pick([3, 5, 0], [0]), [0]],
  ['an ordinary pick drives the exclusive one out', pick([0, 3], [0]), [3]],
  ['an exclusive pick wins at the limit', pick(['a', 'b', 'x'], ['x'], 2), ['x']],
  ['a number never takes back a text', pick([5, '5']), [5, '5']],
  ['one value from a saved search stays when another joins it', toggleMultiSelectValue(3, 5), [3, 5]],
  ['one value from a saved search can be taken back', toggleMultiSelectValue(0, 0), []],
  ['the empty text is no value', toggleMultiSelectValue('', 5), [5]],
  ['without exclusive values nothing goes', handleDeselectingValues(['a', 'b']), ['a', 'b']],
])('%s', (_, choice, expected) => expect(choice).toEqual(expected));

// A bare value is compared as text but a list without conversion, so '5' matches 5 and not `[5]`.
test.each<[Choice, OptionValue, boolean]>([
  [5, '5', true],
  ['', 0, false],
  [0, '0', true],
  ['a', 'b', false],
  [undefined, 0, false],
  [[5], '5', false],
])('choice %j marks %j: %s', (choice, value, marked) => expect(isChosen(choice, value)).toBe(marked));

// Zero is a real choice, so a check for truthiness would fail the first row.
test.each<[Choice, boolean]>([
  [0, false],
  ['', true],
  [[], true],
  [undefined, true],
])('choice %j is none: %s', (choice, isNone) => expect(isNothingChosen(choice)).toBe(isNone));
