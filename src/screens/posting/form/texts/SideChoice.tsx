/*
 * Draws a small choice beside or below a field, and the line that holds a field and its choice
 * together. SideChoice shows the label of the form's current value; a press opens the shared
 * options sheet, and the picked id goes through chooseOption into the form, which gives the new
 * label. BesideField only lays out what it is given.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useAdForm, useFormValue } from '../AdFormContext';
import { findLabel, idOf, labelOf, optionsOf } from '../attributes';
import { chooseOption } from '../choices/chooseOption';

/** A small choice that goes with a field: a unit, a currency, how often a price is paid. */
export function SideChoice({ attribute, title = '' }: { attribute: ItemAddAttribute; title?: string }) {
  const form = useAdForm();
  const value = useFormValue(attribute.name);
  const options = optionsOf(attribute);
  // A label held in the value itself comes first; otherwise the value's id is looked up among the
  // options. If neither gives a label, the text is empty.
  const chosen = labelOf(value) ?? findLabel(options, idOf(value)) ?? '';

  // A disabled choice is plain text without the arrow, so it can't open the sheet.
  if (Number(attribute.disabled) === 1) {
    return (
      <TextWrapper color="veryLight" style={styles.text}>
        {chosen}
      </TextWrapper>
    );
  }

  const open = () => {
    // The field beside this choice may still have the keyboard open.
    Keyboard.dismiss();
    optionsBottomSheetRef.current?.open({
      title,
      options,
      selectedValue: idOf(value),
      optionType: attribute.optionType,
      onSave: (id) => chooseOption(form, attribute, id as Id),
    });
  };

  // An empty part is filtered out of the spoken label, so without a chosen option it is just the
  // attribute's label, with no comma after it.
  return (
    <CAction
      accessibilityLabel={[attribute.label, chosen].filter(Boolean).join(', ')}
      onPress={open}
      style={styles.choice}
    >
      <TextWrapper color="text" style={styles.text}>
        {chosen}
      </TextWrapper>
      <RightArrow size="small" type="down" />
    </CAction>
  );
}

type BesideFieldProps = { field: ReactNode; side: ReactNode; lastRow?: boolean };

export function BesideField({ field, side, lastRow }: BesideFieldProps) {
  const { colors } = useAppTheme();

  // The order of the styles matters: lastRow comes last, so its border width of 0 replaces the 1
  // from line.
  return (
    <View style={[styles.line, { borderColor: colors.border100 }, lastRow && styles.lastRow]}>
      <View style={styles.field}>{field}</View>
      <View style={[styles.side, { borderColor: colors.border100 }]}>{side}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', borderBottomWidth: 1 },
  lastRow: { borderBottomWidth: 0 },
  field: { flex: 1 },
  side: { justifyContent: 'center', marginVertical: 8, paddingLeft: 14, borderLeftWidth: 1 },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  text: { fontSize: 16 },
});
