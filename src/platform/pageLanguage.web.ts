/**
 * Writes the tag to the root element's `lang`, replacing the former one.
 */
export const setPageLanguage = (tag: string) => (document.documentElement.lang = tag);
