import type { TextStyle } from 'react-native';

/** For fields of several lines, which a phone lets grow with their text by itself. */
export const growsWithText: TextStyle = {};
