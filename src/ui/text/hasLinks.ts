/**
 * Tells whether a text seems to hold a web address; a missing or empty text gives false.
 */
const link = /https?:\/\/\S+|www\.\S+|[a-z\d][a-z\d-]{1,61}[a-z\d]\.[a-z]{2,}\S*/i;

/**
 * `link` has no `g` flag, so `test` keeps no position from one call to the next.
 */
export const hasLinks = (text?: string) => !!text && link.test(text);
