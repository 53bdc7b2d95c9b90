/**
 * For buttons pressed while typing: the text field keeps the focus, as it does on phones. Tab skips a button with these
 * properties, but not buttons inside a view with them.
 */
export const keepFocus: { tabIndex?: -1 } = {};
