import { StyleSheet, View } from 'react-native';
import { TextField, type TextFieldProps } from './TextField';
import { useAppTheme } from '../theme/useAppTheme';

/** A field of fixed height for longer texts, in which the return key begins a new line. */
export function KTextArea({ style, ...props }: TextFieldProps) {
  const { colors } = useAppTheme();

  return (
    <View>
      <TextField
        autoCorrect={false}
        multiline
        returnKeyType="default"
        submitBehavior="newline"
        {...props}
        style={[styles.area, { color: colors.text100 }, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    height: 100,
    paddingVertical: 20,
    fontFamily: 'Kelvo-Regular',
    fontWeight: '500',
    fontSize: 16,
    letterSpacing: -0.32,
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
