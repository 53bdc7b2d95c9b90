import type { RefObject } from 'react';
import type { TextInput, TextStyle } from 'react-native';

const nothing: TextStyle = {};

/** The style that makes a multi-line field grow with its text. Phones need none: their fields do so by themselves. */
export const useTextGrowth = (_field: RefObject<TextInput | null>, _text: string) => nothing;
