/**
 * Makes a multi-line field in a browser as high as its content, through CSS.
 */
export const growsWithText = { fieldSizing: 'content' };
