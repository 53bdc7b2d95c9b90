/** Tells a browser which language the page is in: readers choose their voice by it. A phone's app has no such page. */
export const setPageLanguage = (_tag: string) => {};
