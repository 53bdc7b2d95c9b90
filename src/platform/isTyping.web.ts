/** The page doesn't know about the keyboard on the screen, and computers have none there. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');
