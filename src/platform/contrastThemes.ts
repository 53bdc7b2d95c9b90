/** Phones draw the app's own colours, whatever their contrast. */
export const serveContrastThemes = () => {};
