/*
 * Shows a full-height sheet with a search field above a list, and hands the picked id to the row
 * that opened it. Rows open it through the shared reference, passing their options and a callback.
 * The typed text narrows the list, and both picking and resetting go through `select`. The sheet
 * stores no choice itself; that is up to the callback.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Id } from '@/api/replies';
import { ListBox } from '@/frames/listBox/ListBox';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { type ListBoxSorts } from '@/frames/listBox/listBoxRows';
import { ResetFilters } from '@/ui/buttons/ResetFilters';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { findLabel } from '../attributes';
import { searchOptions } from './searchOptions';

type ListSearchArgs = ListBoxSorts & {
  title: string;
  initialOptions: Record<string, Id>;
  selectedOption?: Id | null;
  /** Colours by option. */
  icons?: Record<string, string>;
  /** Gets null after "Reset". */
  selectValue: (id: Id | null) => void;
};

/**
 * Rows share this one sheet, so everything that differs between them has to come with the
 * arguments of `open`.
 */
export const listSearchBottomSheetRef = sheetReference<SheetHandle<[args: ListSearchArgs]>>();

export function ListSearchBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { top } = useSafeAreaInsets();
  const [search, setSearch] = useState('');
  // The search text is state of this component, not of a list. Without clearing it, the next list
  // would open filtered by the previous search.
  const { sheetRef, args, close } = useFilledSheet(listSearchBottomSheetRef, { onOpen: () => setSearch('') });
  // There may be no arguments before the first opening, hence the defaults. What remains in
  // `sorts` goes to the list unchanged.
  const { title, initialOptions = {}, selectedOption, icons, selectValue, ...sorts } = args ?? {};
  // Ids are compared as strings, so "3" finds an option with id 3, and the list then gets the id
  // as the options hold it. If nothing matches, resetting is disabled.
  const chosen = findLabel(initialOptions, selectedOption);

  // Null comes from the reset button. The sheet is told to close before the callback runs, so the
  // callback needn't do that.
  const select = (id: Id | null) => {
    Keyboard.dismiss();
    close();
    selectValue?.(id);
  };

  return (
    <KBottomSheet
      ref={sheetRef}
      name="listSearchBottomSheet"
      snapPoints={['100%']}
      topInset={top}
      enableDynamicSizing={false}
      enableOverDrag={false}
      keyboardBlurBehavior="restore"
      handleColor="text400"
      onDismiss={() => Keyboard.dismiss()}
    >
      <ListBox
        isBottomSheetList
        fullScreen
        {...sorts}
        options={searchOptions(initialOptions, search)}
        selectedOption={chosen === undefined ? undefined : initialOptions[chosen]}
        icons={icons}
        selectValue={(id) => select(id as Id | null)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View>
            <View style={styles.heading}>
              <KText type="h-xl" accessibilityRole="header" style={styles.title}>
                {title}
              </KText>
              <ResetFilters text={t('reset_filters')} disabled={chosen === undefined} onPress={() => select(null)} />
            </View>
            <ListBoxSearchBarComponent isBottomSheetInput value={search} updateValueFct={setSearch} />
          </View>
        }
      />
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    list: { backgroundColor: colors.bgPrimary, paddingHorizontal: 20, paddingBottom: 30 },
    heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
    title: { flex: 1, color: colors.text100 },
  });
