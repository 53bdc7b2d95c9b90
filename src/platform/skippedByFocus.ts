/** For a second button that does the same as another: screen readers and the Tab key skip it. */
export const skippedByFocus = { accessible: false };
