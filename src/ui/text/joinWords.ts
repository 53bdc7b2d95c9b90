import type { ReactNode } from 'react';

/**
 * Words side by side, as in `{count} {noun}`, become one text. A browser that translates the page puts texts of its own in
 * place of the app's. React writes an only text anew, but one of several it goes on changing where nobody sees it.
 */
export const joinWords = (words: ReactNode) =>
  Array.isArray(words) && words.every((word) => typeof word === 'string' || typeof word === 'number')
    ? words.join('')
    : words;
