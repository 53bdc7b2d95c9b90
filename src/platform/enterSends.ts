import type { TextInputProps } from 'react-native';

/** For multiline fields: in browsers Enter sends, and Shift+Enter starts a new line. On phones Enter starts one. */
export const enterSends = (_send: () => void): TextInputProps => ({});
