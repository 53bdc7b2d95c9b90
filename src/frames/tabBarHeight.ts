/** In pixels: the row of icons, without the safe area below it. */
export const TAB_BAR_HEIGHT = 55;
