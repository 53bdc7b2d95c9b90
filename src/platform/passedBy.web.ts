/**
 * Hidden from screen readers and skipped by Tab, though clicks still arrive.
 */
export const passedBy = { 'aria-hidden': true, tabIndex: -1 } as const;
