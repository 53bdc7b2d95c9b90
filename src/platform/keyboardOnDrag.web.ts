import { Keyboard, type ScrollViewProps } from 'react-native';

const dismiss = () => Keyboard.dismiss();

/** In browsers `keyboardDismissMode` would react to every scroll, also to the app's own. */
export const keyboardOnDrag = (mode: ScrollViewProps['keyboardDismissMode']): object =>
  mode === 'on-drag' ? { onWheel: dismiss, onTouchMove: dismiss } : {};
