import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';
import { useFrameSize } from '../useFrameSize';

const growing = { fieldSizing: 'content' };

/** Whether fields grow with their text by CSS; Safari's do only since 26.2. */
const growsByItself = globalThis.CSS?.supports('field-sizing', 'content') ?? true;

function fit(field: HTMLTextAreaElement) {
  const { style, offsetHeight, clientHeight } = field;
  // Keeps the page's height while measuring, or it would scroll.
  style.marginBottom = `${offsetHeight}px`;
  style.height = '0';
  style.height = `${field.scrollHeight + offsetHeight - clientHeight}px`;
  style.marginBottom = '';
}

export function useTextGrowth(field: RefObject<TextInput | null>, text: string) {
  const { width } = useFrameSize();

  useLayoutEffect(() => {
    if (!growsByItself && field.current instanceof HTMLTextAreaElement) fit(field.current);
  }, [field, text, width]);

  return growing;
}
