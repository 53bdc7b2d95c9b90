import Toast, { type ToastShowParams } from 'react-native-toast-message';
import { announce } from '@/platform/announce';
import type { ToastElementProps } from './CustomToast';

/** Shows a short text near the bottom edge, above everything else. */
export function showToast(text: string, elementProps: ToastElementProps, options?: ToastShowParams) {
  Toast.show({ position: 'bottom', text1: text, props: { elementProps }, ...options });
  announce(text);
}
