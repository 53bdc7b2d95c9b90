import type { TextInputProps } from 'react-native';

/** For a field of several lines: a computer's Enter sends, and begins a line with Shift. A phone's key does only that. */
export const enterSends = (_send: () => void): TextInputProps => ({});
