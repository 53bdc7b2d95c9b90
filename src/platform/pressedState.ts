/**
 * Tells screen readers that a button is the chosen one; nothing for one that can't be. Radio buttons, boxes and tabs have
 * states of their own.
 */
export const pressedState = (isPressed?: boolean) => ({ 'aria-selected': isPressed });
