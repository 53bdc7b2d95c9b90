/** The bar's row of icons, without the edge of the screen below it. */
export const TAB_BAR_HEIGHT = 55;
