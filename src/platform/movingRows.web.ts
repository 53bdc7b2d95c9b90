/** A browser would measure every row on show at each step of a scroll. */
export const movingRows = undefined;
