/*
 * Draws the days that `readDays` finds in the form's values, each with a switch and, while the day
 * is open, its two times. A tap on a time opens the options sheet with that time's own `hours`, so
 * people can choose only what the list holds. Choices and switches both go out through `onChange`,
 * under separate keys.
 */
import { StyleSheet, View } from 'react-native';
import { KSwitch } from '@/ui/fields/KSwitch';
import { RightArrow } from '@/ui/icons/RightArrow';
import { OptionRow } from '@/ui/rows/OptionRow';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { toChoice } from '../formValues';
import type { OpeningHoursProps } from './DaysOfWeekFieldRow';
import { DayTimes } from './DayTimes';
import { type DayTime, readDays } from './openingHours';

/** The opening hours of the older forms: a line for each day, with its times from the server's own lists. */
export function HoursRow({ row, formValues, onChange }: OpeningHoursProps) {
  // The sheet marks the stored `value`, not the label that the button shows.
  const chooseTime = ({ key, value, hours }: DayTime, title: string) =>
    optionsBottomSheetRef.current?.open({
      title,
      options: hours,
      selectedValue: value,
      multiSelect: false,
      // `toChoice` gets the same list that the sheet showed, to turn the answer into the value to
      // store.
      onSave: (chosen) => onChange(key, toChoice(chosen, hours)),
    });

  // The switch stays in place on a closed day, so that people can open it again; it stores 1 for
  // open and 0 for closed.
  return readDays(row, formValues).map(({ title: day, openKey, isOpen, times }, index, days) => (
    <OptionRow
      key={openKey}
      label={day}
      lastRow={index === days.length - 1}
      isValueLabelled
      value={
        <View style={styles.value}>
          {isOpen && (
            <DayTimes day={day} times={times} onPress={chooseTime} style={styles.time}>
              {(text) => (
                <>
                  <TextWrapper color="text">{text}</TextWrapper>
                  <RightArrow type="down" size="tiny" marginLeft={3} />
                </>
              )}
            </DayTimes>
          )}
          <KSwitch
            accessibilityLabel={day}
            value={isOpen}
            onValueChange={(value) => onChange(openKey, value ? 1 : 0)}
          />
        </View>
      }
    />
  ));
}

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { flexDirection: 'row', alignItems: 'center' },
});
