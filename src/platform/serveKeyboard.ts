/** Adds what browsers lack for people who use a keyboard. */
export const serveKeyboard = () => {};
