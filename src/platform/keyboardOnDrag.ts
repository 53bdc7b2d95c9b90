import type { ScrollViewProps } from 'react-native';

/** What a list does with the keyboard when it is dragged. */
export const keyboardOnDrag = (mode: ScrollViewProps['keyboardDismissMode']): ScrollViewProps => ({
  keyboardDismissMode: mode,
});
