/** Sets the page's language in browsers, by which screen readers choose their voice. Phones need nothing. */
export const setPageLanguage = (_tag: string) => {};
