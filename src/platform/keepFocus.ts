/**
 * For what is pressed while typing: the field keeps its focus, as on a phone by itself. Tab passes by a button that has it,
 * such as the small ones in a field, but not by those within a view that has it.
 */
export const keepFocus: { tabIndex?: -1 } = {};
