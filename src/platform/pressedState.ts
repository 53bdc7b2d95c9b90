/**
 * Tells screen readers whether a button is the chosen one; undefined for a button that can't be. Radio buttons,
 * checkboxes and tabs have states of their own.
 */
export const pressedState = (isPressed?: boolean) => ({ 'aria-selected': isPressed });
