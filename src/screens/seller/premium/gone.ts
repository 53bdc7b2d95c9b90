/** Neither seen nor pressed, and cheaper on the way than a new layout. */
export const gone = { opacity: 0, transform: [{ scale: 0 }] };
