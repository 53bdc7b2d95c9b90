import type { TextStyle } from 'react-native';

/** The font of a `TextWrapper`. Its family contains all weights, so `fontWeight` picks the right one. */
export const getTextWrapperFont = (_weight: TextStyle['fontWeight']) => 'Kelvo-Regular';
