/** In browsers `aria-selected` isn't valid for buttons. */
export const pressedState = (isPressed?: boolean) => ({ 'aria-pressed': isPressed });
