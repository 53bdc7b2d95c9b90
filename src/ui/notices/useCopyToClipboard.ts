import { copyText } from '@/platform/clipboard';
import { type ToastOptions, useToast } from './useToast';

type CopyOptions = Omit<ToastOptions, 'message'> & { textToCopy: string; toastMessage: string };

/** Returns a function that copies a text and confirms it with a toast. */
export function useCopyToClipboard() {
  const showToast = useToast();

  return async ({ textToCopy, toastMessage, ...toast }: CopyOptions) => {
    if (await copyText(textToCopy)) showToast({ ...toast, message: toastMessage });
  };
}
