/** There, only tabs and options can be selected. */
export const pressedState = (isPressed?: boolean) => ({ 'aria-pressed': isPressed });
