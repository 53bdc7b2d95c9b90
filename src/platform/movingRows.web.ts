/** Off in browsers, where it would measure all visible rows at each step of a scroll. */
export const movingRows = undefined;
