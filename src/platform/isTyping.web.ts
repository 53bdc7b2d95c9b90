/** Browsers don't tell whether a keyboard is open, so a field with the focus counts as typing. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');
