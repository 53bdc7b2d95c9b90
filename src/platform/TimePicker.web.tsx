import type { TimePickerProps } from './TimePicker';

const STEP = 30;
const HALF_HOURS = Array.from({ length: 48 }, (_, i) => i * STEP);

const label = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');

export function TimePicker({ time, isDark, onChange }: TimePickerProps) {
  const current = time.getHours() * 60 + time.getMinutes();
  const choices = [...new Set([...HALF_HOURS, current])].sort((a, b) => a - b);

  const choose = (minutes: number) => {
    const picked = new Date(time);
    picked.setHours(0, minutes, 0, 0);
    onChange(picked);
  };

  return (
    <select
      value={current}
      onChange={({ target }) => choose(Number(target.value))}
      style={{
        fontFamily: 'Kelvo-Medium',
        fontSize: 32,
        padding: '12px 20px',
        border: 0,
        borderRadius: 12,
        color: isDark ? '#FFFFFF' : '#131315',
        backgroundColor: isDark ? '#2D2F36' : '#F4F4F4',
      }}
    >
      {choices.map((minutes) => (
        <option key={minutes} value={minutes}>
          {label(minutes)}
        </option>
      ))}
    </select>
  );
}
