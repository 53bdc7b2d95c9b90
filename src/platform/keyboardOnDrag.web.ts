import { Keyboard, type ScrollViewProps } from 'react-native';

const dismiss = () => Keyboard.dismiss();

/** Here every scroll would count as a drag, also one by the app itself that comes late. */
export const keyboardOnDrag = (mode: ScrollViewProps['keyboardDismissMode']): object =>
  mode === 'on-drag' ? { onWheel: dismiss, onTouchMove: dismiss } : {};
