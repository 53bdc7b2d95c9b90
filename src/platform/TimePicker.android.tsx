/*
 * Shows the time or date as a large text and opens Android's dialog on a press. `days` decides
 * both the text's format and the dialog's mode. A confirmed choice only goes to `onChange`; the
 * text changes once the parent passes a new `time`.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { twoDigits } from '@/common/twoDigits';
import type { TimePickerProps } from './TimePicker';

/** Android has the picker only as a dialog: a press on the time or date shown here opens it. */
export function TimePicker({ time, days, isDark, onChange }: TimePickerProps) {
  // Months count from 0, so 1 March 2026 needs the + 1 to show as "01/03/2026".
  const text = days
    ? [twoDigits(time.getDate()), twoDigits(time.getMonth() + 1), time.getFullYear()].join('/')
    : `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;

  const openDialog = () =>
    DateTimePickerAndroid.open({
      ...(days
        ? { mode: 'date', minimumDate: days.earliest, maximumDate: days.latest }
        : { mode: 'time', minuteInterval: 30, is24Hour: true }),
      display: 'spinner',
      value: time,
      // Closing the dialog without a choice also calls this, with another type than "set".
      onChange: ({ type }, picked) => {
        if (type === 'set' && picked) onChange(picked);
      },
    });

  return (
    <TouchableOpacity accessibilityRole="button" style={styles.place} onPress={openDialog}>
      <Text style={[styles.time, { color: isDark ? '#FFFFFF' : '#131315' }]}>{text}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  place: { paddingVertical: 24, paddingHorizontal: 40 },
  time: { fontSize: 48, fontFamily: 'Kelvo-Medium' },
});
