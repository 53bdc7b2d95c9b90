/*
 * Checks the choice between opening hours, a closed notice and the business's own text, with the
 * clock fixed so that "later today" has one meaning.
 */
import type { TFunction } from 'i18next';
import type { BusinessHoursData } from '@/api/endpoints/BusinessHoursData';
import { getHoursText } from './getHoursText';

/**
 * Joins the key and the times without a space between them, so 9 and 18 read `918`.
 */
const t = ((key: string, { from, to } = { from: '', to: '' }) => `${key} ${from}${to}`.trim()) as unknown as TFunction;
const day = { from: '9', to: '18', today: 1 };

// 8:30 in Armenia.
beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-01T04:30Z') }));
afterEach(() => jest.useRealTimers());

// `today` must be the number 1, not a string. An opening at 8:30 is no longer to come at 8:30, but
// 8:31 is.
test.each<[BusinessHoursData | undefined, string | undefined]>([
  [undefined, 'Daily'],
  [{ is_open: 1, list: [] }, 'Daily'],
  [{ is_open: 1, list: [{ ...day, today: '1' }] }, 'Daily'],
  [{ is_open: 1, list: [{ from: '8', to: '9' }, day, { ...day, from: '10' }] }, 'today_hours 918'],
  [{ is_open: 0, list: [{ ...day, from: '8:30' }] }, 'closed_for_today'],
  [{ is_open: 0, list: [{ ...day, from: '8:31' }] }, 'closed_now'],
  [{ is_open: 0, list: [{ from: '10:00', to: '', today: 1 }] }, 'closed_for_today'],
  [{ is_open: 1, list: [{ ...day, to: '' }] }, 'open_now'],
])('%j reads %p', (hours, text) => expect(getHoursText(t, hours, 'Daily')).toBe(text));
