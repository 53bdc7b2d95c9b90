/** For a second way to press the same thing: neither screen readers nor the keyboard stop at it. */
export const skippedByFocus = { accessible: false };
