import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';
import { KSwitch } from '@/ui/fields/KSwitch';
import { timePickerBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import type { FormValues } from '../formValues';
import { fromPickerTime, readDays, toPickerTime } from './openingHours';

export type OpeningHoursProps = {
  row: FormRow;
  formValues: FormValues;
  /** Each day has keys of its own. */
  onChange: (key: string, value: unknown) => void;
};

/** For each day whether it is open, and if so from when until when. */
export function DaysOfWeekFieldRow({ row, formValues, onChange }: OpeningHoursProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  return readDays(row, formValues).map(({ title: day, openKey, isOpen, times }, index, days) => (
    <View key={openKey} style={[styles.day, index === days.length - 1 && styles.lastDay]}>
      <View style={styles.texts}>
        <KText type="p-md" style={styles.name}>
          {day}
        </KText>
        {isOpen && (
          <View style={styles.hours}>
            {times.map(({ key, hours, label }, end) => {
              const title = t(end ? 'to' : 'from');
              const choose = () => {
                Keyboard.dismiss();
                timePickerBottomSheetRef.current?.open({
                  title,
                  time: toPickerTime(label),
                  onSave: (time) => {
                    const value = fromPickerTime(time, hours);
                    if (value) onChange(key, value);
                  },
                });
              };
              return [
                end > 0 && (
                  <KText key="until" type="p-xs" style={styles.until}>
                    -
                  </KText>
                ),
                <TouchableOpacity
                  key={key}
                  accessibilityRole="button"
                  accessibilityLabel={[day, title, label].filter(Boolean).join(' ')}
                  hitSlop={8}
                  style={styles.time}
                  onPress={choose}
                >
                  <KText type="p-xs" style={styles.timeText}>
                    {label ?? title}
                  </KText>
                </TouchableOpacity>,
              ];
            })}
          </View>
        )}
      </View>
      <KSwitch accessibilityLabel={day} value={isOpen} onValueChange={(value) => onChange(openKey, value ? 1 : 0)} />
    </View>
  ));
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    day: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border100,
    },
    lastDay: { borderBottomWidth: 0 },
    texts: { flex: 1, gap: 10 },
    name: { color: colors.text100 },
    hours: { flexDirection: 'row', alignItems: 'center' },
    until: { color: colors.text200, marginHorizontal: 4 },
    time: { backgroundColor: colors.bgSecondary, borderRadius: 20, paddingVertical: 4, paddingHorizontal: 10 },
    timeText: { color: colors.text400 },
  });
