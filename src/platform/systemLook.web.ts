/**
 * Accepts the choice and ignores it, so callers need no platform check.
 */
export const setSystemLook = (_choice: 0 | 1 | 2) => {};
