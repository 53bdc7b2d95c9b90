/**
 * For what only a finger or a mouse presses, such as the small buttons in a field: the field keeps its focus, and Tab
 * leads on to the next one. A phone does that by itself.
 */
export const keepFocus: { tabIndex?: -1 } = {};
