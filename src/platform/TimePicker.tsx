import DateTimePicker from '@react-native-community/datetimepicker';

export type TimePickerProps = {
  /** A time of day comes back on the day that it was given with. */
  time: Date;
  /** Shows days, from the first to the last of these, in place of times. */
  days?: { earliest: Date; latest: Date };
  /** The app's theme, which may differ from the device's. */
  isDark: boolean;
  onChange: (time: Date) => void;
};

/** Half-hour steps over the whole day, or days. */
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
