/** The browser build sends no analytics. */
export const initMixpanel = async () => {};
