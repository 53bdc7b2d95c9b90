/** Tells a browser the page's language, by which screen readers choose their voice. A phone's app has no such page. */
export const setPageLanguage = (_tag: string) => {};
