/*
 * Lists countries in a sheet and reports the index of the row that was pressed. What the list
 * shows comes as arguments of `open` rather than as props: they go into state, and then the sheet
 * is told to open. The same handle serves the parent's `ref` and `countrySelectionBottomSheetRef`,
 * so both ways lead to this one sheet. The sheet changes no selection itself; it only passes the
 * press on and closes.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { pressedState } from '@/platform/pressedState';
import { KBottomSheet } from '../sheets/KBottomSheet';
import { KBottomSheetScrollView } from '../sheets/KBottomSheetScrollView';
import { KText } from '../text/KText';
import {
  countrySelectionBottomSheetRef,
  type CountrySelectionArgs,
  type CountrySelectionHandle,
} from '../sheets/sheetRefs';
import type { Theme } from '../theme/theme';
import { useDelayedOpen } from '../sheets/useDelayedOpen';
import { useSheetReference } from '../sheets/useSheetReference';
import { useStyles } from '../theme/useStyles';

/** Where people pick the country of a phone number. */
export function CountrySelectBottomSheet({ ref }: { ref?: Ref<CountrySelectionHandle> }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { sheetRef, open, close } = useDelayedOpen();
  // Until the first `open`, the list is empty and there is no callback. After closing, the last
  // arguments stay until another `open` replaces them.
  const [{ countryList, selectedCountry, onCountrySelect }, setArgs] = useState<CountrySelectionArgs>({
    countryList: [],
    selectedCountry: 0,
  });

  const handle: CountrySelectionHandle = {
    open: (args) => {
      // Replaces the arguments as a whole, so an `open` without `onCountrySelect` also drops the
      // callback of the one before.
      setArgs(args);
      open();
    },
    dismiss: close,
  };
  useImperativeHandle(ref, () => handle);
  useSheetReference(countrySelectionBottomSheetRef, handle);

  // The index counts within `countryList`: the third row reports 2. A press on the selected row is
  // reported like the others, so the caller has to ignore it if nothing should happen.
  const choose = (index: number) => {
    onCountrySelect?.(index);
    close();
  };

  return (
    <KBottomSheet ref={sheetRef} name="countrySelectBottomSheet" handleIndicatorStyle={styles.indicator}>
      <KBottomSheetScrollView style={styles.list} contentContainerStyle={styles.content}>
        <KText accessibilityRole="header" type="h-2xl" style={styles.title}>
          {t('choose_country_code')}
        </KText>
        {countryList.map(({ name, flagIcon, countryCode }, index) => {
          const isSelected = index === selectedCountry;
          // The name is the key, so no two countries in a list may share one.
          return (
            <TouchableOpacity
              key={name}
              accessibilityRole="button"
              {...pressedState(isSelected)}
              onPress={() => choose(index)}
              style={[styles.row, isSelected && styles.selectedRow]}
            >
              <View style={styles.country}>
                <Text style={styles.flag}>{flagIcon}</Text>
                <KText type="p-md" style={[styles.text, styles.name]}>
                  {name}
                </KText>
              </View>
              <KText type="p-md" style={styles.text}>
                {countryCode}
              </KText>
            </TouchableOpacity>
          );
        })}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * The flag and name can shrink as a group, and so can the name within it, so a long name gives way
 * to the code.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    indicator: { marginBottom: 4 },
    list: { backgroundColor: colors.bgPrimary },
    content: { paddingBottom: 32 },
    title: { color: colors.text100, paddingHorizontal: 20, marginBottom: 16 },
    row: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
      gap: 12,
      paddingVertical: 12,
      paddingHorizontal: 20,
    },
    selectedRow: { backgroundColor: colors.bgSecondary },
    country: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
    flag: { fontSize: Platform.OS === 'ios' ? 24 : 18, marginRight: 8 },
    name: { flexShrink: 1 },
    text: { color: colors.text100 },
  });
