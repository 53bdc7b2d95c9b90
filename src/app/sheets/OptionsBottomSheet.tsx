/*
 * Shows the options given at opening as a list and returns the choice through `onSave`. Taps
 * change a working copy, which Save hands over and Cancel drops. With `instantApply` there is no
 * footer, and tapping a single option saves it and closes the sheet at once. Labels that begin
 * with "!" are headings within the list, not options.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import { ResetFilters } from '@/ui/buttons/ResetFilters';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { optionsBottomSheetRef, type OptionValue } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { useFrameSize } from '@/ui/useFrameSize';
import { useStyles } from '@/ui/theme/useStyles';
import { type Choice, isChosen, isNothingChosen, toggleMultiSelectValue } from './optionChoice';
import { OptionSheetRow } from './OptionSheetRow';

/** Enough rows for the tallest sheet, so that it opens at its full height. */
const ROWS_AT_FIRST = 26;

/** In pixels, until the footer has been measured: larger text makes it higher. */
const FOOTER_HEIGHT = Platform.OS === 'ios' ? 119 : 88;

/** The one sheet in which people choose among labelled options: one of them, or several. */
export function OptionsBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { height } = useFrameSize();
  // The working copy: a single value, or a list with `multiSelect`.
  const [choice, setChoice] = useState<Choice>();
  const { sheetRef, args, close } = useFilledSheet(optionsBottomSheetRef, {
    // Starts each opening from the caller's value, so nothing remains of an earlier choice that
    // was cancelled.
    onOpen: ({ selectedValue }) => setChoice(selectedValue),
  });
  const [footerHeight, setFooterHeight] = useState(FOOTER_HEIGHT);
  // Without arguments the sheet renders with an empty list.
  const { title, options = {}, multiSelect, instantApply, showReset, resetLabel } = args ?? {};

  // An undefined choice reaches `onSave` as an empty string. `args` belongs to the current render,
  // so it can still be read after closing.
  const save = (saved: Choice) => {
    // Before `onSave`, which may open the sheet again.
    close();
    args?.onSave(saved ?? '');
  };

  // For a single choice of "a" with `instantApply`, tapping "b" closes the sheet and saves "b",
  // while tapping "a" again only closes it, without calling `onSave`. Without `instantApply`, a
  // tap waits for Save.
  const tap = (value: OptionValue) => {
    if (multiSelect) {
      const picked = toggleMultiSelectValue(choice, value, args?.deselectingValues, multiSelect);
      // Removing the last picked option leaves an empty string, not an empty list.
      return setChoice(picked.length ? picked : '');
    }
    if (!instantApply) setChoice(value);
    else if (isChosen(choice, value)) close();
    else save(value);
  };

  const reset = () => {
    // `save` replaces only null and undefined, so an empty list goes through as it is. `onSave`
    // can therefore receive either form when nothing is chosen.
    const nothing = multiSelect ? [] : '';
    if (instantApply) save(nothing);
    else setChoice(nothing);
  };

  // Passed as the list's header, so it scrolls away with the rows.
  const heading = (
    <View style={styles.heading}>
      <KText
        type="h-xl"
        accessibilityRole="header"
        numberOfLines={showReset ? 2 : 1}
        style={[styles.title, showReset && styles.titleBesideReset]}
      >
        {title}
      </KText>
      {showReset && (
        <ResetFilters text={resetLabel || t('reset_filters')} disabled={isNothingChosen(choice)} onPress={reset} />
      )}
    </View>
  );

  // The sheet grows with its content up to 92% of the frame: 736 pixels of 800. The footer lies
  // over the list, so the list is padded by the footer's measured height; otherwise the last rows
  // would stay hidden behind it. Labels are object keys and thus unique, but JavaScript lists keys
  // that look like whole numbers first, in ascending order. "!Colours" gives the heading
  // "Colours", and its value is ignored. If there are icons at all, an option without one gets an
  // empty string, which keeps the labels aligned.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="optionsBottomSheet"
      handleColor="text400"
      enableOverDrag={false}
      maxDynamicContentSize={height * 0.92}
    >
      <BottomSheetFlatList
        data={Object.entries(options)}
        keyExtractor={([label]: [string, OptionValue]) => label}
        initialNumToRender={ROWS_AT_FIRST}
        // Draws rows for two screens above and below instead of the default ten, as each choice redraws them all.
        windowSize={5}
        contentContainerStyle={[styles.list, instantApply ? styles.listAtEnd : { paddingBottom: footerHeight }]}
        ListHeaderComponent={heading}
        renderItem={({ item: [label, value] }: { item: [string, OptionValue] }) =>
          label.startsWith('!') ? (
            <KText type="p-xl" style={styles.group}>
              {label.slice(1)}
            </KText>
          ) : (
            <OptionSheetRow
              label={label}
              isMany={!!multiSelect}
              isChosen={isChosen(choice, value)}
              icon={args?.icons && (args.icons[value] ?? '')}
              optionType={args?.optionType}
              numberOfLines={args?.mulitline ? 6 : 1}
              onPress={() => tap(value)}
            />
          )
        }
      />
      {!instantApply && (
        <View style={styles.footer} onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
          <KButton type="tertiary" title={t('cancel')} style={styles.button} onPress={close} />
          <KButton type="primary" title={t('save')} style={styles.button} onPress={() => save(choice)} />
        </View>
      )}
    </KBottomSheet>
  );
}

/**
 * The footer's own padding is part of its measured height, so changing it moves the end of the
 * list along. `listAtEnd` has fixed padding because no footer is drawn in that case.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    list: { paddingHorizontal: 20 },
    listAtEnd: { paddingBottom: Platform.OS === 'ios' ? 90 : 82 },
    heading: {
      marginTop: 6,
      marginBottom: 8,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
    },
    title: { color: colors.text100, flexShrink: 1 },
    titleBesideReset: { flex: 1 },
    group: { color: colors.text100, marginTop: 12 },
    footer: {
      position: 'absolute',
      bottom: 0,
      left: 0,
      right: 0,
      flexDirection: 'row',
      gap: 12,
      paddingHorizontal: 16,
      paddingTop: 24,
      paddingBottom: Platform.OS === 'ios' ? 41 : 10,
      backgroundColor: colors.bgPrimary,
    },
    button: { flex: 1 },
  });
