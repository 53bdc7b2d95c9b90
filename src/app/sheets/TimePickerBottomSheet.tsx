/*
 * Draws a bottom sheet that other code opens through `timePickerBottomSheetRef`, passing a title,
 * a starting time, callbacks and an optional range of days. Opening copies the starting time into
 * local state, the picker changes that state, and only the save button hands the result to
 * `onSave`. Cancelling closes the sheet without calling either callback.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TimePicker } from '@/platform/TimePicker';
import { ResetFilters } from '@/ui/buttons/ResetFilters';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { type TimePickerArgs, timePickerBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { useStyles } from '@/ui/theme/useStyles';

/** Lets people pick a time of day, or a day. */
export function TimePickerBottomSheet() {
  const { t } = useTranslation();
  const { dark } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Holds a fixed date only until the first opening, when `onOpen` replaces it.
  const [time, setTime] = useState(() => new Date(2000, 0, 1));
  // A count changes even when two openings pass the same time, which a key made from the time
  // itself would miss.
  const [openings, setOpenings] = useState(0);

  const { sheetRef, args, close } = useFilledSheet(timePickerBottomSheetRef, {
    onOpen: (next) => {
      // The given time may lie outside the allowed days, so it is limited before the picker shows
      // it.
      setTime(keepWithin(next.time, next.days));
      setOpenings((count) => count + 1);
    },
  });

  const save = () => {
    close();
    // Limits the time again, because `onChange` stores what the picker reports unchecked. Without
    // `args` the optional chain skips its argument too, so `args.days` isn't read from undefined.
    args?.onSave(keepWithin(time, args.days));
  };

  const reset = () => {
    close();
    args?.onReset?.();
  };

  return (
    <KBottomSheet ref={sheetRef} name="timePickerBottomSheet" enableOverDrag={false}>
      <BottomSheetView>
        <View style={styles.heading}>
          <KText
            type="h-xl"
            accessibilityRole="header"
            style={[styles.title, args?.onReset && styles.titleBesideReset]}
          >
            {args?.title}
          </KText>
          {args?.onReset && <ResetFilters text={t('reset_filters')} onPress={reset} />}
        </View>
        <View style={styles.picker}>
          {/* A picker keeps the time that it last showed; a new `key` starts it at the given one. */}
          <TimePicker key={openings} time={time} days={args?.days} isDark={dark} onChange={setTime} />
        </View>
        <View style={styles.footer}>
          <KButton type="tertiary" title={t('cancel')} style={styles.button} onPress={close} />
          <KButton type="primary" title={t('save')} style={styles.button} onPress={save} />
        </View>
      </BottomSheetView>
    </KBottomSheet>
  );
}

/**
 * Both ends of the range are allowed, and without `days` the time comes back as it is. The plus
 * signs turn dates into milliseconds: in a range from 10 to 20 May, 25 May becomes the latest
 * moment and 3 May the earliest.
 */
const keepWithin = (time: Date, days: TimePickerArgs['days']) =>
  days ? new Date(Math.min(Math.max(+time, +days.earliest), +days.latest)) : time;

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
    title: { flex: 1, color: colors.text100, textAlign: 'center' },
    titleBesideReset: { textAlign: 'left' },
    picker: { minHeight: 200, alignItems: 'center', justifyContent: 'center', marginHorizontal: 16, marginBottom: 32 },
    footer: {
      flexDirection: 'row',
      gap: 12,
      paddingHorizontal: 16,
      paddingTop: 12,
      paddingBottom: 16,
      borderTopWidth: 1,
      borderTopColor: colors.border100,
    },
    button: { flex: 1 },
  });
