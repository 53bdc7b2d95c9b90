/**
 * Keeps the button clickable: `tabIndex` -1 only takes it out of the Tab order.
 */
export const skippedByFocus = { 'aria-hidden': true, tabIndex: -1 } as const;
