import type { TextStyle } from 'react-native';

/** On Android, weights above "500" are bold, and so is every weight given by name, even "normal". */
export const getTextWrapperFont = (weight: TextStyle['fontWeight']) =>
  weight !== undefined && String(weight) > '500' ? 'Kelvo-Bold' : 'Kelvo-Regular';
