/** A phone keeps the layout of screens that others cover. */
export const keepCoveredLayouts = () => {};
