/** The browser build counts nobody. */
export const initMixpanel = async () => {};
