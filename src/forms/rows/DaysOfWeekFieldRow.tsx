/*
 * Turns the row and the form's values into days with `readDays`, and draws a line with a switch
 * for each. An open day also shows its times, and a tap on one opens the time picker. No state is
 * kept here: each change goes out through `onChange`, and the lines follow from the `formValues`
 * that come back.
 */
import { StyleSheet, View } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';
import { KSwitch } from '@/ui/fields/KSwitch';
import { timePickerBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { type FormValues, toChoice } from '../formValues';
import { DayTimes } from './DayTimes';
import { type DayTime, fromPickerTime, readDays, toPickerTime } from './openingHours';

export type OpeningHoursProps = {
  row: FormRow;
  formValues: FormValues;
  /** Each day has keys of its own. */
  onChange: (key: string, value: unknown) => void;
};

/** For each day whether it is open, and if so from when until when. */
export function DaysOfWeekFieldRow({ row, formValues, onChange }: OpeningHoursProps) {
  const styles = useStyles(makeStyles);

  // The picker starts at the time that the button shows, converted from its label.
  const chooseTime = ({ key, hours, label }: DayTime, title: string) =>
    timePickerBottomSheetRef.current?.open({
      title,
      time: toPickerTime(label),
      // The picked time is first matched to the day's `hours`. If that gives undefined, nothing is
      // stored and the old time stays.
      onSave: (time) => {
        const value = fromPickerTime(time, hours);
        if (value !== undefined) onChange(key, toChoice(value, hours));
      },
    });

  // Switching a day stores 1 or 0 under its `openKey` and sends no change for its times, which are
  // merely not drawn while it is closed. The last line has no border: among seven days, that is
  // index 6.
  return readDays(row, formValues).map(({ title: day, openKey, isOpen, times }, index, days) => (
    <View key={openKey} style={[styles.day, index === days.length - 1 && styles.lastDay]}>
      <View style={styles.texts}>
        <KText {...hiddenFromScreenReaders} type="p-md" style={styles.name}>
          {day}
        </KText>
        {isOpen && (
          <DayTimes day={day} times={times} onPress={chooseTime} style={styles.time}>
            {(text) => (
              <KText type="p-xs" style={styles.timeText}>
                {text}
              </KText>
            )}
          </DayTimes>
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
    time: { backgroundColor: colors.bgSecondary, borderRadius: 20, paddingVertical: 4, paddingHorizontal: 10 },
    timeText: { color: colors.text200 },
  });
