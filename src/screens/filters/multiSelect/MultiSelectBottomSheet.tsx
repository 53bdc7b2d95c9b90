/*
 * Shows a searchable list of options in a sheet that its owner opens and closes through a ref.
 * `open` stores the arguments and resets the state, and each render derives the sections, the list
 * entries and the counts from these. Presses change only the local `selected`; the owner gets the
 * result through `args.selectValue`, when one option is tapped, on "Apply" or when the sheet is
 * dismissed.
 */
import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { EmptyElement } from '@/frames/EmptyElement';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { useToast } from '@/ui/notices/useToast';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { BrandTabs } from './BrandTabs';
import { ChosenCount } from './ChosenCount';
import { EmptySearchResultsIcon } from '@/frames/EmptySearchResultsIcon';
import { MultiSelectOption } from './MultiSelectOption';
import {
  countChosen,
  getSections,
  getSelectedIds,
  hasOptions,
  isGrouped,
  type MultiSelectOpenArgs,
  type MultiSelectRow,
  type MultiSelectSection,
  toPairs,
} from './multiSelectRules';
import { ResetLink } from '../rows/ResetLink';
import { SelectedItems } from './SelectedItems';
import { useSearchQuery } from './useSearchQuery';

export type MultiSelectHandle = SheetHandle<[args: MultiSelectOpenArgs]>;

type ListEntry = { key: string; title: string } | { key: string; row: MultiSelectRow };

/**
 * Flattens the sections, since FlashList takes a single array. The section's key is part of a
 * row's key, so an option listed in two sections still has two distinct keys.
 */
const toEntries = (sections: MultiSelectSection[]): ListEntry[] =>
  sections.flatMap(({ key, title, rows }) => [
    ...(title ? [{ key, title }] : []),
    ...rows.map((row) => ({ key: `${key} ${row.id} ${row.name}`, row })),
  ]);

const TOAST_ABOVE_APPLY = 110;

/**
 * A sheet to choose from a long list. If only one option may be chosen, a tap on it closes the sheet; if several, they
 * are applied when the sheet closes.
 */
export function MultiSelectBottomSheet({ ref }: { ref: Ref<MultiSelectHandle> }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { top } = useSafeAreaInsets();
  const showToast = useToast();
  const renderScrollComponent = useBottomSheetScrollableCreator();
  const sheet = useRef<KBottomSheetHandle>(null);
  const list = useRef<FlashListRef<ListEntry>>(null);
  // The height of all that is above the first entry, which makes it the scroll offset that puts
  // this entry at the top.
  const headerHeight = useRef(0);
  /** Set once the choice was passed on: both "Apply" and closing the sheet do so. */
  const isHandedBack = useRef(true);
  // Undefined until the first opening. It is kept after closing, because the dismissal still needs
  // its callback.
  const [args, setArgs] = useState<MultiSelectOpenArgs>();
  const [selected, setSelected] = useState<Id[]>([]);
  const [currentGroup, setCurrentGroup] = useState<Id>();
  // Rows at their limit look disabled only after a press was refused, not as soon as the limit is
  // reached.
  const [isRefused, setIsRefused] = useState(false);
  // Stops the list from scrolling while the tabs are dragged sideways.
  const [isDraggingTabs, setIsDraggingTabs] = useState(false);
  const { search, query, changeSearch, clearSearch } = useSearchQuery();

  const isMany = !!args?.multiSelect;
  const hasData = !!args && hasOptions(args);
  const texts = { all: t('all'), popular: t('popular') };
  const sections = args && hasData ? getSections(args, { query, currentGroup, texts }) : [];
  const entries = toEntries(sections);
  // Counted from the choice not yet applied, so the numbers on the tabs follow each press.
  const counts = args && countChosen(args, selected);
  // The limit holds for each group, not for the whole choice: with a limit of 10, ten models of
  // one brand leave the other brands open. With a single choice this is 0 >= 0 and so true, which
  // is why callers check `isMany` first.
  const isAtLimit = (group?: Id) => (counts?.get(group) ?? 0) >= (args?.multiSelect ?? 0);

  // The component outlives a closing, so whatever the last opening left behind has to be replaced
  // here.
  const open = (next: MultiSelectOpenArgs) => {
    isHandedBack.current = false;
    setArgs(next);
    clearSearch();
    // The first group is the current one at the start; `||` also turns an id of 0 into no group.
    setCurrentGroup(next.brandList?.[0]?.[1] || undefined);
    setSelected(getSelectedIds(next.selectedValue));
    setIsRefused(false);
    setIsDraggingTabs(false);
    list.current?.scrollToOffset({ offset: 0, animated: false });
    sheet.current?.present();
  };

  const close = () => sheet.current?.dismiss();

  useImperativeHandle(ref, () => ({ open, close }));

  // Passes a choice on once, until the flag is cleared. "Apply" hands it back and then closes the
  // sheet, and the dismissal would otherwise call `selectValue` a second time.
  const handBack = (choice: IdPair[]) => {
    if (isHandedBack.current) return;
    isHandedBack.current = true;
    args?.selectValue(choice);
  };

  // Does nothing for a single choice: a tap has already handed it back, and a sheet dismissed
  // without a tap must leave the old one alone.
  const selectMultiValues = () => {
    if (args && isMany) handBack(toPairs(args, selected));
  };

  // Clears the flag as well, so a change made after "Apply", while the sheet is still closing, is
  // passed on by the dismissal.
  const select = (ids: Id[]) => {
    isHandedBack.current = false;
    setSelected(ids);
  };

  const apply = () => {
    Keyboard.dismiss();
    selectMultiValues();
    close();
  };

  const handleItemPress = ({ id, name, group }: MultiSelectRow) => {
    if (!args) return;
    if (!isMany) {
      handBack([[name, id]]);
      return close();
    }
    const isSelected = selected.includes(id);
    // Only adding is limited; a chosen option can be taken off at any time.
    if (!isSelected && isAtLimit(group)) {
      setIsRefused(true);
      const message = t('max_selections_reached', { count: args.multiSelect });
      return showToast({ message, showIcon: false, bottomOffset: TOAST_ABOVE_APPLY });
    }
    // Taking one off makes room, so the rows stop looking disabled until the next refusal.
    if (isSelected) setIsRefused(false);
    // New ids go to the end: with [5, 6] chosen, a press on 7 gives [5, 6, 7], and one on 5 gives
    // [6].
    select(isSelected ? selected.filter((one) => one !== id) : [...selected, id]);
    // Search results may belong to another group than the current tab, so the tab follows the
    // pressed row.
    if (search && group !== undefined) setCurrentGroup(group);
  };

  // The rows get the same handler at each render, so that a choice redraws only the changed rows.
  const latestPress = useRef(handleItemPress);
  // Has no dependency list, so it runs after each render. Otherwise presses would stay with the
  // first render's handler, whose `args` is undefined and which returns at once.
  useEffect(() => {
    latestPress.current = handleItemPress;
  });
  const pressRow = (row: MultiSelectRow) => latestPress.current(row);

  const selectGroup = (group: Id) => {
    setCurrentGroup(group);
    // The group's results come first now: scrolls to them, right below the header.
    if (search && sections.some((section) => section.group === group))
      list.current?.scrollToOffset({ offset: headerHeight.current, animated: true });
  };

  // Empties the choice in the sheet only; the owner learns of it on "Apply" or at the dismissal.
  // The current tab stays.
  const reset = () => {
    select([]);
    clearSearch();
    setIsRefused(false);
  };

  const title = (
    <KText type="h-xl" accessibilityRole="header" style={styles.title}>
      {args?.title || t('select')}
    </KText>
  );
  const empty = <EmptyElement icon={<EmptySearchResultsIcon />} title={t('empty_search_results_title')} />;

  return (
    <KBottomSheet
      ref={sheet}
      name="multiSelectBottomSheet"
      snapPoints={['100%']}
      topInset={top}
      enableDynamicSizing={false}
      enableOverDrag={false}
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      handleColor="text400"
      onDismiss={selectMultiValues}
    >
      {args && hasData ? (
        <FlashList
          ref={list}
          style={styles.list}
          data={entries}
          extraData={[selected, isRefused]}
          keyExtractor={({ key }) => key}
          getItemType={(entry) => ('row' in entry ? 'row' : 'title')}
          renderScrollComponent={renderScrollComponent}
          scrollEnabled={!isDraggingTabs}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ disabled: true }}
          ListHeaderComponent={
            <View
              style={styles.header}
              onLayout={({ nativeEvent }) => {
                headerHeight.current = nativeEvent.layout.height;
              }}
            >
              <View style={styles.heading}>
                {title}
                <ResetLink disabled={!selected.length} onPress={reset} />
              </View>
              <ListBoxSearchBarComponent
                isBottomSheetInput
                value={search}
                updateValueFct={changeSearch}
                containerStyle={styles.search}
              />
              {isGrouped(args) && !!args.brandList?.length && (
                <BrandTabs
                  groups={args.brandList}
                  current={currentGroup}
                  counts={counts}
                  onSelect={selectGroup}
                  onDrag={setIsDraggingTabs}
                />
              )}
              <SelectedItems
                args={args}
                selected={selected}
                currentGroup={currentGroup}
                onRemove={(id) => select(selected.filter((one) => one !== id))}
              />
            </View>
          }
          ListEmptyComponent={query ? null : empty}
          renderItem={({ item }) =>
            'row' in item ? (
              <MultiSelectOption
                {...item.row}
                isMany={isMany}
                isSelected={selected.includes(item.row.id)}
                isDisabled={isMany && isRefused && isAtLimit(item.row.group)}
                onPress={pressRow}
              />
            ) : (
              <KText type="display-lg" accessibilityRole="header" style={styles.sectionTitle}>
                {item.title}
              </KText>
            )
          }
        />
      ) : (
        <>
          <View style={styles.heading}>{title}</View>
          <View style={styles.empty}>{empty}</View>
        </>
      )}
      {isMany && hasData && (
        <KButton type="primary" accessibilityLabel={t('apply')} onPress={apply} style={styles.apply}>
          <KText type="p-lg" style={styles.applyText}>
            {t('apply')}
          </KText>
          <ChosenCount count={selected.length} type="p-lg" style={styles.applyText} />
        </KButton>
      )}
    </KBottomSheet>
  );
}

/**
 * `applyText` must keep a colour, because `ChosenCount` takes the colour of its dot from it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    list: { flex: 1 },
    header: { paddingBottom: 4, backgroundColor: colors.bgPrimary },
    heading: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      marginTop: 6,
      paddingHorizontal: 20,
    },
    title: { flexShrink: 1, color: colors.text100 },
    search: { paddingHorizontal: 20 },
    sectionTitle: { color: colors.text200, paddingTop: 16, paddingBottom: 8, paddingHorizontal: 20 },
    empty: { minHeight: '80%' },
    apply: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 12,
      marginHorizontal: 20,
      marginBottom: Platform.OS === 'ios' ? 41 : 20,
    },
    applyText: { color: colors.textButton },
  });
