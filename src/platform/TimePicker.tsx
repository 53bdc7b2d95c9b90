import DateTimePicker from '@react-native-community/datetimepicker';

export type TimePickerProps = {
  /** Picking a time of day leaves the date as it is. */
  time: Date;
  /** Picks a day in this range in place of a time. */
  days?: { earliest: Date; latest: Date };
  /** The app's theme, which may differ from the device's. */
  isDark: boolean;
  onChange: (time: Date) => void;
};

/** A wheel for a time of day in half-hour steps, or for a date. */
export const TimePicker = ({ time, days, isDark, onChange }: TimePickerProps) => (
  <DateTimePicker
    {...(days
      ? { mode: 'date', minimumDate: days.earliest, maximumDate: days.latest }
      : { mode: 'time', minuteInterval: 30 })}
    display="spinner"
    themeVariant={isDark ? 'dark' : 'light'}
    value={time}
    onChange={(_, picked) => picked && onChange(picked)}
  />
);
