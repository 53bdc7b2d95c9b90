/** Arabic, Persian and full-width digits, as some keyboards type them, become 0 to 9. */
export const plainDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g, (sign) => `${sign.charCodeAt(0) % 16}`);
