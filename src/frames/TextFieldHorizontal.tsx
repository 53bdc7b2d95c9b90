/*
 * Draws a label and a text input in one row and keeps the typed text in its own state. Typing
 * changes that state, and a new `value` from the parent replaces it. The label has its fainter
 * colour only while the field is empty and out of focus.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type TextFieldHorizontalProps = TextInputProps & { label: string; fontSize?: number; disabled?: boolean };

/**
 * A field with its label on the same line. Props of the text input override the field's own. No screen uses it yet.
 */
export function TextFieldHorizontal({
  value = '',
  label,
  fontSize = 17,
  disabled,
  ...props
}: TextFieldHorizontalProps) {
  const { colors } = useAppTheme();
  const [isFocused, setIsFocused] = useState(false);
  const [text, setText] = useState(value);
  const [givenValue, setGivenValue] = useState(value);
  // Setting state while rendering makes React start over before it shows the old text. The
  // comparison is with the last given value: after "a" is given and "ab" typed, the value is still
  // "a", so the typing stays. Compared with `text`, it would be undone.
  if (value !== givenValue) {
    setGivenValue(value);
    setText(value);
  }

  return (
    <View style={styles.row}>
      <TextWrapper
        {...hiddenFromScreenReaders}
        color={isFocused || text ? 'text' : 'veryLight'}
        style={[styles.label, { fontSize }]}
      >
        {label}
      </TextWrapper>
      <TextInput
        accessibilityLabel={label}
        value={text}
        onChangeText={setText}
        editable={!disabled}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, { fontSize, color: disabled ? colors.text400 : colors.text100 }]}
        {...props}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60 },
  label: { marginRight: 6 },
  input: { flex: 1, padding: 0, fontFamily: 'Kelvo-Regular' },
});
