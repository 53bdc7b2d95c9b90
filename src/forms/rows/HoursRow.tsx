import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { KSwitch } from '@/ui/fields/KSwitch';
import { RightArrow } from '@/ui/icons/RightArrow';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import type { OpeningHoursProps } from './DaysOfWeekFieldRow';
import { readDays } from './openingHours';

/** The opening hours of the older forms: a line for each day, with its times from the server's own lists. */
export function HoursRow({ row, formValues, onChange }: OpeningHoursProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  return readDays(row, formValues).map(({ title: day, openKey, isOpen, times }, index, days) => (
    <View key={openKey} style={[styles.day, index === days.length - 1 && styles.lastDay]}>
      <TextWrapper color="light" style={styles.name}>
        {day}
      </TextWrapper>
      {isOpen &&
        times.map(({ key, value, hours, label }, end) => {
          const title = t(end ? 'to' : 'from');
          const choose = () => {
            Keyboard.dismiss();
            optionsBottomSheetRef.current?.open({
              title,
              options: hours,
              selectedValue: value,
              multiSelect: false,
              onSave: (chosen) => onChange(key, chosen),
            });
          };
          return [
            end > 0 && (
              <TextWrapper key="until" color="light" style={styles.until}>
                -
              </TextWrapper>
            ),
            <TouchableOpacity
              key={key}
              accessibilityRole="button"
              accessibilityLabel={[day, title, label].filter(Boolean).join(' ')}
              hitSlop={8}
              style={styles.time}
              onPress={choose}
            >
              <TextWrapper color="text">{value ? label : title}</TextWrapper>
              <RightArrow type="down" size="tiny" marginLeft={3} />
            </TouchableOpacity>,
          ];
        })}
      <KSwitch
        accessibilityLabel={day}
        value={isOpen}
        onValueChange={(value) => onChange(openKey, value ? 1 : 0)}
        style={styles.switch}
      />
    </View>
  ));
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    day: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 56,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border100,
    },
    lastDay: { borderBottomWidth: 0 },
    name: { flex: 1, fontSize: 16 },
    until: { marginHorizontal: 10 },
    time: { flexDirection: 'row', alignItems: 'center' },
    switch: { marginLeft: 12 },
  });
