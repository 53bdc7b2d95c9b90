/*
 * Checks the pure rules behind the multi-select list: reading the stored choice, building
 * sections, counting by group and making chips. The fixtures centre on two groups that both offer
 * an option named `I`, so a rule that went by name instead of id would fail.
 */
import type { IdPair } from '@/api/endpoints/FilterForm';
import {
  countChosen,
  getChips,
  getSections,
  getSelectedIds,
  type MultiSelectOpenArgs,
  toPairs,
} from './multiSelectRules';

const texts = { all: 'All', popular: 'Popular' };
const selectValue = () => {};

// Arrays of two are the delicate input: ['Seven', 7] starts with a string and is read as one pair,
// giving [7], while [5, 7] is read as two ids.
test.each([
  [
    [
      ['Five', 5],
      ['Seven', 7],
    ],
    [5, 7],
  ],
  [
    [5, 7],
    [5, 7],
  ],
  [['Seven', 7], [7]],
  [7, [7]],
  [undefined, []],
])('the ids of %j are %j', (selected, ids) => expect(getSelectedIds(selected)).toEqual(ids));

const titles = (args: MultiSelectOpenArgs, query = '', currentGroup?: number) =>
  getSections(args, { query, currentGroup, texts }).map(({ title, rows }) => [title, ...rows.map(({ name }) => name)]);

test('popular options come first, except during a search', () => {
  const args = {
    data: [
      { key: 2021, value: 2021 },
      { key: 2020, value: 2020 },
    ],
    popularData: { title: 'Often', list: { Tavra: 1 } },
    selectValue,
  };
  // The year labels end in a zero-width space. Without it they would be integer-like keys, which a
  // plain object lists in ascending order, 2020 before 2021.
  expect(titles(args)).toEqual([
    ['Often', 'Tavra'],
    ['All', '2021\u200B', '2020\u200B'],
  ]);
  expect(titles(args, '2021')).toEqual([[undefined, '2021\u200B']]);
  expect(titles(args, 'tavra')).toEqual([]);
});

/** Both models have a generation of the same name. */
const brandList: IdPair[] = [
  ['City', 11],
  ['Prime', 32],
];
const modelsByBrand: Record<string, IdPair[]> = {
  11: [
    ['I', 111],
    ['II', 112],
  ],
  32: [['I', 321]],
};
/**
 * `data` can hold the name `I` only once, so 111 is absent from it. The functions tested with this
 * fixture read the groups instead.
 */
const grouped: MultiSelectOpenArgs = {
  data: { I: 321, II: 112 },
  brandList,
  modelsByBrand,
  multiSelect: 1,
  selectValue,
};

test('groups show one at a time, or all that a search finds, the current one first', () => {
  expect(titles(grouped, '', 11)).toEqual([[undefined, 'I', 'II']]);
  expect(titles(grouped)).toEqual([
    ['City', 'I', 'II'],
    ['Prime', 'I'],
  ]);
  expect(getSections(grouped, { query: 'i', currentGroup: 32, texts }).map(({ group }) => group)).toEqual([32, 11]);
});

test('choices count for their own group, and equal names keep their own ids', () => {
  // 99 belongs to neither group and isn't counted, while 32 keeps an entry with 0.
  expect([...countChosen(grouped, [111, 112, 99])]).toEqual([
    [11, 2],
    [32, 0],
  ]);
  expect(toPairs(grouped, [321, 111, 99])).toEqual([
    ['I', 321],
    ['I', 111],
  ]);
  // Group 11 offers 111 and 112 in that order; both are chosen, and reversing puts 112 first. 321
  // belongs to the other group.
  expect(getChips(grouped, [321, 111, 112], 11)).toEqual([
    ['II', 112],
    ['I', 111],
  ]);
});
