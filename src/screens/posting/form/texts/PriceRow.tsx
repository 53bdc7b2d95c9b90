/*
 * Draws the price with the choices that belong to it. The amount is the row's own attribute, while
 * currency and frequency are other attributes of the same section, found by name and drawn with
 * SideChoice. Each part reads and writes its own value in the ad form, so the row keeps no state.
 */
import type { ItemAddSection } from '@/api/endpoints/ItemAddInfo';
import { TextField } from '@/ui/fields/TextField';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { optionsOf } from '../attributes';
import type { AdFormState } from '../createAdForm';
import { AdKind } from '../formLayout';
import type { RowProps } from '../RowProps';
import { fitAmount } from './fitAmount';
import { BesideField, SideChoice } from './SideChoice';
import { StyleSheet, View } from 'react-native';

/**
 * Counts digits only; an eleventh digit makes fitAmount return the amount held before.
 */
const MAX_DIGITS = 10;

/** Whether the price has a frequency, such as monthly: with three or more types of ad, only one type has it. */
const hasFrequency = ({ info, step }: AdFormState) => {
  // Without a list of types, or with one or two options, the frequency is shown whatever type is
  // chosen; with three, it needs KeepsFrequency.
  const kinds = info?.type?.ad_type;
  return Number(step.type) === AdKind.KeepsFrequency || !kinds || Object.keys(optionsOf(kinds)).length < 3;
};

const partsOf = (section: ItemAddSection) => {
  // Compares the attributes' names, not the section's keys, and gives undefined if the section has
  // no such attribute; the row then leaves that part out.
  const byName = (name: string) => Object.values(section).find((attribute) => attribute.name === name);
  return { currency: byName('currency'), frequency: byName('price_frequency') };
};

/** The amount, its currency, and how often it is paid. */
export function PriceRow({ attribute: { name, label }, section, lastRow }: RowProps) {
  const form = useAdForm();
  // fitAmount hands this back when it refuses an entry, so it has to be a string even while the
  // form holds nothing.
  const value = String(useFormValue(name) ?? '');
  const isRefused = useIsRefused(name);
  const { currency, frequency } = partsOf(section);
  const shownFrequency = useAdFormState(hasFrequency) ? frequency : undefined;

  const amount = (
    <TextField
      label={label}
      value={value}
      error={isRefused}
      keyboardType="numeric"
      mask={(typed) => fitAmount(typed, value, MAX_DIGITS)}
      autoCorrect={false}
      noBorder
      onChangeText={(text) => form.setValues({ [name]: text })}
    />
  );

  return (
    <>
      {currency ? (
        <BesideField
          field={amount}
          side={<SideChoice attribute={currency} title={currency.label} />}
          lastRow={lastRow}
        />
      ) : (
        amount
      )}
      {shownFrequency && (
        <View style={styles.frequency}>
          <SideChoice attribute={shownFrequency} title={shownFrequency.label} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ frequency: { minHeight: 56, justifyContent: 'center' } });
