import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import type { TimePickerProps } from './TimePicker';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Android has the picker only as a dialog: the time that stands here opens it. */
export function TimePicker({ time, isDark, onChange }: TimePickerProps) {
  const openDialog = () =>
    DateTimePickerAndroid.open({
      mode: 'time',
      display: 'spinner',
      minuteInterval: 30,
      is24Hour: true,
      value: time,
      onChange: ({ type }, picked) => {
        if (type === 'set' && picked) onChange(picked);
      },
    });

  return (
    <TouchableOpacity accessibilityRole="button" style={styles.place} onPress={openDialog}>
      <Text style={[styles.time, { color: isDark ? '#FFFFFF' : '#131315' }]}>
        {twoDigits(time.getHours())}:{twoDigits(time.getMinutes())}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  place: { paddingVertical: 24, paddingHorizontal: 40 },
  time: { fontSize: 48, fontFamily: 'Kelvo-Medium' },
});
