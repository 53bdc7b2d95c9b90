import type { ScrollViewProps } from 'react-native';

/** Properties that set whether dragging a list closes the keyboard. */
export const keyboardOnDrag = (mode: ScrollViewProps['keyboardDismissMode']): ScrollViewProps => ({
  keyboardDismissMode: mode,
});
