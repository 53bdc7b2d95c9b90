/*
 * Draws one dropdown for each field that fieldsOf returns for the form and the current choice. A
 * press opens the shared options sheet, and a real change goes to onChoose; the selected values
 * come back through choice, so nothing is stored here.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { AddBundleForm, BundleField, BundlePrices } from '@/api/endpoints/AddBundleForm';
import type { Id } from '@/api/replies';
import { KDropdown } from '@/ui/fields/KDropdown';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { type BundleChoice, fieldsOf } from './bundleRules';

type BundleFieldsProps = {
  form: AddBundleForm;
  choice: BundleChoice;
  hints?: BundlePrices['hints'];
  onChoose: (name: string, id: Id) => void;
};

/** The dropdowns for a new bundle: its category, and how many ads, renewals and republishes it holds. */
export function BundleFields({ form, choice, hints = {}, onChoose }: BundleFieldsProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // A placeholder on the field itself wins. Otherwise the two category fields ask for a choice,
  // and the number fields show 0.
  const getFieldPlaceholder = ({ name, placeholder }: BundleField) => {
    if (placeholder) return placeholder;
    if (name === 'category') return t('choose_a_category');
    return name === 'sub_categories' ? form.sub_categories_placeholder || t('choose_a_subcategory') : '0';
  };

  const openOptions = ({ name, label, data = {} }: BundleField) =>
    optionsBottomSheetRef.current?.open({
      title: label,
      options: data,
      selectedValue: choice[name],
      // Ids are compared as text because one side may be a number: saving '5' over 5 is no change
      // and doesn't call onChoose. Arrays are ignored, as a field holds a single id.
      onSave: (id) => {
        // If nothing is chosen, "Save" passes an empty string.
        if (id !== '' && !Array.isArray(id) && String(id) !== String(choice[name])) onChoose(name, id);
      },
    });

  // The dropdowns get no options and are disabled, since the sheet does the choosing;
  // onDropdownPress opens it.
  return (
    <View style={styles.fields}>
      {fieldsOf(form, choice).map((field) => (
        <KDropdown
          key={field.name}
          isDisabled
          options={[]}
          label={field.label}
          displayText={labelOf(field, choice[field.name])}
          placeholder={getFieldPlaceholder(field)}
          hint={hints[field.name]}
          style={{ backgroundColor: colors.controlDefault }}
          onDropdownPress={() => openOptions(field)}
        />
      ))}
    </View>
  );
}

/**
 * The data maps labels to ids, so the label is found by searching backwards: with { 'Ten ads': 10
 * }, the id '10' gives 'Ten ads'. An id that isn't in the data gives undefined, and the
 * placeholder is left to show.
 */
const labelOf = ({ data = {} }: BundleField, id?: Id) =>
  Object.keys(data).find((label) => String(data[label]) === String(id));

const styles = StyleSheet.create({ fields: { gap: 24, marginBottom: 32 } });
