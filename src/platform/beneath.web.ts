/**
 * Keeps focus, clicks and screen readers out of an element and its contents.
 */
export const beneath = { inert: true };
