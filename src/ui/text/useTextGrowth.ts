import type { RefObject } from 'react';
import type { TextInput, TextStyle } from 'react-native';

const nothing: TextStyle = {};

/** A style for a field of several lines, which a phone lets grow with its text by itself. */
export const useTextGrowth = (_field: RefObject<TextInput | null>, _text: string) => nothing;
