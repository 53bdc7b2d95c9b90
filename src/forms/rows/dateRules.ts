import type { FormRow } from '@/api/endpoints/FormSchema';
import { twoDigits } from '@/common/twoDigits';

type DayMonthYear = [day: number, month: number, year: number];

/**
 * For old dates, the app and the phone's picker may use different time zone rules. At noon both still mean the same
 * day, at midnight often not.
 */
const atNoon = (year: number, month: number, day: number) => new Date(year, month, day, 12);

/** A row that shows no day may have none in its value: then it is the first of the month. */
function toDate(value: unknown, showDay: FormRow['showDay']) {
  const [heldDay, month, year] = Array.isArray(value) ? value.map(Number) : [];
  const day = heldDay || (showDay ? undefined : 1);
  return day && month && year ? atNoon(year, month - 1, day) : undefined;
}

export function formatDate(value: unknown, showDay: FormRow['showDay']) {
  const date = toDate(value, showDay);
  if (!date) return undefined;
  const monthAndYear = `${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;
  return showDay ? `${twoDigits(date.getDate())}/${monthAndYear}` : monthAndYear;
}

/**
 * The picker's date and range: from a hundred years ago until today, unless the row gives other years or the held date is
 * out of them.
 */
export function getDateArgs(value: unknown, { minYear, maxYear, showDay }: FormRow, now = new Date()) {
  const today = atNoon(now.getFullYear(), now.getMonth(), now.getDate());
  const first = atNoon(minYear || now.getFullYear() - 100, 0, 1);
  const last = maxYear ? atNoon(maxYear, 11, 31) : today;
  const held = toDate(value, showDay);
  return {
    time: held ?? today,
    days: { earliest: held && held < first ? held : first, latest: held && held > last ? held : last },
  };
}

export const fromDate = (date: Date): DayMonthYear => [date.getDate(), date.getMonth() + 1, date.getFullYear()];
