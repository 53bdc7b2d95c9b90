/** A browser lacks some of what people need who have no finger on the screen, and often no mouse. */
export const serveKeyboard = () => {};
