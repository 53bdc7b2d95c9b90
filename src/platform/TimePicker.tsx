import DateTimePicker from '@react-native-community/datetimepicker';

export type TimePickerProps = {
  /** Its date passes through unchanged. */
  time: Date;
  /** The app's theme, which may differ from the device's. */
  isDark: boolean;
  onChange: (time: Date) => void;
};

/** Half-hour steps over the whole day. */
export const TimePicker = ({ time, isDark, onChange }: TimePickerProps) => (
  <DateTimePicker
    mode="time"
    display="spinner"
    minuteInterval={30}
    themeVariant={isDark ? 'dark' : 'light'}
    value={time}
    onChange={(_, picked) => picked && onChange(picked)}
  />
);
