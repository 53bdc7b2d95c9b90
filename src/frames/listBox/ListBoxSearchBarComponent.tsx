/*
 * Turns typing into one of two calls, depending on which callback the caller gives. With
 * `updateValueFct` the caller gets the raw text and does the searching; with `updateListFct` the
 * text is run through `filterByLabel` here and the caller gets the matching part of `list`. The
 * component keeps no text or result of its own.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KInput } from '@/ui/fields/KInput';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { filterByLabel, type ListBoxOptions } from './listBoxRows';

/**
 * Only the first item of a row is searched; the others come along untouched.
 */
type Rows = [label: string, ...rest: unknown[]][];

/**
 * The union allows one callback, never both. The `undefined` member on each side lets a plain
 * truthiness check in `change` tell them apart, and it makes `list` required where filtering needs
 * it.
 */
type ListBoxSearchBarComponentProps<List extends ListBoxOptions | Rows> = {
  /** Only if the caller keeps the text in its own state. */
  value?: string;
  /**
   * Applied last, so it can override the box's own padding and background.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** For a field inside a sheet. */
  isBottomSheetInput?: boolean;
} & (
  | { updateValueFct: (text: string) => void; list?: List; updateListFct?: undefined }
  | { updateListFct: (list: List) => void; list: List; updateValueFct?: undefined }
);

/** The search field over a list: passes on the typed text, or the entries of `list` whose label contains it. */
export function ListBoxSearchBarComponent<List extends ListBoxOptions | Rows>({
  value,
  containerStyle,
  isBottomSheetInput,
  ...search
}: ListBoxSearchBarComponentProps<List>) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  const change = (text: string) => {
    // Filtering starts from the full `list` each time, so deleting letters brings entries back.
    if (search.updateValueFct) search.updateValueFct(text);
    else search.updateListFct(filterByLabel(search.list, text));
  };

  return (
    <View style={[styles.box, { backgroundColor: colors.bgPrimary }, containerStyle]}>
      <KInput
        type="primary"
        value={value}
        onChangeText={change}
        placeholder={`${t('search')}...`}
        isBottomSheetInput={isBottomSheetInput}
        inputProps={{
          maxLength: 32,
          returnKeyType: 'search',
          submitBehavior: 'blurAndSubmit',
          autoCapitalize: 'none',
          autoCorrect: false,
          placeholderTextColor: colors.text200,
          underlineColorAndroid: 'transparent',
        }}
        inputStyle={[styles.input, { backgroundColor: colors.controlDefault, color: colors.text100 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', paddingVertical: 12 },
  input: {
    width: '100%',
    minHeight: 44,
    paddingVertical: 8,
    paddingLeft: 16,
    borderRadius: 12,
    fontFamily: 'Kelvo-Regular',
  },
});
