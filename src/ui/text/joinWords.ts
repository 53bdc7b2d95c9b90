import type { ReactNode } from 'react';

/**
 * Makes one text of several, as in `{count} {noun}`. When a browser translates the page it replaces text nodes. React
 * replaces the text of an element that has only one, but keeps updating the old nodes of several, which nobody sees.
 */
export const joinWords = (words: ReactNode) =>
  Array.isArray(words) && words.every((word) => typeof word === 'string' || typeof word === 'number')
    ? words.join('')
    : words;
