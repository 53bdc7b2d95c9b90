import { FormRowType } from '@/api/endpoints/FormSchema';
import { formatDate, getDateArgs } from './dateRules';

const now = new Date(2026, 11, 24);

test.each<[unknown, number, string | undefined, Date]>([
  [[5, 3, 2020], 1, '05/03/2020', new Date(2020, 2, 5)],
  [[5, 3, 2020], 0, '03/2020', new Date(2020, 2, 5)],
  [['', 3, 2020], 0, '03/2020', new Date(2020, 2, 1)],
  [['', 3, 2020], 1, undefined, now],
  [['', '', ''], 0, undefined, now],
])('%j with showDay %j reads %j, and the picker starts at %s', (value, showDay, text, start) => {
  expect(formatDate(value, showDay)).toBe(text);
  expect(getDateArgs(value, { name: 'since', type: FormRowType.DayMonthYear, showDay }, now).time).toEqual(start);
});
