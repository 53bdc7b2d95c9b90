import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Id } from '@/api/replies';
import { ListBox } from '@/frames/listBox/ListBox';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { type ListBoxSorts } from '@/frames/listBox/listBoxRows';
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
  /** Gets null when people deselect the chosen option. */
  selectValue: (id: Id | null) => void;
};

export const listSearchBottomSheetRef = sheetReference<SheetHandle<[args: ListSearchArgs]>>();

/** A long list of options with a search over it. */
export function ListSearchBottomSheet() {
  const styles = useStyles(makeStyles);
  const { top } = useSafeAreaInsets();
  const [search, setSearch] = useState('');
  const { sheetRef, args, close } = useFilledSheet(listSearchBottomSheetRef, { onOpen: () => setSearch('') });
  const { title, initialOptions = {}, selectedOption, icons, selectValue, ...sorts } = args ?? {};
  const chosen = findLabel(initialOptions, selectedOption);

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
            <KText type="h-xl" accessibilityRole="header" style={styles.title}>
              {title}
            </KText>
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
    title: { color: colors.text100, marginBottom: 8 },
  });
