/** The browser itself makes room for its keyboard. The package's own input fails there when it loses the focus. */
export { TextInput as SheetTextInput } from 'react-native';
