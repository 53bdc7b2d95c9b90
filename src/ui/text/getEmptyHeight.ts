import type { ReactNode } from 'react';

/** Phones give a text without words the height of a line, browsers none. */
export const getEmptyHeight = (words: ReactNode) => !words && words !== 0 && { height: 0 };
