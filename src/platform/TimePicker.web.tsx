/*
 * Picks a date with the browser's date field, or a time with a list of half hours. Times are
 * handled as minutes since midnight and turned back into a `Date` only for `onChange`.
 */
import { twoDigits } from '@/common/twoDigits';
import type { TimePickerProps } from './TimePicker';

const STEP = 30;
/**
 * From 0 to 1410, which is 23:30.
 */
const HALF_HOURS = Array.from({ length: 48 }, (_, i) => i * STEP);

/**
 * For example, 570 gives "09:30".
 */
const label = (minutes: number) => `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;

/** The value of an `<input type="date">`, such as "2026-03-01". */
const toDay = (time: Date) =>
  [String(time.getFullYear()).padStart(4, '0'), twoDigits(time.getMonth() + 1), twoDigits(time.getDate())].join('-');

export function TimePicker({ time, days, isDark, onChange }: TimePickerProps) {
  const style = {
    fontFamily: 'Kelvo-Medium',
    fontSize: 32,
    padding: '12px 20px',
    border: 0,
    borderRadius: 12,
    color: isDark ? '#FFFFFF' : '#131315',
    backgroundColor: isDark ? '#2D2F36' : '#F4F4F4',
    colorScheme: isDark ? 'dark' : 'light',
  };

  if (days) {
    return (
      <input
        type="date"
        // Uncontrolled: a half-typed date has no value, and React would put the old date back.
        defaultValue={toDay(time)}
        min={toDay(days.earliest)}
        max={toDay(days.latest)}
        onChange={({ target }) => {
          // An emptied field gives no `day`, so nothing is reported. The parts make local
          // midnight; parsing the whole string would give midnight in UTC, which can be another
          // local day.
          const [year, month, day] = target.value.split('-').map(Number);
          if (day) onChange(new Date(year, month - 1, day));
        }}
        style={style}
      />
    );
  }

  const current = time.getHours() * 60 + time.getMinutes();
  // A time off the half hours gets its own option, or the list couldn't show it: 09:10 is 550 and
  // lands between 540 and 570. The set drops it when it is already there.
  const choices = [...new Set([...HALF_HOURS, current])].sort((a, b) => a - b);

  const choose = (minutes: number) => {
    // A copy, so that the caller's `time` stays unchanged and keeps its date.
    const picked = new Date(time);
    // Minutes beyond 59 roll over into hours: 570 becomes 09:30.
    picked.setHours(0, minutes, 0, 0);
    onChange(picked);
  };

  return (
    <select value={current} onChange={({ target }) => choose(Number(target.value))} style={style}>
      {choices.map((minutes) => (
        <option key={minutes} value={minutes}>
          {label(minutes)}
        </option>
      ))}
    </select>
  );
}
