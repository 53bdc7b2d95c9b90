/*
 * Collects a lower and an upper number and an optional unit in local state, and passes all three
 * to `selectFct` at once. The confirm button and the return key of the second field share the same
 * `select`, while cancelling passes nothing on. `NumberField` filters what is typed, so the two
 * numbers are kept as text made up of digits.
 */
import { useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import { arrayFlip } from '@/common/options';
import { plainDigits } from '@/common/plainDigits';
import { pressedState } from '@/platform/pressedState';
import type { OverlayRangeInput, PickerValue } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { getReturnKey, type ReturnKeyTarget } from '@/ui/fields/returnKey';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { InputSheet } from './InputSheet';

type RangeInputOverlayProps = OverlayRangeInput & { cancelFct: () => void };

/** Two whole numbers, and a unit if there are any to choose from. */
export function RangeInputOverlay({ title, value1, value2, units, selectFct, cancelFct }: RangeInputOverlayProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const [from, setFrom] = useState(value1);
  const [to, setTo] = useState(value2);
  // Attached to the second field and given to the first as `next`, so that its return key can lead
  // there.
  const upper = useRef<TextInput>(null);
  // `false` stands for no unit. Because of `??`, a unit whose value is 0 is kept and not mistaken
  // for a missing one.
  const [unit, setUnit] = useState<PickerValue | false>(units?.value ?? false);

  // The numbers go out as text, and a cleared field goes out as an empty string.
  const select = () => selectFct(from, to, unit);

  return (
    <InputSheet title={title} confirmLabel={t('select')} onConfirm={select} onCancel={cancelFct}>
      <View style={styles.fields}>
        <NumberField label={t('from')} value={from} onChange={setFrom} next={upper} autoFocus />
        <NumberField label={t('to')} value={to} onChange={setTo} ref={upper} onSend={select} />
      </View>
      {units && (
        <View style={styles.units}>
          {Object.entries(arrayFlip(units.data)).map(([value, label]) => {
            // The flipped units have their values as object keys, which are strings, so a unit of
            // 5 has to be compared as "5". The check for `false` comes first so that "no unit"
            // cannot match a key by its text.
            const isChosen = unit !== false && String(unit) === value;
            // Tapping the chosen unit clears it. Otherwise the value is looked up in `units.data`
            // again, which keeps its original type: the number 5, not the key "5".
            return (
              <CAction
                key={value}
                {...pressedState(isChosen)}
                onPress={() => setUnit(isChosen ? false : units.data[label])}
                style={[styles.unit, { backgroundColor: isChosen ? colors.textBrand : colors.controlDefault }]}
              >
                <TextWrapper color={isChosen ? 'button' : 'text'} style={styles.unitLabel}>
                  {label}
                </TextWrapper>
              </CAction>
            );
          })}
        </View>
      )}
    </InputSheet>
  );
}

type NumberFieldProps = ReturnKeyTarget & {
  ref?: Ref<TextInput>;
  label: string;
  value: string;
  onChange: (value: string) => void;
  autoFocus?: boolean;
};

/**
 * What is left in `returnKey`, such as `next` or `onSend`, goes to `getReturnKey`, which supplies
 * the matching props of the input.
 */
function NumberField({ ref, label, value, onChange, autoFocus, ...returnKey }: NumberFieldProps) {
  const { colors } = useAppTheme();

  // The visible label is kept from screen readers because the input carries the same text as its
  // accessibility label, which would otherwise be read twice.
  return (
    <View style={[styles.field, { borderColor: colors.border100, backgroundColor: colors.controlDefault }]}>
      <TextWrapper {...hiddenFromScreenReaders} color="light" style={styles.fieldLabel}>
        {label}
      </TextWrapper>
      <TextInput
        {...getReturnKey(returnKey)}
        ref={ref}
        accessibilityLabel={label}
        value={value}
        onChangeText={(typed) => {
          // Has to come before the test, since `\d` in JavaScript matches only 0 to 9 and would
          // refuse the digits of other scripts.
          const text = plainDigits(typed);
          // "2024" and the empty text pass, so the field can be cleared. For anything else
          // `onChange` is not called, and the controlled input keeps its previous value.
          if (/^\d*$/.test(text)) onChange(text);
        }}
        keyboardType="number-pad"
        autoCorrect={false}
        autoFocus={autoFocus}
        maxLength={11}
        style={[styles.input, { color: colors.text100 }]}
      />
    </View>
  );
}

/**
 * Both fields have `flex: 1` and so share the row equally, and units that do not fit on one line
 * wrap onto the next.
 */
const styles = StyleSheet.create({
  fields: { flexDirection: 'row', marginVertical: 20 },
  field: { flex: 1, minHeight: 60, marginHorizontal: 10, paddingHorizontal: 10, borderWidth: 1, borderRadius: 12 },
  fieldLabel: { fontSize: 12, marginTop: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontSize: 16,
    fontFamily: 'Kelvo-Regular',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  units: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginVertical: 10, rowGap: 10 },
  unit: { marginHorizontal: 10, paddingVertical: 10, paddingHorizontal: 12, borderRadius: 8 },
  unitLabel: { fontSize: 12, fontWeight: '500' },
});
