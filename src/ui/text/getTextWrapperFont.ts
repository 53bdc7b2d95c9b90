import type { TextStyle } from 'react-native';

/** The face that `TextWrapper` draws a weight with: one family holds them all. */
export const getTextWrapperFont = (_weight: TextStyle['fontWeight']) => 'Kelvo-Regular';
