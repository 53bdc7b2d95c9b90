/*
 * Draws an attribute's options as an open list, marks the one that the form holds and passes a
 * newly picked id to `chooseOption`.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/replies';
import { ListBox } from '@/frames/listBox/ListBox';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useAdForm, useFormValue } from '../AdFormContext';
import { findLabel, idOf, optionsOf } from '../attributes';
import type { RowProps } from '../RowProps';
import { TextAttributeRow } from '../texts/TextAttributeRow';
import { chooseOption } from './chooseOption';

/** All options, one below the other; the chosen one may have a text field of its own below it. */
export function RadioGroupRow({ attribute, section, lastRow }: RowProps) {
  const form = useAdForm();
  const { colors } = useAppTheme();
  // Each of the `inputElements` is drawn as a text row, whatever type it came with, and is an
  // attribute with a name and value of its own.
  const { name, info, inputElements = [] } = attribute;
  const options = optionsOf(attribute);
  // This is a key of `options`, not an id: the list box gets the entry behind it. If the form's
  // value fits no option, nothing is marked.
  const chosen = findLabel(options, idOf(useFormValue(name)));

  return (
    <ListBox
      style={!lastRow && { borderBottomWidth: 1, borderColor: colors.border100 }}
      options={options}
      selectedOption={chosen === undefined ? undefined : options[chosen]}
      info={info}
      selectValue={(id) => chooseOption(form, attribute, id as Id | null)}
      subElements={inputElements.map((input) => (
        <View key={input.name} style={[styles.input, { backgroundColor: colors.controlDefault }]}>
          <TextAttributeRow attribute={{ ...input, type: 'text' }} section={section} lastRow />
        </View>
      ))}
    />
  );
}

const styles = StyleSheet.create({ input: { borderRadius: 8, paddingHorizontal: 14 } });
