import { StyleSheet, View } from 'react-native';
import { TextField, type TextFieldProps } from './TextField';
import { useAppTheme } from '../theme/useAppTheme';

type KTextAreaProps = Pick<
  TextFieldProps,
  | 'value'
  | 'onChangeText'
  | 'placeholder'
  | 'error'
  | 'noBorder'
  | 'maxHeight'
  | 'containerStyle'
  | 'keyboardType'
  | 'autoCorrect'
  | 'label'
  | 'placeholderColor'
  | 'onFocus'
>;

/** A field of fixed height for longer texts, in which the return key begins a new line. */
export function KTextArea({ autoCorrect = false, ...props }: KTextAreaProps) {
  const { colors } = useAppTheme();

  return (
    <View>
      <TextField
        {...props}
        autoCorrect={autoCorrect}
        multiline
        returnKeyType="default"
        submitBehavior="newline"
        style={[styles.area, { color: colors.text100 }]}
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
