import type { FormRow } from '@/api/endpoints/FormSchema';
import type { Id } from '@/api/replies';
import { arrayFlip } from '@/common/options';
import { twoDigits } from '@/common/twoDigits';
import { dayKeys, type FormValues, isOn, toStringArray, toStringValue } from '../formValues';

/** The server's value for each time of day, by its label, such as "09:00". */
export type Hours = Record<string, Id>;

/** On a day of this year: for earlier years, the app and the phone's picker may use different time zone rules. */
const atTime = (hour: number, minute: number) => new Date(new Date().getFullYear(), 0, 1, hour, minute);

/** Reads 9:30, 09:30 and 0930; any other text gives midnight. */
function convertTimeToDate(text: string) {
  const [hour, minute] = (
    text.includes(':') ? text.split(':') : /^.{4}$/.test(text) ? [text.slice(0, 2), text.slice(2)] : []
  ).map((part) => parseInt(part, 10));
  return hour >= 0 && hour <= 23 && minute >= 0 && minute <= 59 ? atTime(hour, minute) : atTime(0, 0);
}

/** From 23:45 on, this gives 00:00 of the same day. */
function roundToNearest30Minutes(time: Date) {
  const halves = Math.floor((time.getHours() * 60 + time.getMinutes() + 15) / 30) % 48;
  return atTime(Math.floor(halves / 2), (halves % 2) * 30);
}

export const formatTimeFromDate = (time: Date) => [time.getHours(), time.getMinutes()].map(twoDigits).join(':');

const withoutZero = (time: string) => time.replace(/^0(?=\d:)/, '');

/** The server's value for a time, whether its label has one digit for the hour or two. */
export function findBackendValue(time: string, hours: Hours = {}): Id | undefined {
  const offered = Object.entries(hours).filter(([, value]) => value || value === 0);
  const exact = offered.find(([label]) => label === time);
  return (exact ?? offered.find(([label]) => withoutZero(label) === withoutZero(time)))?.[1];
}

export type DayTime = { key: string; value: string; hours: Hours; /** The time as people see it. */ label?: string };

/** The days of a row, with the form's values for each. A day that is switched off keeps its times. */
export const readDays = ({ name, days, ...row }: FormRow, values: FormValues) =>
  toStringArray(days).map((title, index) => {
    const [openKey, ...timeKeys] = dayKeys(name, index);
    const times = timeKeys.map((key, end): DayTime => {
      const hours: Hours = (end ? row.hours_to : row.hours_from) ?? {};
      const value = toStringValue(values[key]);
      return { key, value, hours, label: value ? arrayFlip(hours)[value] : undefined };
    });
    return { title, openKey, isOpen: isOn(values[openKey]), times };
  });

/** The picker's time for a label of the form: the nearest half hour. */
export const toPickerTime = (label = '09:00') => roundToNearest30Minutes(convertTimeToDate(label));

/** The server's value for a time of the picker. */
export const fromPickerTime = (time: Date, hours: Hours) =>
  findBackendValue(formatTimeFromDate(roundToNearest30Minutes(time)), hours);
