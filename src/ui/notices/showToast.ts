import Toast, { type ToastShowParams } from 'react-native-toast-message';
import type { ToastElementProps } from './CustomToast';

/** Shows a short text near the bottom edge, above everything else. */
export const showToast = (text: string, elementProps: ToastElementProps, options?: ToastShowParams) =>
  Toast.show({ position: 'bottom', text1: text, props: { elementProps }, ...options });
