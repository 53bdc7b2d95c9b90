/*
 * Lets people edit two bounds and a unit in a bottom sheet that others open through
 * priceRangeBottomSheetRef. Opening copies the caller's values into one local range. Typing,
 * choosing a unit and resetting change only this draft; save passes it to the caller's onApply,
 * while cancel closes the sheet without telling the caller anything.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, StyleSheet, type TextInput, View } from 'react-native';
import { plainDigits } from '@/common/plainDigits';
import { pressedState } from '@/platform/pressedState';
import { ResetFilters } from '@/ui/buttons/ResetFilters';
import { CAction } from '@/ui/buttons/CAction';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KInput } from '@/ui/fields/KInput';
import { KText } from '@/ui/text/KText';
import { type OptionValue, priceRangeBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { useStyles } from '@/ui/theme/useStyles';
import { isRangeReversed, isRangeText } from './priceRange';

/**
 * The bounds stay text, so that a field can be empty, which means no bound.
 */
type Range = { from: string; to: string; unit?: OptionValue | null };

/**
 * The reset uses this too: as it has no unit, it clears the chosen unit along with both bounds.
 * Changes spread the range into a new object, so this shared one stays as it is.
 */
const nothing: Range = { from: '', to: '' };

/** Asks for a lower and an upper bound and, where there are several, for their unit. */
export function PriceRangeBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const [range, setRange] = useState(nothing);
  const { sheetRef, args, close } = useFilledSheet(priceRangeBottomSheetRef, {
    onOpen: ({ value1, value2, units }) => setRange({ from: value1, to: value2, unit: units?.value }),
  });
  // Without args, all four are undefined, and the sheet draws no title text, no units and no
  // reset.
  const { title, units, showReset, resetLabel } = args ?? {};
  const { from, to, unit } = range;
  // Joins the two fields: the lower one gets it as its next field, the upper one as its own ref.
  const upper = useRef<TextInput>(null);
  // The unit is compared with undefined and null instead of being tested for truth, because 0 can
  // be a unit's id.
  const hasUnit = !!units && unit !== undefined && unit !== null;

  const cancel = () => {
    Keyboard.dismiss();
    close();
  };

  // Closing first doesn't lose the draft: from, to and unit are constants of this render. A null
  // unit becomes undefined, since only undefined triggers the default value of the unit parameter
  // in usePressChip's onApply.
  const save = () => {
    cancel();
    args?.onApply(from, to, unit ?? undefined);
  };

  // From 700 to 500 is reversed, from 500 to 500 is not. A reversed range blocks both ways to
  // save: the button is disabled and the upper field gets no onSend.
  const isReversed = isRangeReversed(from, to);
  const leads = { from: { next: upper }, to: { ref: upper, onSend: isReversed ? undefined : save } };

  // This is a function to call, not a component to render: a component defined in here could be a
  // new type on each render, and React would then mount the inputs again and lose the focus.
  const field = (name: 'from' | 'to') => (
    <View style={styles.field}>
      <KInput
        {...leads[name]}
        type="primary"
        label={t(name)}
        value={range[name]}
        onChangeText={(typed) => {
          // Text that still has other characters after this step is not stored, so the field keeps
          // its last accepted value. Empty text passes, which lets people clear a bound.
          const text = plainDigits(typed);
          if (isRangeText(text)) setRange({ ...range, [name]: text });
        }}
        enableClear={false}
        isBottomSheetInput
        inputProps={{ keyboardType: 'numeric', autoCorrect: false }}
      />
    </View>
  );

  // The units are sorted by their ids as numbers, so 10 comes after 2. Object.entries makes a new
  // array, so the sorting leaves the caller's units in their order. The reset is disabled once
  // both bounds are empty and no unit is chosen.
  return (
    <KBottomSheet ref={sheetRef} name="priceRangeBottomSheet" keyboardBlurBehavior="restore" handleColor="text400">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <KText type="h-xl" accessibilityRole="header" numberOfLines={showReset ? 2 : 1} style={styles.title}>
            {title}
          </KText>
          {showReset && (
            <ResetFilters
              text={resetLabel || t('reset_filters')}
              disabled={!from && !to && !hasUnit}
              onPress={() => setRange(nothing)}
            />
          )}
        </View>
        <View style={styles.row}>
          {field('from')}
          {field('to')}
        </View>
        {units?.data && (
          <View style={styles.row}>
            {Object.entries(units.data)
              .sort(([, a], [, b]) => Number(a) - Number(b))
              .map(([label, id]) => {
                // Ids can be numbers or strings, so both sides are compared as text: 1 matches
                // '1'.
                const isChosen = hasUnit && String(id) === String(unit);
                return (
                  <CAction
                    key={id}
                    {...pressedState(isChosen)}
                    onPress={() => setRange({ ...range, unit: id })}
                    style={[styles.unit, isChosen && styles.chosenUnit]}
                  >
                    <KText type="p-xs" style={[styles.unitText, isChosen && styles.chosenUnitText]}>
                      {label}
                    </KText>
                  </CAction>
                );
              })}
          </View>
        )}
        <View style={styles.buttons}>
          <KButton type="primary" title={t('save')} isDisabled={isReversed} onPress={save} />
          <KButton type="tertiary" title={t('cancel')} onPress={cancel} />
        </View>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: {
      paddingHorizontal: 20,
      paddingBottom: Platform.OS === 'ios' ? 32 : 16,
      backgroundColor: colors.bgPrimary,
    },
    heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, marginBottom: 12 },
    title: { flex: 1, color: colors.text100 },
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginBottom: 12 },
    field: { flex: 1 },
    unit: {
      minWidth: 48,
      alignItems: 'center',
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderRadius: 20,
      backgroundColor: colors.controlDefault,
    },
    chosenUnit: { backgroundColor: colors.controlBrand200 },
    unitText: { fontSize: 12, fontWeight: '500', color: colors.text200 },
    chosenUnitText: { color: colors.textTabSelected },
    buttons: { gap: 12, marginTop: 12 },
  });
