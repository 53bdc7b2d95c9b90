import type { TextStyle } from 'react-native';

/** On Android whatever is heavier than "500" is drawn bold, and so is every weight given by name. */
export const getTextWrapperFont = (weight: TextStyle['fontWeight']) =>
  weight !== undefined && String(weight) > '500' ? 'Kelvo-Bold' : 'Kelvo-Regular';
