import type { ReactNode } from 'react';

/** Phones would give an empty text the height of a line; browsers give it none. */
export const getEmptyHeight = (words: ReactNode) => !words && words !== 0 && { height: 0 };
