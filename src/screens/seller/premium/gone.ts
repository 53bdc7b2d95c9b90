/** Hides a view without a new layout; it can't be pressed either. */
export const gone = { opacity: 0, transform: [{ scale: 0 }] };
