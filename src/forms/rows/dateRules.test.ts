/*
 * Checks with one table how a held date reads as text and where the picker starts.
 */
import { FormRowType } from '@/api/endpoints/FormSchema';
import { formatDate, getDateArgs } from './dateRules';

/**
 * Takes months from 1 to 12, unlike `Date`.
 */
const noon = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12);
const today = noon(2026, 12, 24);

test.each<[unknown, number, string | undefined, Date]>([
  [[5, 3, 2020], 1, '05/03/2020', noon(2020, 3, 5)],
  [[5, 3, 2020], 0, '03/2020', noon(2020, 3, 5)],
  [['', 3, 2020], 0, '03/2020', noon(2020, 3, 1)],
  [['', 3, 2020], 1, undefined, today],
  [['', '', ''], 0, undefined, today],
])('%j with showDay %j reads %j, and the picker starts at %s', (value, showDay, text, start) => {
  const row = { name: 'since', type: FormRowType.DayMonthYear, showDay };
  expect(formatDate(value, showDay)).toBe(text);
  // It is ten past midnight here, yet today is expected at noon. Without a `minYear`, the range
  // starts in 2026 - 100 = 1926.
  expect(getDateArgs(value, row, new Date(2026, 11, 24, 0, 10))).toEqual({
    time: start,
    days: { earliest: noon(1926, 1, 1), latest: today },
  });
});
