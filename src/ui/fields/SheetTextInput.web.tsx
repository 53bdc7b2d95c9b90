/** Browsers make room for the keyboard themselves, and the package's input fails there when it loses the focus. */
export { TextInput as SheetTextInput } from 'react-native';
