/*
 * Checks the way from a time label to the picker's half hours, and from a time back to the
 * server's value.
 */
import { findBackendValue, formatTimeFromDate, toPickerTime } from './openingHours';

// 9:44 is 584 minutes, and (584 + 15) / 30 gives 19 halves, so 09:30; 9:45 gives 20.
test.each([
  ['9:14', '09:00'],
  ['9:15', '09:30'],
  ['9:44', '09:30'],
  ['9:45', '10:00'],
  ['23:50', '00:00'],
  ['0930', '09:30'],
  ['25:00', '00:00'],
  ['9:75', '00:00'],
  ['noon', '00:00'],
  ['', '00:00'],
  [undefined, '09:00'],
])('%s opens the picker at %s', (label, shown) => {
  expect(formatTimeFromDate(toPickerTime(label))).toBe(shown);
});

// An empty value is passed over, so 9:00 answers for 09:00, while 0 counts as a value.
test.each([
  ['09:00', { '09:00': 540 }, 540],
  ['09:00', { '9:00': 540, '09:00': '' }, 540],
  ['19:00', { '9:00': 540 }, undefined],
  ['00:00', { '00:00': 0 }, 0],
  ['10:00', undefined, undefined],
])('the server’s value for %s', (time, hours, value) => {
  expect(findBackendValue(time, hours)).toBe(value);
});

test('the picker’s time is on a day of this year, as time zones change', () => {
  jest.useFakeTimers({ now: new Date(2031, 6, 1) });
  expect(toPickerTime('9:30')).toEqual(new Date(2031, 0, 1, 9, 30));
});
